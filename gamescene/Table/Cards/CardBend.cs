using System.Numerics;
using System.Runtime.CompilerServices;

namespace GameScene.StageComponent;

/// <summary>
/// Lets cards bend while they fly. Between start and disposal a card has these values: it curls as if around a cylinder whose surface it
/// touches along a line. Cards of the same material are still drawn together.
/// </summary>
public static class CardBend
{
    /// <summary>How far from the card's middle that line is.</summary>
    public const string BendPivot = "_BendPivot";

    /// <summary>Where it is, in degrees from the card's forward side to the right.</summary>
    public const string BendAngle = "_BendAngle";

    /// <summary>Of the cylinder; a negative one lies below the card.</summary>
    public const string BendRadius = "_BendRadius";

    /// <summary>From 0, flat, to 1.</summary>
    public const string BendStrength = "_BendStrength";

    private const string Curl = """
        float curve = abs(_BendRadius) > 0.001 ? _BendStrength / _BendRadius : 0.0;
        if (abs(curve) > 0.0001)
        {
            vec2 away = vec2(sin(radians(_BendAngle)), cos(radians(_BendAngle)));
            float along = dot(position.xz, away) - _BendPivot;
            float s = sin(along * curve);
            float c = cos(along * curve);
            position.xz += away * (s / curve - along - position.y * s);
            position.y = position.y * c + (1.0 - c) / curve;
            float lean = dot(normal.xz, away);
            normal.xz += away * (lean * c - normal.y * s - lean);
            normal.y = normal.y * c + lean * s;
        }
        """;

    private static readonly string[] Names = [BendPivot, BendAngle, BendRadius, BendStrength];
    private static readonly ConditionalWeakTable<Shader, Shader> Shaders = [];
    private static readonly ConditionalWeakTable<Material, BendingCopy> Copies = [];

    private static bool Bends(Material material) => material.Shader.Values.Contains(BendStrength);

    /// <summary>One card.</summary>
    public sealed class Start : IDisposable
    {
        private readonly MeshRenderer renderer;
        private readonly Material originalMaterial;
        private readonly Material bendingMaterial;
        private readonly BendingCopy? copy;
        private bool disposed;

        public Start(MeshRenderer renderer)
        {
            (this.renderer, originalMaterial, bendingMaterial) = (renderer, renderer.Material!, renderer.Material!);
            if (Bends(originalMaterial))
                return;
            copy = Copies.GetOrCreateValue(originalMaterial);
            renderer.Material = bendingMaterial = copy.Take(originalMaterial);
        }

        /// <summary>One card, of whose object the first part that can be seen is meant.</summary>
        public Start(SceneObject card)
            : this(card.GetBelow<MeshRenderer>()!)
        {
        }

        /// <summary>Says how it will curl as people see it, whichever side of the card lies up.</summary>
        /// <param name="towards">From the card's middle to the line that stays in place, in the world.</param>
        /// <param name="pivot">How far away that line is.</param>
        /// <param name="radius">Above zero the card's other parts rise, below zero they sink.</param>
        public void Curl(Vector3 towards, float pivot, float radius)
        {
            var place = renderer.Transform;
            var way = Vector3.Transform(towards, Quaternion.Inverse(place.Rotation));
            (renderer[BendPivot], renderer[BendRadius]) = (pivot, place.Up.Y < 0 ? -radius : radius);
            renderer[BendAngle] = MathF.Atan2(way.X, way.Z) * 180 / MathF.PI;
        }

        /// <param name="strength">From 0, flat, to 1.</param>
        public Task To(float strength, float seconds, Ease ease, CancellationToken cancellationToken, SkipToken skipToken) => Tween.Run(
            renderer[BendStrength], strength, seconds, ease, now => renderer[BendStrength] = now, cancellationToken, skipToken);

        public void Dispose()
        {
            if (disposed || copy == null)
                return;
            disposed = true;
            renderer.Material = bendingMaterial;
            foreach (var name in Names)
                renderer[name] = 0;
            renderer.Material = originalMaterial;
            copy.Release();
        }
    }

    /// <summary>Several cards: of each object the first part that can be seen.</summary>
    public sealed class StartGameObjects(IEnumerable<SceneObject> objects) : IDisposable
    {
        /// <summary>In the order of the objects.</summary>
        public IReadOnlyList<Start> Cards { get; } = [.. objects.Select(card => new Start(card))];

        public void Dispose()
        {
            foreach (var card in Cards)
                card.Dispose();
        }
    }

    /// <summary>What all cards of one material share while some of them bend.</summary>
    private sealed class BendingCopy
    {
        private Material? material;
        private int users;

        public Material Take(Material original)
        {
            users++;
            return material ??= original.With(
                Shaders.GetValue(original.Shader, shader => shader.With($"Bending {shader.Name}", Curl, Names)));
        }

        public void Release()
        {
            if (--users == 0)
                material = null;
        }
    }
}
