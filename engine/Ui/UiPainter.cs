using System.Numerics;
using System.Runtime.InteropServices;

namespace Ludaro.Engine;

/// <summary>One corner of a quad of the user interface. Lengths are pixels; a negative texture place means plain colour.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct UiVertex
{
    public Vector2 Position;
    public Vector2 FromMiddle;
    public Vector2 Half;
    public float Radius;
    public float Blur;
    public float Ring;
    public float Fill;
    public Vector2 Uv;
    public uint Color;
    public Vector4 Clip;
    public float ClipRadius;
    public float ClipSoftness;
}

/// <summary>Quads in a row that show the same picture.</summary>
internal readonly record struct UiBatch(GraphicsResource? Picture, int FirstQuad, int QuadCount);

/// <summary>Turns the graphics of all canvases into quads, in the order in which they lie over each other.</summary>
internal sealed class UiPainter(SceneTree tree, PaintAtlas atlas)
{
    /// <summary>In pixels.</summary>
    private const float Tolerance = 0.01f;

    /// <summary>In pixels: to leave out less than that takes longer than to draw it.</summary>
    private const float LeastHidden = 48;

    /// <summary>Of a corner's radius: so far inside its edges a rounded rectangle holds a plain one.</summary>
    private const float InsideCorner = 0.3f;

    private static readonly Vector2 Plain = new(-1, -1);
    private static readonly float[] RasterSteps = [0.5f, 0.75f, 1, 1.5f, 2, 3, 4];

    private readonly List<UiBatch> batches = [];
    private readonly List<Vector4> solids = [];
    private UiVertex[] vertices = new UiVertex[4096];
    private int quads;
    private Matrix4x4 matrix;
    private float scale;
    private float unitPixels;
    private float alpha;
    private Color tint;
    private Clip clip;

    public PaintAtlas Atlas => atlas;

    public ReadOnlyItems<UiBatch> Batches => new(batches);

    /// <summary>Where nothing below can be seen: the left, lower, right and upper edges, in pixels.</summary>
    public ReadOnlyItems<Vector4> Solids => new(solids);

    public ReadOnlySpan<UiVertex> Vertices => vertices.AsSpan(0, quads * 4);

    /// <summary>Pixels for one unit at which pictures are painted: it follows the size on the screen in a few steps.</summary>
    public float RasterScale
    {
        get
        {
            var wanted = scale / unitPixels;
            foreach (var step in RasterSteps)
            {
                if (wanted <= step * 1.12f)
                    return step * unitPixels;
            }
            return RasterSteps[^1] * unitPixels;
        }
    }

    public void Run()
    {
        (quads, alpha) = (0, 1);
        batches.Clear();
        solids.Clear();
        var canvases = tree.Register.Canvases;
        canvases.Sort(static (a, b) => a.Order.CompareTo(b.Order));
        foreach (var canvas in canvases)
        {
            unitPixels = canvas.UnitPixels;
            clip = new Clip(new Vector4(0, 0, tree.Screen.Size.X, tree.Screen.Size.Y), 0, 0);
            Visit(canvas.Object);
        }
    }

    /// <summary>A rounded rectangle in the object's own space.</summary>
    /// <param name="hidden">What lies over it hides that part.</param>
    public void Shape(
        Vector2 corner, Vector2 size, float radius, Color upper, Color lower, float blur = 0, float ring = 0, float fill = 1,
        (Vector2 Low, Vector2 High)? hidden = null) =>
        Quad(null, corner, size, Plain, Plain, upper, lower, radius, blur, ring, fill, hidden);

    /// <summary>Tells that a rounded rectangle is going to be painted: nothing needs to be drawn below it.</summary>
    /// <returns>The part that it hides for certain, if that is worth it.</returns>
    public (Vector2 Low, Vector2 High)? Cover(Vector2 corner, Vector2 size, float radius, Color upper, Color lower)
    {
        var inset = new Vector2(MathF.Min(radius, MathF.Min(size.X, size.Y) / 2) * InsideCorner + 1 / scale);
        var (low, high) = (corner + inset, corner + size - inset);
        if (!IsSolid(upper, lower) || MathF.Min(high.X - low.X, high.Y - low.Y) * scale < LeastHidden)
            return null;
        var (from, to) = (ToScreen(low), ToScreen(high));
        var margin = clip.Radius * InsideCorner + clip.Softness + 1;
        solids.Add(new Vector4(
            MathF.Max(from.X, clip.Edges.X + margin), MathF.Max(from.Y, clip.Edges.Y + margin),
            MathF.Min(to.X, clip.Edges.Z - margin), MathF.Min(to.Y, clip.Edges.W - margin)));
        return (low, high);
    }

