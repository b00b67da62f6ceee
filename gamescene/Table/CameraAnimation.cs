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
    private const float ReturnSeconds = 0.5f;
    private const float ShortestWait = 0.001f;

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
    /// Takes the camera to the winner, who then stands large in the part of the picture that the result leaves free, also when the window
    /// changes its shape.
    /// </summary>
    /// <param name="height">Of the piece, as the camera sees it.</param>
    /// <param name="view">How the camera turns for it, where a table is else seen from too high.</param>
    /// <param name="sides">How far the others stand to the left and to the right of the winner, whom the picture also shows.</param>
    public static async Task ShowWinner(
        SceneObject piece, float height, CancellationToken cancellationToken = default, SkipToken skipToken = default,
        Quaternion? view = null, Vector2 sides = default)
    {
        var camera = Core.Host.Scene.MainCamera ?? throw new InvalidOperationException("camera == null");
        var (place, middle) = (camera.Transform, piece.Transform.Position);
        var (from, rotation) = (place.Position, view ?? place.Rotation);
        await Task.WhenAll(
            Tween.Run(
                0.9f, Ease.InOutQuart, way => place.Position = Vector3.Lerp(from, WinnerFrame.See(camera, rotation, middle, height, sides), way),
                cancellationToken, skipToken),
            place.TurnTo(rotation, 0.9f, Ease.InOutQuart, cancellationToken, skipToken));
        var shape = Observable.EveryUpdate().Select(_ => (ScreenUtility.GetAspectRate(), camera.HeightAt(1))).DistinctUntilChanged()
            .Subscribe(_ => place.Position = WinnerFrame.See(camera, rotation, middle, height, sides));
        piece.Destroyed += shape.Dispose;
    }

    /// <summary>Where the camera stands for a close-up.</summary>
    public static Vector3 Calc(Transform camera, ZoomParameters parameters) =>
        parameters.TargetPosition - camera.Forward * parameters.Distance;

    private sealed class CameraZoomAnimation(Transform camera) : ICameraAnimation
    {
        /// <summary>On its pivot, which has another place in a window of another shape.</summary>
        private readonly Vector3 originalPosition = camera.LocalPosition;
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
                await camera.MoveLocalTo(originalPosition, ReturnSeconds, Ease.OutQuart, cancellationToken, skipToken);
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
                camera.LocalPosition = originalPosition;
        }
    }
}
