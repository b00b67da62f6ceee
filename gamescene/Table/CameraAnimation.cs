using System.Numerics;

namespace GameScene;

/// <summary>Where a close-up is taken, and how long it takes.</summary>
public sealed class ZoomParameters
{
    public Vector3 TargetPosition { get; set; }

    public SceneObject TargetObject
    {
        set => TargetPosition = value.Transform.Position;
    }

    /// <summary>From the target back to the camera.</summary>
    public float Distance { get; set; }

    public float Duration { get; set; } = 0.5f;

    /// <summary>The camera rests that long before the game goes on.</summary>
    public float Wait { get; set; } = 0.2f;
}

/// <summary>The part of the picture that belongs to the winner of a game.</summary>
/// <param name="Place">Of the winner, from the lower left corner.</param>
/// <param name="NarrowestAspect">In a narrower picture the camera stays farther away.</param>
public readonly record struct WinnerFrame(Vector2 Place, float NarrowestAspect);

/// <summary>A camera that has come close. Disposed without having returned, it is back at once.</summary>
public interface ICameraAnimation : IDisposable
{
    /// <summary>On to another close-up.</summary>
    Task Next(ZoomParameters parameters, CancellationToken cancellationToken = default, SkipToken skipToken = default);

    Task Return(CancellationToken cancellationToken = default, SkipToken skipToken = default);
}

/// <summary>Takes the camera close to something on the table. It keeps looking in the same direction.</summary>
public static class CameraAnimation
{
    /// <summary>Of the picture's height.</summary>
    private const float WinnerShare = 0.3f;

    private const float ReturnSeconds = 0.5f;
    private const float ShortestWait = 0.001f;

    /// <summary>What fits beside the winner in a wide picture also fits in a narrower one, from farther away.</summary>
    private static readonly WinnerFrame BesideList = new(new(0.4f, 0.46f), NarrowestAspect: 1.6f);

    /// <summary>For the end of a game: so low that everybody is seen from the front, and who stands on something is the tallest.</summary>
    public static Quaternion LowView { get; } = Rotation.Look(new Vector3(0, -0.38f, 1));

    /// <summary>Done when the camera is there and has rested.</summary>
    public static async Task<ICameraAnimation> Zoom(
        ZoomParameters parameters, CancellationToken cancellationToken = default, SkipToken skipToken = default)
    {
        var camera = Core.Host.Scene.MainCamera ?? throw new InvalidOperationException("camera == null");
        var animation = new CameraZoomAnimation(camera.Transform);
        try
        {
            await animation.Next(parameters, cancellationToken, skipToken);
            return animation;
        }
        catch
        {
            animation.Dispose();
            throw;
        }
    }

    /// <summary>
    /// Takes the camera to the winner, who then stands large in the free part of the picture, beside the list of the result.
    /// </summary>
    /// <param name="height">Of the piece, as the camera sees it.</param>
    /// <param name="view">How the camera turns for it, where a table is else seen from too high.</param>
    /// <param name="frame">Where the list isn't at the right.</param>
    public static Task ShowWinner(
        SceneObject piece, float height, CancellationToken cancellationToken = default, SkipToken skipToken = default,
        Quaternion? view = null, WinnerFrame? frame = null)
    {
        var (at, narrowest) = frame ?? BesideList;
        var camera = Core.Host.Scene.MainCamera ?? throw new InvalidOperationException("camera == null");
        var aspect = ScreenUtility.GetAspectRate();
        var picture = height / WinnerShare * MathF.Max(1, narrowest / aspect);
        var (place, rotation) = (camera.Transform, view ?? camera.Transform.Rotation);
        var up = Vector3.Transform(Vector3.UnitY, rotation);
        var aside = (0.5f - at.X) * picture * aspect;
        var middle = piece.Transform.Position + up * (height / 2);
        var target = middle - Vector3.Transform(Vector3.UnitZ, rotation) * (picture / camera.HeightAt(1))
            + Vector3.Transform(Vector3.UnitX, rotation) * aside + up * ((0.5f - at.Y) * picture);
        return Task.WhenAll(
            place.MoveTo(target, 0.9f, Ease.InOutQuart, cancellationToken, skipToken),
            place.TurnTo(rotation, 0.9f, Ease.InOutQuart, cancellationToken, skipToken));
    }

    /// <summary>Where the camera stands for a close-up.</summary>
    public static Vector3 Calc(Transform camera, ZoomParameters parameters) =>
        parameters.TargetPosition - camera.Forward * parameters.Distance;

    private sealed class CameraZoomAnimation(Transform camera) : ICameraAnimation
    {
        private readonly Vector3 originalPosition = camera.Position;
        private bool isOver;

        public async Task Next(ZoomParameters parameters, CancellationToken cancellationToken, SkipToken skipToken)
        {
            if (isOver)
                return;
            await camera.MoveTo(Calc(camera, parameters), parameters.Duration, Ease.OutQuart, cancellationToken, skipToken);
            if (parameters.Wait > ShortestWait)
                await Tween.Wait(parameters.Wait, cancellationToken, skipToken);
        }

        public async Task Return(CancellationToken cancellationToken, SkipToken skipToken)
        {
            if (isOver)
                return;
            try
            {
                isOver = true;
                await camera.MoveTo(originalPosition, ReturnSeconds, Ease.OutQuart, cancellationToken, skipToken);
            }
            finally
            {
                PutBack();
            }
        }

        public void Dispose()
        {
            if (isOver)
                return;
            isOver = true;
            PutBack();
        }

        /// <summary>Also when the way was cut short: the game goes on with the camera where it was.</summary>
        private void PutBack()
        {
            if (camera.Exists)
                camera.Position = originalPosition;
        }
    }
}