    /// <summary>A rectangle with a round hole that fades inwards.</summary>
    /// <param name="middle">Of the hole, from the rectangle's corner.</param>
    public void Hole(Vector2 corner, Vector2 size, Vector2 middle, float radius, float softness, Color color)
    {
        var first = quads * 4;
        Quad(null, corner, size, Plain, Plain, color, color, 0, 0, -1, 1);
        foreach (ref var vertex in vertices.AsSpan(first, quads * 4 - first))
        {
            vertex.FromMiddle -= (middle - size / 2) * scale;
            vertex.Half = new Vector2(radius * scale);
            vertex.Radius = radius * scale;
            vertex.Blur = MathF.Max(softness * scale, 1);
        }
    }

    public void Picture(GraphicsResource picture, Vector4 uv, Vector2 corner, Vector2 size, Color color, float radius, float fill) =>
        Quad(picture, corner, size, new Vector2(uv.X, uv.Y), new Vector2(uv.Z, uv.W), color, color, radius, 0, 0, fill);

    /// <summary>A sprite: small ones from the atlas, large ones and those that change from their own texture.</summary>
    public void Picture(PaintedPicture painted, Sprite sprite, Vector2 corner, Vector2 size, Color color, float radius, float fill)
    {
        var (width, height) = ((int)MathF.Ceiling(size.X * RasterScale), (int)MathF.Ceiling(size.Y * RasterScale));
        if (width <= 0 || height <= 0)
            return;
        if (width * height > 512 * 512 || !PaintAtlas.Fits(width, height) || sprite.Texture.Revision > 0)
        {
            var texture = sprite.Texture;
            var area = sprite.Area;
            var uv = new Vector4(
                area.X / texture.Width, area.Y / texture.Height,
                (area.X + area.Z) / texture.Width, (area.Y + area.W) / texture.Height);
            Picture(texture, uv, corner, size, color, radius, fill);
            return;
        }
        Picture(painted.Get(atlas, sprite, width, height), corner, size, color, radius, fill);
    }

    public void Picture(AtlasSlot slot, Vector2 corner, Vector2 size, Color color, float radius = 0, float fill = 1)
    {
        var uv = new Vector4(slot.X, slot.Y, slot.X + slot.Width, slot.Y + slot.Height)
            / new Vector4(PaintAtlas.PageWidth, PaintAtlas.PageHeight, PaintAtlas.PageWidth, PaintAtlas.PageHeight);
        Picture(slot.Texture, uv, corner, size, color, radius, fill);
    }

    /// <summary>Where a point of the object's own space lies on the screen.</summary>
    public Vector2 ToScreen(Vector2 point)
    {
        var world = Vector3.Transform(new Vector3(point, 0), matrix);
        return new Vector2(world.X, world.Y);
    }

    /// <summary>True when the object stands upright, so that its pictures can lie exactly on the pixels.</summary>
    public bool IsUpright => MathF.Abs(matrix.M12) < 1e-4f && MathF.Abs(matrix.M21) < 1e-4f && matrix.M11 > 0;

    private void Visit(SceneObject item)
    {
        if (!item.Active)
            return;
        var (outerAlpha, outerClip) = (alpha, clip);
        Mask? mask = null;
        foreach (var component in item.Components)
        {
            if (component is UiGroup group)
                alpha *= group.Alpha;
            else if (component is Mask { Enabled: true } found)
                mask = found;
        }
        if (alpha > 0.002f)
        {
            foreach (var component in item.Components)
            {
                if (component is Graphic { Enabled: true } graphic)
                {
                    matrix = item.Transform.Matrix;
                    scale = new Vector2(matrix.M11, matrix.M12).Length();
                    tint = graphic.Tint;

                    // What can't be painted is left out, and the game goes on.
                    if (scale > 1e-4f)
                        tree.Loop.Guard((graphic, painter: this), static one => one.graphic.Paint(one.painter));
                }
            }
            if (mask != null)
                clip = clip.Within(mask);
            var children = item.Children;
            for (var i = 0; i < children.Count; i++)
                Visit(children[i]);
        }
        (alpha, clip) = (outerAlpha, outerClip);
    }

