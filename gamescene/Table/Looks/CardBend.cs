namespace GameScene.StageComponent;

/// <summary>
/// Lets cards bend while they fly. Between start and disposal a card has these values: it curls as if around a cylinder whose surface it
/// touches along a line.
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

    private static readonly Shader Bending = new("Card bend", vertex: """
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
        """, values: [BendPivot, BendAngle, BendRadius, BendStrength]);

    /// <summary>One card.</summary>
    public sealed class Start : IDisposable
    {
        private readonly MeshRenderer renderer;
        private Material? originalMaterial;

        public Start(MeshRenderer renderer)
        {
            (this.renderer, originalMaterial) = (renderer, renderer.Material);
            renderer.Material = renderer.Material!.With(Bending);
        }

        public void Dispose()
        {
            if (originalMaterial != null)
                renderer.Material = originalMaterial;
            originalMaterial = null;
        }
    }

    /// <summary>Several cards: of each object the first part that can be seen.</summary>
    public sealed class StartGameObjects(IEnumerable<SceneObject> objects) : IDisposable
    {
        private readonly Start[] cards = [.. objects.Select(card => new Start(card.GetBelow<MeshRenderer>()!))];

        public void Dispose()
        {
            foreach (var card in cards)
                card.Dispose();
        }
    }
}
