using System.Numerics;

namespace GameScene;

/// <summary>What moves in the windows of every game. Cancelling stops it in place, skipping jumps to the end.</summary>
public static partial class UiAnimation
{
    /// <summary>Lets the icon of whose turn it is beat until the handle is disposed.</summary>
    public static IDisposable TurnIconAnimation(UserIconUiElements icon, CancellationToken cancellationToken = default, float scale = 1) =>
        Beat(icon.Root, cancellationToken, scale);

    /// <summary>Lets anything beat like the icon of whose turn it is.</summary>
    public static IDisposable Beat(SceneObject item, CancellationToken cancellationToken = default, float scale = 1)
    {
        var over = new SkipSource();
        Beating(item.Transform).Detach();
        return Disposable.Create(over.Request);

        async Task Beating(Transform root)
        {
            using var ended = CancellationTokenSource.CreateLinkedTokenSource(cancellationToken, root.Object.Lifetime);
            await Tween.Swing(
                0.3f, rest: 0.2f, Ease.OutSine, way => root.LocalScale = new Vector3(1 + 0.2f * scale * way), ended.Token, over.Token);
            await root.ScaleTo(1, 0.4f, Ease.OutSine, ended.Token);
        }
    }

    /// <summary>Lets the name of whose turn it is bob until the handle is disposed. A second one takes the place of the first.</summary>
    /// <param name="initY">Where the name rests.</param>
    public static IDisposable TurnNameAnimation(VelkText playerName, float initY)
    {
        var over = new SkipSource();
        Bobbing(playerName.Transform, Tween.Renew(playerName)).Detach();
        return Disposable.Create(over.Request);

        async Task Bobbing(Transform name, CancellationToken renewed)
        {
            using var ended = CancellationTokenSource.CreateLinkedTokenSource(renewed, name.Object.Lifetime);
            await name.Bob(initY, initY + 3.5f, 0.8f, ended.Token, over.Token);
            name.LocalPosition = name.LocalPosition with { Y = initY };
        }
    }

    /// <summary>A number that has changed flashes and settles. A second change takes the place of the first, and both end then.</summary>
    public static async Task Gain(VelkText number, string value, SkipToken skipToken, (Color Flash, Color Settled)? colors = null)
    {
        var changed = Tween.Renew(number);
        number.Text = value;
        try
        {
            await Tween.Run(0.4f, Ease.OutQuart, way =>
            {
                number.Transform.LocalScale = new Vector3(1.4f - 0.4f * way);
                if (colors is var (flash, settled))
                    number.Color = Color.Mix(flash, settled, way);
            }, changed, skipToken);
        }
        catch (OperationCanceledException)
        {
        }
    }

    /// <summary>Gives the leaders their crowns and takes them from the others.</summary>
    public static Task CrownAnimation(
        IEnumerable<(SceneObject Crown, bool IsShown)> crownStates, CancellationToken cancellationToken = default,
        SkipToken skipToken = default)
    {
        return Task.WhenAll(crownStates.Where(state => state.Crown.Active != state.IsShown).ToArray()
            .Select(state => state.IsShown ? Show(state.Crown) : Hide(state.Crown)));

        Task Show(SceneObject crown)
        {
            crown.Active = true;
            return Scale(crown, 0, 1, 0.4f, Ease.OutBack);
        }

        async Task Hide(SceneObject crown)
        {
            await Scale(crown, 1, 0, 0.3f, Ease.InBack);
            crown.Active = false;
        }

        Task Scale(SceneObject crown, float from, float to, float seconds, Ease ease) => Tween.Run(
            from, to, seconds, ease, scale => crown.Transform.LocalScale = new Vector3(scale), cancellationToken, skipToken);
    }
}
