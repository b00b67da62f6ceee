using System.Numerics;
using Ludaro.Engine;

namespace Ludaro.Testing;

/// <summary>Finds texts that don't fit, are too small, leave the screen, or lie on something else or below it.</summary>
public sealed class Readability
{
    /// <summary>In canvas units: what can still be read from a sofa.</summary>
    private const float SmallestLetters = 8;

    private readonly List<Thing> things = [];
    private readonly float unit;

    private Readability(SceneObject canvas)
    {
        unit = canvas.Get<Canvas>()!.UnitPixels;
        Visit(canvas, new Area(Vector2.Zero, canvas.Rect.Size));
    }

    /// <summary>Where each is, what is wrong there, and the text.</summary>
    public static IEnumerable<(string Place, string Text)> Faults(SceneObject canvas) => new Readability(canvas).Find();

    private IEnumerable<(string Place, string Text)> Find()
    {
        for (var i = 0; i < things.Count; i++)
        {
            var (graphic, ink, room) = things[i];
            if (graphic is not Label text)
                continue;
            foreach (var fault in OwnFaults(text, ink, room))
                yield return ($"{text.Object.FullPath} {fault}", text.Text);
            var plate = things[..i].FindLast(thing => thing.Graphic is not Label && thing.Ink.Holds(ink.Middle));
            if (plate != null && !plate.Ink.Holds(ink))
                yield return ($"{text.Object.FullPath} sticks out of {plate.Graphic.Object.FullPath}", text.Text);
            for (var other = 0; other < things.Count; other++)
            {
                // Other texts and pictures always disturb; a plate does when it lies above.
                var disturbs = other > i || things[other].Graphic is Label or Image { Sprite: not null };
                if (other != i && disturbs && ink.Meets(things[other].Ink))
                    yield return ($"{text.Object.FullPath} meets {things[other].Graphic.Object.FullPath}", text.Text);
            }
        }
    }

    private static IEnumerable<string> OwnFaults(Label text, Area ink, Area room)
    {
        // What doesn't shrink has a plate that grows with it.
        if (text.BestFit && text.Overflows)
            yield return "does not fit";
        if (text.BreaksWords)
            yield return "breaks a word";
        if (text.ShownLetters < SmallestLetters)
            yield return $"is too small ({text.ShownLetters:0})";
        if (!room.Holds(ink))
            yield return "is cut off";
    }

    private void Visit(SceneObject item, Area room)
    {
        if (!item.Active || item.Get<UiGroup>() is { Alpha: < 0.1f })
            return;
        foreach (var component in item.Components)
        {
            if (component is Graphic { Enabled: true, Color.A: > 0.5f } and not (HitArea or Panel { Hollow: true } or Label { Text: "" }))
                things.Add(new Thing((Graphic)component, Ink((Graphic)component), room));
        }
        var own = AreaOf(item);
        if (item.Get<Mask>() is { Enabled: true })
            room = room.Cut(own);
        var view = item.Get<ScrollView>();
        foreach (var child in item.Children)
        {
            var before = things.Count;
            Visit(child, room);

            // What a list has moved out of its view is no fault.
            for (var i = things.Count - 1; i >= before && view != null; i--)
            {
                if (!own.Holds(things[i].Ink, view.Horizontal, view.Vertical))
                    things.RemoveAt(i);
            }
        }
    }

    /// <summary>The place that the letters of a text take, or all of another thing.</summary>
    private Area Ink(Graphic graphic)
    {
        var own = AreaOf(graphic.Object);
        if (graphic is not Label label)
            return own;
        var text = label.ShownSize * label.Transform.Scale.X / unit;
        var corner = own.Low + (own.High - own.Low - text) * new Vector2((float)label.Horizontal / 2, 1 - (float)label.Vertical / 2);
        var air = new Vector2(0, label.ShownLetters * 0.25f);
        return new Area(corner + air, corner + text - air);
    }

    private Area AreaOf(SceneObject item)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        item.Rect.GetCorners(corners);
        var (low, high) = (Vector3.Min(corners[0], corners[2]) / unit, Vector3.Max(corners[0], corners[2]) / unit);
        return new Area(new(low.X, low.Y), new(high.X, high.Y));
    }

    private sealed record Thing(Graphic Graphic, Area Ink, Area Room);

    /// <summary>A rectangle in canvas units.</summary>
    private readonly record struct Area(Vector2 Low, Vector2 High)
    {
        public Area Middle => new((Low + High) / 2, (Low + High) / 2);

        public Area Cut(Area other) => new(Vector2.Max(Low, other.Low), Vector2.Min(High, other.High));

        public bool Meets(Area other) => Cut(other) is var shared && shared.High.X - shared.Low.X > 1 && shared.High.Y - shared.Low.Y > 1;

        public bool Holds(Area other, bool inX = true, bool inY = true) =>
            (!inX || (other.Low.X >= Low.X - 0.5f && other.High.X <= High.X + 0.5f))
            && (!inY || (other.Low.Y >= Low.Y - 0.5f && other.High.Y <= High.Y + 0.5f));
    }
}
