/*
 * Lights the place of a player while that player decides. Create makes the light inactive, Place
 * lays it around the cards, StartActivePlayer lets it glow and FinishActivePlayer lets it fade.
 * Both of the latter talk to the running Breathe through the field over, which holds the source of
 * the latest start.
 */
namespace GameScene.Krandel;

/// <summary>A warm light on the velvet around the cards of whoever decides now. It breathes.</summary>
public sealed class SeatLight : Component
{
    /// <summary>
    /// The weakest moment of a breath. Strength is 1 - 0.67 * way, so it runs from 1 at way 0 down
    /// to 0.33 at way 1.
    /// </summary>
    private const float Dim = 0.33f;

    private static readonly Vector2 Size = new(1.75f, 1.5f);

    private static readonly Material Glow = new("Seat light")
    {
        Shader = new Shader("Seat light", surface: """
            light = 0.0;
            float away = length(uv * 2.0 - 1.0);
            color.a *= smoothstep(1.0, 0.35, away);
            """),
        Color = Color.Hex("FFB54070"),
        Transparent = true,
        CastsShadow = false,
    };

    /// <summary>
    /// Filled from the beginning, so that finishing a light that was never started does no harm.
    /// </summary>
    private SkipSource over = new();

    public static SeatLight Create(SceneObject world)
    {
        var light = new SceneObject("Active Player", world);
        light.Transform.LocalScale = new Vector3(Size.X, 1, Size.Y);
        light.Add(new MeshRenderer { Mesh = Mesh.Plane, Material = Glow });
        light.Active = false;
        return light.Add(new SeatLight());
    }

    public void Place(SeatPlace seat) =>
        Transform.Position = (seat.Side == 0 ? seat.Card : (seat.Card + seat.Discard) / 2) with { Y = 0.002f };

    /// <summary>Until <see cref="FinishActivePlayer"/>; a second start takes the place of the first.</summary>
    public void StartActivePlayer()
    {
        over = new SkipSource();
        Object.Active = true;
        Breathe(over.Token, Tween.Renew(this)).Detach();
    }

    public void FinishActivePlayer() => over.Request();

    /// <summary>
    /// There are two ways out. The skip token ends only the swing, and the light then fades and
    /// goes inactive; the cancellation token, from a renewed start or the end of the object, is
    /// given to all three steps.
    /// </summary>
    private async Task Breathe(SkipToken ended, CancellationToken renewed)
    {
        var renderer = Object.Get<MeshRenderer>()!;
        using var token = CancellationTokenSource.CreateLinkedTokenSource(renewed, Object.Lifetime);
        await Tween.Run(0, 1, 0.3f, Ease.OutQuart, Show, token.Token);
        await Tween.Swing(0.8f, rest: 0, Ease.OutSine, way => Show(1 - (1 - Dim) * way), token.Token, ended);
        // Starts from the alpha shown at this moment, so that the light doesn't jump.
        await Tween.Run(renderer.Color.A, 0, 0.4f, Ease.OutSine, Show, token.Token);
        Object.Active = false;

        void Show(float strength) => renderer.Color = Color.White.WithAlpha(strength);
    }
}
