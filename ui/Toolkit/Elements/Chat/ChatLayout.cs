/*
 * Builds the object tree of the chat window from fixed measures. Make lays the band and the panel
 * under "Chat UI", fills the panel with the log, the emote strip and the side buttons, and adds
 * the trigger last, beside the panel rather than in it. The names given here are a contract:
 * ChatUiElements and the element sets below it find their parts by these paths. Rows named
 * "Message" and "Element" are built once, as patterns for the lists that are mapped onto them.
 */
using System.Numerics;

namespace Ui.UiElements;

/// <summary>
/// A round button in the lower left corner. It opens a strip of emotes beside it, and above that the log with a field to write in; the
/// other buttons of the chat stand above the first.
/// </summary>
internal static class ChatLayout
{
    private const float Edge = 14;
    private const float ButtonSize = 42;
    /// <summary>
    /// 14 + 42 + 14 = 70: the strip and the log begin here, clear of the column of round buttons.
    /// </summary>
    private const float PanelLeft = Edge + ButtonSize + 14;
    private const float StripHeight = 112;

    /// <summary>Its upper edge lies below the header of a running game.</summary>
    private static readonly Vector2 LogSize = new(490, 258);

    public static void Make(SceneObject window)
    {
        // The trigger hangs on this object and not on "Window", so switching off the window that
        // ChatUiElements calls ChatRoot leaves the trigger in place.
        var ui = window.Cover("Chat UI");
        ui.Band("Window Base").With(new Panel { Radius = 0, Color = Color.Clear, LowerColor = Palette.Veil });
        var panel = ui.Cover("Window");
        AddLog(panel);
        // This toggle and the one in "Full Window" have the same name and the same place, 1. The
        // element sets tell them apart by the window they search in.
        panel.Cover("Emote Window").Column("Toggle Button", Signs.Lines, 1).NewMark();
        AddEmotes(panel);
        panel.Column("Mute Button", Signs.Sound, 2);
        panel.TextButton("Turn Button", ButtonLook.Orange, new(1, 0), new(-Edge, Edge + StripHeight + 10), new(200, 44));
        AddTrigger(ui);
    }

    private static void AddTrigger(SceneObject ui)
    {
        // The box holds the button and its key side by side, which is why the badge is found under
        // "Chat/Button".
        var trigger = ui.Box("Chat", Vector2.Zero, new(Edge, Edge), new(ButtonSize));
        trigger.SignButton("Button", Signs.Chat, ButtonLook.White, Build.Middle, default, ButtonSize).NewMark();
        trigger.WithKey();
    }

    /// <summary>A button above the trigger.</summary>
    private static SceneObject Column(this SceneObject parent, string name, Sprite sign, int place) => parent
        .SignButton(name, sign, ButtonLook.White, Vector2.Zero, new(Edge + 3, Edge + 8 + place * 48), ButtonSize - 6).WithKey();

    /// <summary>
    /// Builds the strip along the lower edge and one column of two emotes as the pattern for the
    /// list.
    /// </summary>
    private static void AddEmotes(SceneObject panel)
    {
        // Cover stretches over the panel; the next two lines tie it to the lower edge instead. In
        // a panel 1000 wide the strip is 1000 - 84 = 916 wide with its middle at 528, so it runs
        // from 70 to 986 and keeps 14 free on the right.
        var strip = panel.Cover("Emotes").With(Build.Paper(20)).With(new HitArea()).With(new Mask { Radius = 20 });
        (strip.Rect.AnchorMax, strip.Rect.Pivot) = (new(1, 0), new(0.5f, 0));
        (strip.Rect.SizeDelta, strip.Rect.AnchoredPosition) = (new(-PanelLeft - Edge, StripHeight), new((PanelLeft - Edge) / 2, Edge));
        var column = strip.Scroll(LayoutAxis.Horizontal, 2, new(6, 0, 6, 6)).Row("Element", new(50, 100));
        // The names must match those in ChatEmoteUiElements. Two buttons of 48 at the ends of a
        // column of 100 leave 4 between them.
        foreach (var (name, y) in new[] { ("Top Emote Button", 1f), ("Bottom Emote Button", 0f) })
        {
            var emote = column.Press(name, new(0.5f, y), default, new(48));
            emote.Ring("Active", 14, -3);
            emote.Picture("Text", null, Build.Middle, default, new(40));
        }
    }

    /// <summary>
    /// The log stands 10 above the strip: its lower edge is at 14 + 112 + 10 = 136 and its upper
    /// edge at 136 + 258 = 394.
    /// </summary>
    private static void AddLog(SceneObject panel)
    {
        var full = panel.Cover("Full Window");
        full.Column("Toggle Button", Signs.Smile, 1);
        var paper = full.Box("Log", Vector2.Zero, new(PanelLeft, Edge + StripHeight + 10), LogSize)
            .With(Build.Paper(20)).With(new HitArea());
        var messages = paper.Cover("Messages");
        // The 54 at the bottom keeps the messages above the field, which reaches up to 10 + 36 =
        // 46.
        messages.Rect.Fill(10, 54, 10, 8);
        AddMessage(messages.Scroll(LayoutAxis.Vertical, 5, default));
        var focus = paper.Cover("Message Focus");
        focus.Rect.Fill(8, 54, 8, 6);
        focus.Ring("Message Active", 14, -3);
        // The field runs from 12 to 434 of 490; the send button takes 442 to 480.
        var field = paper.Field("ChatInputField", Vector2.Zero, new(12, 10), new(LogSize.X - 68, 36));
        field.Ring("Active", 18);
        var send = paper.SignButton("Send Button", Signs.Send, ButtonLook.Blue, new(1, 0), new(-10, 9), 38);
        send.Ring("Active", 19);
    }

    /// <summary>
    /// The row is as wide as the log without its two margins of 10, and holds both faces on the
    /// same area; ChatMessageUiElements.Set shows one of them.
    /// </summary>
    private static void AddMessage(SceneObject scroll)
    {
        var message = scroll.Row("Message", new(LogSize.X - 20, 46));
        AddFace(message, "Self", 1, ColorPalette.ChatBaseSelf);
        AddFace(message, "Other", 0, Palette.Mist);
    }

    /// <summary>Everything hangs on one side: 0 for the left, 1 for the right.</summary>
    private static void AddFace(SceneObject message, string name, float side, Color color)
    {
        var face = message.Cover(name);
        // Offsets count from the chosen side, so on the right they must be negative to point into
        // the row.
        var away = side == 0 ? 1 : -1;
        var alignment = side == 0 ? HorizontalAlignment.Left : HorizontalAlignment.Right;
        face.Avatar("Avatar", new(side, 0.5f), new(2 * away, 0), 36);
        face.Text("Name", 10.5f, Palette.Quiet, new(side, 1), new(52 * away, 0), new(200, 14), alignment);
        var text = face.Box("Text", new(side, 0), new(44 * away, 0), new(120, 30));
        text.Base("Base", Build.Flat(color, 14));
        // The label is 120 - 27.5 = 92.5 wide, which leaves 13.75 on either side, half the margin
        // that ChatBubble adds to the plate. BestFit is off because ChatBubble sets the font size
        // itself and measures the text by it.
        text.Text("Text", 12.5f, Palette.Ink, Build.Middle, default, new(92.5f, 30), alignment).Get<Label>()!.BestFit = false;
    }
}