    private void Quad(
        GraphicsResource? picture, Vector2 corner, Vector2 size, Vector2 uvFrom, Vector2 uvTo,
        Color upper, Color lower, float radius, float blur, float ring, float fill, (Vector2 Low, Vector2 High)? hidden = null)
    {
        if (size.X <= 0 || size.Y <= 0 || MathF.Max(upper.A, lower.A) * tint.A * alpha < 0.002f)
            return;
        if (picture == null && radius <= 0 && blur <= 0 && ring == 0 && fill >= 1 && HidesAll(corner, size, upper, lower))
        {
            quads = 0;
            batches.Clear();
            solids.Clear();
            solids.Add(new Vector4(0, 0, tree.Screen.Size.X, tree.Screen.Size.Y));
        }
        if (picture != null || batches.Count == 0)
            Choose(picture);

        // One more pixel on each side, or as far as the blur reaches, for the soft edge.
        var grow = new Vector2((picture == null || radius > 0 ? 1 : 0) + blur * scale) / scale;
        var half = size / 2;
        var uvGrow = picture == null ? Vector2.Zero : grow / size * (uvTo - uvFrom);
        var vertex = new UiVertex
        {
            Half = half * scale,
            Radius = MathF.Min(radius, MathF.Min(half.X, half.Y)) * scale,
            Blur = blur * scale,
            Ring = ring * scale,
            Fill = fill,
            Clip = clip.Edges,
            ClipRadius = clip.Radius,
            ClipSoftness = clip.Softness,
        };
        if (picture != null && radius <= 0)
            vertex.Half += new Vector2(4);
        var (upperColor, lowerColor) = (Shade(upper), Shade(lower));
        var (low, high) = (-half - grow, half + grow);
        if (hidden is { } hole)
        {
            var (from, to) = (hole.Low - corner - half, hole.High - corner - half);
            Add(low, high with { Y = from.Y });
            Add(new(low.X, from.Y), new(from.X, to.Y));
            Add(new(to.X, from.Y), new(high.X, to.Y));
            Add(low with { Y = to.Y }, high);
        }
        else
        {
            Add(low, high);
        }

        void Add(Vector2 low, Vector2 high)
        {
            if (quads * 4 + 4 > vertices.Length)
                Array.Resize(ref vertices, vertices.Length * 2);
            for (var i = 0; i < 4; i++)
            {
                var (isRight, isUpper) = (i is 2 or 3, i is 1 or 2);
                var fromMiddle = new Vector2(isRight ? high.X : low.X, isUpper ? high.Y : low.Y);
                vertex.Position = ToScreen(corner + half + fromMiddle);
                vertex.FromMiddle = fromMiddle * scale;
                vertex.Color = isUpper ? upperColor : lowerColor;
                vertex.Uv = new Vector2(isRight ? uvTo.X + uvGrow.X : uvFrom.X - uvGrow.X, isUpper ? uvFrom.Y - uvGrow.Y : uvTo.Y + uvGrow.Y);
                vertices[quads * 4 + i] = vertex;
            }
            quads++;
            batches[^1] = batches[^1] with { QuadCount = batches[^1].QuadCount + 1 };
        }
    }

    private bool IsSolid(Color upper, Color lower) => MathF.Min(upper.A, lower.A) * tint.A * alpha >= 1 && IsUpright;

    /// <summary>True for a solid rectangle over the whole screen: what was painted before it needn't be drawn.</summary>
    private bool HidesAll(Vector2 corner, Vector2 size, Color upper, Color lower)
    {
        if (!IsSolid(upper, lower))
            return false;
        var (screen, low, high) = (tree.Screen.Size, ToScreen(corner), ToScreen(corner + size));
        return Covers(low.X, low.Y, high.X, high.Y) && clip.Radius <= 0 && clip.Softness <= 0
            && Covers(clip.Edges.X, clip.Edges.Y, clip.Edges.Z, clip.Edges.W);

        bool Covers(float left, float bottom, float right, float top) =>
            left <= Tolerance && bottom <= Tolerance && right >= screen.X - Tolerance && top >= screen.Y - Tolerance;
    }

    private uint Shade(Color color) => (color * tint with { A = tint.A * alpha }).Packed;

    private void Choose(GraphicsResource? picture)
    {
        if (batches.Count > 0 && batches[^1].Picture == picture)
            return;
        if (batches.Count > 0 && batches[^1].Picture == null)
            batches[^1] = batches[^1] with { Picture = picture };
        else
            batches.Add(new UiBatch(picture, quads, 0));
    }

    private readonly record struct Clip(Vector4 Edges, float Radius, float Softness)
    {
        public Clip Within(Mask mask)
        {
            var rect = (RectTransform)mask.Transform;
            var (insets, corner, size) = (mask.Insets, rect.Corner, rect.Size);
            var low = rect.ToWorld(new Vector3(corner.X + insets.X, corner.Y + insets.Y, 0));
            var high = rect.ToWorld(new Vector3(corner.X + size.X - insets.Z, corner.Y + size.Y - insets.W, 0));
            var pixels = rect.Scale.X;
            var edges = new Vector4(
                MathF.Max(Edges.X, low.X), MathF.Max(Edges.Y, low.Y), MathF.Min(Edges.Z, high.X), MathF.Min(Edges.W, high.Y));
            var radius = MathF.Min(mask.Radius * pixels, MathF.Min(high.X - low.X, high.Y - low.Y) / 2);
            return new Clip(edges, MathF.Max(radius, 0), mask.Softness * pixels);
        }
    }
}
