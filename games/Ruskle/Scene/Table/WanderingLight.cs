/*
 * Darkens the studio and leaves one lit circle that travels between the players. TurnOn fades the
 * dark in and opens the circle in the middle, Visit moves it from wherever it stands to a player,
 * and TurnOff fades the dark out again. They share only the image, whose position is in viewport
 * units from 0 to 1, so a Visit starts where the step before it ended.
 */
using VelkCore.Random;

namespace GameScene.Ruskle;

/// <summary>A round light in a dark studio that goes from one player to the next.</summary>
internal sealed class WanderingLight : IDisposable
{
    /// <summary>What is lit, in the studio.</summary>
    private const float Width = 1.05f;

    private const float Darkness = 0.8f;
    private const float SamePlace = 0.01f;

    private readonly IRandom random;
    private readonly SpotLightImage image;

    /// <param name="parent">What becomes dark.</param>
    /// <param name="random">The same on all members.</param>
    public WanderingLight(SpotLightAsset asset, SceneObject parent, IRandom random)
    {
        this.random = random;
        image = asset.GetSpotLight.Instantiate(parent).Get<SpotLightImage>()!;
        (image.Alpha, image.Scale, image.Position) = (0, 0, new(2));
    }

    private static Camera Camera => Core.Host.Scene.MainCamera ?? throw new InvalidOperationException("camera == null");

    public async Task TurnOn(CancellationToken token, SkipToken skip)
    {
        // The circle still has scale 0 and lies at 2, outside the viewport, so the picture darkens
        // evenly before anything is lit.
        await Tween.Run(0, Darkness, 0.3f, Ease.OutQuart, alpha => image.Alpha = alpha, token, skip);
        image.Position = new(0.5f);
        // The view's width in world units at the distance of the origin. Width divided by it is a
        // share of the screen: 1.05 / 4.2 = 0.25.
        var size = Camera.HeightAt(Vector3.Distance(Camera.Transform.Position, default)) * ScreenUtility.GetAspectRate();
        await Tween.Run(0.05f, Width / size, 0.4f, Ease.OutBack, scale => image.Scale = scale, token, skip);
    }

    public async Task Visit(CrayonObject player, CancellationToken token, SkipToken skip)
    {
        var (from, to) = (image.Position, Camera.WorldToViewport(player.Middle));
        // Returns before random is used, so a player who is already lit takes no numbers from it
        // and plays no sound.
        if (Vector2.Distance(from, to) <= SamePlace)
            return;
        await Tween.Run(
            random.NextRange(0.3f, 0.5f), Ease.InOutSine, way => image.Position = Vector2.Lerp(from, to, way), token, skip);
        SoundHolder.Play(Se.RuskleSpotlightStop, skip);
        await Tween.Wait(random.NextRange(0.2f, 1f), token, skip);
    }

    public Task TurnOff(CancellationToken token, SkipToken skip) =>
        Tween.Run(Darkness, 0, 0.3f, Ease.OutQuart, alpha => image.Alpha = alpha, token, skip);

    public void Dispose() => image.Object.Destroy();
}
