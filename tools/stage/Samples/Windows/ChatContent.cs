/*
 * Fills the chat window and its mute list with sample people and fixed data, without a connection.
 * The messages are chosen to strain the layout, and both lists are built through edit scopes whose
 * callbacks fill one row or column at a time. Every step works on the given elements, and no state
 * is kept between calls.
 */
using Ludaro.Engine;
using Ui;
using Ui.Text;
using Ui.UiElements;
using VelkCore;
using VelkCore.Repository;
using VelkUi;
using ZaboCore;

namespace Ludaro.Stage.Samples.Windows;

internal sealed class ChatContent : WindowContent<ChatUiElements>
{
    /// <summary>
    /// Mixes short texts, an emote, a text with tags, a long one without spaces and one of the
    /// widest letters.
    /// </summary>
    private static readonly IChatBody[] Messages =
    [
        new TextChatBody("Hello!"), new EmoteChatBody(58), new TextChatBody("<b>Who</b> dives first?"), new TextChatBody("Me"),
        new TextChatBody("空気がなくなる前に潜水艦へ戻ろうよみんなで一緒に帰ろう！！"), new TextChatBody("WWWWWWWWWWWWWWWWWWWWWWWWWWWWWW"),
    ];

    protected override void Fill(ChatUiElements ui, ICategoryTranslator<UiText> text)
    {
        ui.Trigger.Set(UiControlInput.Triangle);
        ui.Main.ModeChange.Set(UiControlInput.Square);
        ui.Mute.Set(UiControlInput.Start);
        ui.YourTurn.Text = text.Get(UiText.InGameYourTurn);
        ui.TriggerNewBadge.Active = false;
        ui.Mini.Root.Active = ui.Main.InputFieldActive.Active = ui.Main.SendButtonActive.Active = ui.Main.MessageListActive.Active = false;
        using (var rows = ui.Main.MessageList.Edit())
        {
            for (var i = 0; i < Messages.Length; i++)
            {
                // The first argument is true for indices 2 and 5. The message is made inside the
                // loop, so that each callback keeps its own.
                var message = new DisplayChatMessage(i % 3 == 2, SamplePeople.Get(i), Messages[i]);
                rows.Add(row => row.Set(message));
            }
        }
        // Must follow the end of the edit scope, because the farthest offset depends on the rows.
        ui.Main.MessageList.View.Offset = ui.Main.MessageList.View.Farthest;
        var emotes = (SpriteAtlas)Static.Repository.Load(Tag<VelkTextDefaultSettings>.Type).SpriteAsset!;
        using var columns = ui.EmoteList.Edit();
        // Each column takes two emotes, top and bottom, so their number must be even: a last chunk
        // of one would make pair[1] throw. The upper mark is on just where the upper emote is 52.
        foreach (var pair in Emote.All().Chunk(2))
        {
            columns.Add(column =>
            {
                column.Top.Image.Picture = emotes[$"{pair[0]}"];
                column.Bottom.Image.Picture = emotes[$"{pair[1]}"];
                (column.Top.Active.Active, column.Bottom.Active.Active) = (pair[0] == 52, false);
            });
        }
    }
}

internal sealed class ChatMuteContent : WindowContent<ChatMuteUiElements>
{
    protected override void Fill(ChatMuteUiElements ui, ICategoryTranslator<UiText> text)
    {
        ui.Title.Text = text.Get(UiText.WordMute);
        ui.Back.Text = text.Get(UiText.ButtonBack);
        ui.Back.Set(UiControlInput.Cancel);
        using var rows = ui.PlayerList.Edit();
        // Seven rows, of which only the second is muted; its two marks are always opposite.
        for (var i = 0; i < 7; i++)
        {
            var (player, muted) = (SamplePeople.Get(i), i == 1);
            rows.Add(row =>
            {
                row.Name.Text = player.Name.ToString();
                row.Icon.Icon = UserIcon.Get(player.Icon, player.Color);
                (row.Live.Active, row.Mute.Active) = (!muted, muted);
            });
        }
    }
}
