namespace GameScene;

/// <summary>How one of those who share a device is called to it: over the dark table stands a plate with the player's face.</summary>
public static class SecretCall
{
    private static readonly Color Night = Color.Hex("0B1130");

    /// <summary>The button that takes the secret, below the plate.</summary>
    public static SceneObject AddShowButton(this SceneObject window, string name) =>
        window.TextButton(name, ButtonLook.Blue, Build.Middle, new(0, -74), new(210, 50), 19).WithKey().Hidden();

    /// <summary>For an <see cref="AvatarNaviUiElements"/>.</summary>
    public static void AddPlayerCall(this SceneObject window, string name)
    {
        var call = window.Box(name, Build.Middle, new(0, 20), new(480, 92)).Centered();
        call.Base("Base", Build.Paper());
        call.Avatar("Avatar", new(0, 0.5f), new(8, 0), 76);
        call.Indicator(new(0.5f, 0), new(0, 6));
        call.Text("Text", 20, Palette.Ink, Build.Middle, new(40, 0), new(360, 72)).Wrapped(VerticalAlignment.Middle);
        call.Hidden();
    }

    public static void AddDark(this SceneObject window) =>
        window.Cover("Dark", -2000).With(Build.Flat(Night.WithAlpha(0), 0)).Hidden();

    public static Task Darken(this SceneObject dark, CancellationToken cancellationToken, SkipToken skipToken)
    {
        dark.Active = true;
        return dark.Get<Panel>()!.TintTo(Night.WithAlpha(0.88f), 0.8f, Ease.OutQuart, cancellationToken, skipToken);
    }

    public static async Task Lighten(this SceneObject dark, CancellationToken cancellationToken, SkipToken skipToken)
    {
        await dark.Get<Panel>()!.TintTo(Night.WithAlpha(0), 0.4f, Ease.OutQuart, cancellationToken, skipToken);
        dark.Active = false;
    }

    /// <summary>
    /// Shows something to one of those who share a device. When a menu lies over it, or controllers are given out, others look at the screen, too.
    /// </summary>
    /// <returns>False when that came before the end: what is still to be seen has to go, and the player to be called again.</returns>
    public static async Task<bool> ShowAlone(Func<CancellationToken, Task> show, CancellationToken cancellationToken)
    {
        using var alone = CancellationTokenSource.CreateLinkedTokenSource(cancellationToken);
        using var covering = Observable.EveryUpdate().Where(_ => WindowManager.Instance.CoversTable()).Subscribe(_ => alone.Cancel());
        AskedPlayers.Current?.IsSecret = true;
        try
        {
            await show(alone.Token);
            return true;
        }
        catch (OperationCanceledException) when (!cancellationToken.IsCancellationRequested)
        {
            return false;
        }
        finally
        {
            AskedPlayers.Current?.IsSecret = false;
        }
    }
}
