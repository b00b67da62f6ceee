namespace GameScene.Glimmet.Window;

/// <summary>Says above the pictures what is to be done, or for whom everybody waits.</summary>
public sealed class Guide(TurnLineUiElements ui)
{
    private const float SecondsToRead = 3;

    private static readonly Vector2 Size = new(256, 38);

    private readonly BalancedLines lines = ui.Text.Object.Add(new BalancedLines { Widest = Size.X - 26 });
    private (string Text, bool IsCall) said = ("", false);
    private string? saidForNow;
    private int changes;

    /// <param name="isCall">It speaks to somebody at this device.</param>
    public void Say(string text, bool isCall)
    {
        (said, saidForNow) = ((text, isCall), null);
        Show(text, isCall);
    }

    public void Hide() => Say("", isCall: false);

    /// <summary>For a moment, instead of what stands there. To say it again makes it stay no longer.</summary>
    public async Task SayForNow(string text, CancellationToken token)
    {
        if (saidForNow == text)
            return;
        saidForNow = text;
        Show(text, isCall: false);
        var now = changes;
        await Tween.Wait(SecondsToRead, token);
        if (now == changes)
            Say(said.Text, said.IsCall);
    }

    private void Show(string text, bool isCall)
    {
        changes++;
        ui.Root.Active = text != "";
        (ui.Root.Rect.Size, ui.Text.LayoutRect.Size) = (Size, Size - new Vector2(26, 6));
        ui.Text.Wrapping = true;
        (ui.Text.Text, ui.Text.Color) = (text, isCall ? Palette.Paper : Palette.Ink);
        lines.Balance();
        ui.Base.Paint(isCall ? Palette.Orange : Palette.Paper);
    }
}
