namespace GameScene.Ombrel.Window;

/// <summary>Says above the table what happens now, and in a smaller line why, or whom everybody waits for.</summary>
public sealed class Headline(HeadlineUiElements ui)
{
    /// <param name="isOwn">It is about the player of this device.</param>
    public void Say(string title, string detail = "", bool isOwn = false)
    {
        (ui.Title.Text, ui.Detail.Text, ui.Root.Active) = (title, detail, true);
        ui.Title.LayoutRect.AnchoredPosition = new(0, detail == "" ? 0 : 8);
        ui.Title.Color = ui.Detail.Color = isOwn ? Palette.Paper : Palette.Ink;
        ui.Base.Paint(isOwn ? Palette.Orange : Palette.Paper);
    }

    public void Hide() => ui.Root.Active = false;
}
