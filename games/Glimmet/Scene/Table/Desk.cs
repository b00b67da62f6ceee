using GameScene.Glimmet.Window;

namespace GameScene.Glimmet;

/// <summary>All boards that can lie on the desk.</summary>
public sealed class Desk
{
    /// <summary>Of the pictures to choose from, in degrees.</summary>
    private static readonly float[] Tilt = [-0.8f, 0.5f, 0.9f];

    private PlayerId? offered;

    public Desk(SceneObject scene, DeskAsset models)
    {
        var desk = scene.Find("Desk");
        Color = scene.Find<TableColor>("Table");
        Options = [.. Enumerable.Range(1, Constant.IllustOptions).Select(number => Add($"Option {number}", models.Clipboard))];
        Edit = Add("Edit", models.Clipboard);
        (Left, Right) = (Add("Left", models.Clipboard), Add("Right", models.Clipboard));
        (Plain, Changed) = (Add("Plain", models.Frame), Add("Changed", models.Frame));

        PictureBoard Add(string name, (SceneObject, SceneObject) wood) => PictureBoard.Add(name, desk, wood, models.Owl);
    }

    public TableColor Color { get; }

    /// <summary>Pictures to choose from.</summary>
    public IReadOnlyList<PictureBoard> Options { get; }

    /// <summary>Where somebody draws.</summary>
    public PictureBoard Edit { get; }

    /// <summary>The picture as it was, while all search.</summary>
    public PictureBoard Left { get; }

    /// <summary>And with lines hidden in it.</summary>
    public PictureBoard Right { get; }

    /// <summary>As the left one, when it is admired.</summary>
    public PictureBoard Plain { get; }

    public PictureBoard Changed { get; }

    /// <summary>Lays out the three pictures of which a player takes one.</summary>
    public async Task ShowOptions(Player player, PictureStore pictures, InGameWindow window, CancellationToken token, SkipToken skip)
    {
        if (offered == player.Id)
            return;
        offered = player.Id;
        var textures = await Task.WhenAll(player.IllustOptions.Select(pictures.Get));
        SoundHolder.PlayDelay(0.3f, Se.GlimmetChoosePictAppear, skip);
        await Task.WhenAll(Options.Select((option, number) =>
        {
            option.Lay(window.Place(option.Object.Name), textures[number], Illustration.Get(player.IllustOptions[number]).Orientation);
            option.Turn = Tilt[number];
            return option.Come(new Vector2(0, 1.1f), 0.6f + 0.15f * number, Ease.OutBounce, token, skip);
        }));
    }

    public void HideOptions()
    {
        offered = null;
        foreach (var option in Options)
            option.Object.Active = false;
    }

    /// <summary>While one draws at a device that several share.</summary>
    public void CloseEyes(bool areClosed)
    {
        foreach (var option in Options)
            option.Owl.IsAsleep = areClosed;
    }
}
