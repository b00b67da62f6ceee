/*
 * Tests the chat window over a SampleRoom: what messages look like, how texts and emotes are sent,
 * muting, badges and the keys and clicks that open and close it. Messages go in through the room's
 * Said stream, which the tests also listen to for what the player sends. Most checks compare the
 * visible rows, the room's WindowOpen and the focused text field. Input and changes take effect as
 * frames pass, so nearly every step is followed by Frames or Pass before the next check.
 */
using Ludaro.Stage.Samples.Windows;
using R3;

namespace Ludaro.Menus.Tests;

public sealed class ChatTests : IDisposable
{
    private readonly MenusProgram program = new();
    private readonly SampleRoom room = new(4, 0);
    /// <summary>
    /// Tells the chat where the box is shown; a test changes it to see the chat step aside.
    /// </summary>
    private readonly ReactiveProperty<GameTitleInfo> box = new(GameTitleInfo.Front);
    private readonly Window<CursorWindow> cursor;

    public ChatTests()
    {
        // Storage comes first, since the emotes used are saved to it and read back from the same
        // file.
        Static.Repository.SetStorage(program.Await(() => SaveDataStorage.Load(new LocalFile("Save"))));
        cursor = program.Await(() => WindowManager.Instance.OpenAsync(room, new CursorWindow(), WindowLayer.Cursor));
    }

    public void Dispose() => program.Dispose();

    [Fact]
    public void MessagesAreShownAsTheyWereWritten()
    {
        var chat = Open(full: true);
        Say(1, new TextChatBody("<size=99>Hi</size> <sprite=3>"));
        Say(2, new TextChatBody(new string('W', 200)));
        Say(1, new EmoteChatBody(57));
        Say(1, new EmoteChatBody(-1));
        Say(1, new EmoteChatBody(58));
        program.Frames();
        var plain = program.Box("Plain", 0, 0, 400, 20).Add(new Label { Text = "<size=99>Hi</size> <sprite=3>", Size = 12.5f });
        var rows = Messages(chat);
        // Five messages were said, but only three make text rows: neither 57 nor -1 gives one,
        // while 58 does.
        Assert.Equal(3, rows.Length);
        // The label holds the same characters at the same size. Tags that took effect would change
        // the width of the row.
        Assert.Equal(plain.PreferredSize.X, rows[0].PreferredWidth, 0.1f);
        // Of 200 letters 30 are left.
        Assert.Equal((new string('W', 30), "<sprite=58>"), (rows[1].Text, rows[2].Text));

        // Person 1 says the even numbers and person 2 the odd ones, so muting person 2 takes away
        // 59 and leaves 58 at the end.
        for (var i = 0; i < 60; i++)
            Say(1 + i % 2, new TextChatBody($"{i}"));
        program.Frames();
        Assert.Equal("59", Messages(chat)[^1].Text);
        program.Do(() => room.MutedUsers.Value = [SamplePeople.Get(2).UserId]);
        program.Frames();
        Assert.Equal("58", Messages(chat)[^1].Text);
        program.Do(() => room.MutedUsers.Value = []);
        // Lifting the mute does not at once bring back what it had hidden.
        Assert.Equal("58", Messages(chat)[^1].Text);
        var view = chat.Root.Find<ScrollView>("Messages/Scroll");
        program.Do(() => view.Offset = default);
        program.Frames();
        // At the top of the list the oldest text is 10, the first of the last 50 said; 0 to 9 are
        // gone.
        Assert.Equal("10", Messages(chat)[0].Text);
    }

    [Fact]
    public void ATextIsSentWithoutTagsAndStaysWhenItIsRefused()
    {
        var chat = Open(full: true);
        // The last number counts all rows so far. Without its tags the first text is blank, so it
        // is not sent and stays in the field. The second is sent as "ab" and empties the field.
        // The third is refused by the room, stays, and the count remains 1.
        var field = chat.Root.Find<VelkInputField>("ChatInputField");
        (string Written, bool IsAccepted, string Left, int Messages)[] cases =
            [("<b> </b>", true, "<b> </b>", 0), ("a<b>b", true, "", 1), ("again", false, "again", 1)];
        foreach (var (written, isAccepted, left, messages) in cases)
        {
            (field.Text, room.AcceptsChat) = (written, isAccepted);
            program.Click(chat.Root.Find("Send Button"));
            program.Frames(3);
            Assert.Equal((left, messages), (field.Text, Messages(chat).Length));
        }
        Assert.Equal("ab", Messages(chat)[0].Text);
        // The refusal is also told in an alert.
        Assert.Equal("Alert", Uppermost(WindowLayer.Dialog).Name);
    }

    [Fact]
    public void AnEmoteClosesTheSmallChatAndComesFirstTheNextTime()
    {
        var chat = Open(full: false);
        // While the small chat is open, it holds the room's WindowOpen and takes the cursor away
        // from the game.
        Assert.True(room.WindowOpen.CurrentValue && !cursor.View.ActiveForChat.Value);
        Assert.True(chat.Barrier!.Active);
        program.Press(UiControlInput.Right);
        program.Press(UiControlInput.Down);
        var emote = Emote.All()[3];
        DisplayChatMessage? said = null;
        // The subscription has to stand before the press that sends the emote.
        room.Said.Subscribe(message => said = message);
        program.Press(UiControlInput.Submit);
        Assert.Equal(new EmoteChatBody(emote), said!.Body);
        // The chat closes over some frames, and the room can be operated again only afterwards.
        program.Await(() => Frame.Until(() => room.IsOperable().CurrentValue));
        Assert.False(room.WindowOpen.CurrentValue || chat.Barrier.Active || chat.Root.Find("Chat UI/Window").Active);
        Assert.True(cursor.View.ActiveForChat.Value);

        // A second repository reads the file afresh, so the check is on what was saved and not on
        // what is in memory.
        using var next = new Repository();
        next.SetStorage(program.Await(() => SaveDataStorage.Load(new LocalFile("Save"))));
        // The emote moves to the front and Distinct drops its old place: of 0, 1, 2, 3, 4 by index
        // comes 3, 0, 1, 2, 4.
        Assert.Equal(Emote.All().Prepend(emote).Distinct(), next.Load(Tag<EmoteHistory>.Type).History);
    }

    [Fact]
    public void AfterAClickTheFirstKeyPressesItsButton()
    {
        var chat = Open(room);
        program.Click(chat.Root.Find("Chat UI/Chat"));
        program.Pass(0.5);
        // Though the mouse was used last, this press already acts. It is not spent on switching to
        // the gamepad.
        program.Press(UiControlInput.Square);
        Assert.True(chat.Root.Find("Full Window").ActiveInTree);
    }

    [Fact]
    public void ARoomWithoutChatHasNoButtonAndOneWithoutTextsOnlyEmotes()
    {
        var silent = Open(new SampleRoom(2, 0) { ChatSystemEnabled = false });
        Assert.False(silent.Root.Find("Chat UI/Chat").Active);
        var triangle = new ZaboControllerUiEvent(UiControlInput.Triangle, false, new(1), false);
        Assert.True(program.Do(() => WindowManager.Instance.RaiseEvent(triangle)));
        // The first chat is closed before another room's chat opens in the same layer.
        silent.CloseImmediate();
        program.Frames();
        var emotes = Open(new SampleRoom(2, 0) { TextChatEnabled = false });
        Assert.False(emotes.Root.Find("Emote Window/Toggle Button").Active);
    }

    [Fact]
    public void TheChatMakesRoomForABoxUntilTheGameStarts()
    {
        var chat = Open(room);
        program.Do(() => box.Value = GameTitleInfo.BackZoom);
        program.Pass(0.3);
        Assert.Equal(0, chat.Root.Get<UiGroup>()!.Alpha);
        program.Do(chat.View.GameStart);
        // The box is still zoomed, so it is the start of the game alone that brings the chat back.
        Assert.Equal(1, chat.Root.Get<UiGroup>()!.Alpha);
    }

    [Fact]
    public void EverybodyElseCanBeMuted()
    {
        program.Do(() =>
        {
            // Only one window opens at a time, and no press is lost by that.
            AlertWindow.Open(room, AlertText.ChatLimit);
            ChatMuteWindow.Open(room);
        });
        program.Pass(0.1);
        var rows = Uppermost(WindowLayer.Menu).FindAll("Element").Where(row => row.ActiveInTree).ToArray();
        // Four people are in the room, and the own one is not offered for muting.
        Assert.Equal(["Otto", "ゆきんこ", "WWWWWWWWWW"], rows.Select(row => row.Find<VelkText>("Button/Text").Text));
        program.Press(UiControlInput.Down);
        program.Press(UiControlInput.Submit);
        Assert.Equal([SamplePeople.Get(2).UserId], room.MutedUsers.Value);
        Assert.Equal([false, true, false], rows.Select(row => row.Find("Mute").Active));
        // The same press on the same row lifts the mute again.
        program.Press(UiControlInput.Submit);
        Assert.Empty(room.MutedUsers.Value);
    }

    /// <summary>
    /// Throws when no window of the layer is open, so a missing window fails the test here.
    /// </summary>
    private static SceneObject Uppermost(int layer) =>
        WindowManager.Instance.Windows.CurrentValue.First(open => open.Layer == layer).Window.Root;

    /// <summary>Those in sight, from the top.</summary>
    [Fact]
    public void WithAMouseTheTextPageIsReadyToType()
    {
        var chat = Open(room);
        program.Click(chat.Root.Find("Chat UI/Chat"));
        program.Click(chat.Root.Find("Emote Window/Toggle Button"));
        program.Frames();
        var field = chat.Root.Find<VelkInputField>("ChatInputField");
        // The second round shows that sending leaves the field empty and still focused, ready for
        // the next text.
        for (var sent = 0; sent < 2; sent++)
        {
            Assert.Equal((true, ""), (field.Raw == Core.Host.Ui.Focus?.Get<InputField>(), field.Text));
            program.Do(() => field.Raw.OnText("Hi"));
            program.Keyboard.Set(Key.Enter, isDown: true);
            program.Frames(3);
        }

        // One press leaves the text and the chat, whatever has been written.
        program.Do(() => field.Raw.OnText("Hm"));
        program.Keyboard.Set(Key.Escape, isDown: true);
        program.Frames(20);
        Assert.False(room.WindowOpen.CurrentValue);
    }

    /// <summary>What ends a text is a press of its own, whatever was pressed before it.</summary>
    [Fact]
    public void ATextIsSentWhereADoubleClickHasOpenedTheChat()
    {
        var chat = Open(room);
        var sent = new List<IChatBody>();
        room.Said.Subscribe(message => sent.Add(message.Body));
        program.Click(chat.Root.Find("Chat UI/Chat"));
        // A tenth of a second between the clicks makes them a double click.
        program.Pass(0.1);
        program.Click(chat.Root.Find("Chat UI/Chat"));
        program.Pass(1);
        program.Do(() => program.Host.Input.TextTarget!.OnText("Hi"));
        program.Frames();
        program.Keyboard.Set(Key.Enter, isDown: true);
        program.Frames(3);
        // Exactly one message: Enter sends once, and neither click has sent an emote.
        Assert.Equal([new TextChatBody("Hi")], sent);
        program.Keyboard.Set(Key.Escape, isDown: true);
        program.Frames(20);
        Assert.False(room.WindowOpen.CurrentValue);
    }

    /// <summary>The second half of the press lands beside the field.</summary>
    [Fact]
    public void WhoDoubleClicksThePencilCanTypeAllTheSame()
    {
        var chat = Open(room);
        program.Click(chat.Root.Find("Chat UI/Chat"));
        program.Pass(1);
        program.Click(chat.Root.Find("Emote Window/Toggle Button"));
        // Clicks once more at the same place, where the button was and the text page now is.
        program.Click();
        program.Frames(3);
        // Had the second click taken the focus away, there would be no TextTarget and this would
        // throw.
        program.Do(() => program.Host.Input.TextTarget!.OnText("Hi"));
        Assert.Equal("Hi", chat.Root.Find<VelkInputField>("ChatInputField").Text);
    }

    [Fact]
    public void WhoTypesWhileEmotesAreShownWritesAText()
    {
        var chat = Open(room);
        program.Click(chat.Root.Find("Chat UI/Chat"));
        program.Frames(3);
        var field = chat.Root.Find<VelkInputField>("ChatInputField");
        field.Text = "W";
        // These letters are also keys of the keyboard controls, so each arrives both as a key and
        // as text, and only the text may have an effect.
        foreach (var key in new[] { Key.E, Key.A, Key.S })
        {
            program.Keyboard.Set(key, isDown: true);
            program.Do(() => program.Host.Input.TextTarget!.OnText($"{key}"));
            program.Keyboard.Set(key, isDown: false);
            program.Frames();
        }
        Assert.Equal(("WEAS", true), (field.Text, room.WindowOpen.CurrentValue));
        // None of the keys has opened a menu along the way.
        Assert.DoesNotContain(WindowManager.Instance.Windows.CurrentValue, open => open.Layer == WindowLayer.Menu);

        program.Click(chat.Root.Find("Full Window/Toggle Button"));
        program.Do(() => ChatMuteWindow.Open(room));
        program.Pass(0.1);
        // With the mute window on top, the field may still be the text target but does not take
        // the key for itself.
        Assert.False(program.Host.Input.TextTarget!.OnKey(Key.X, shift: false, control: false));
    }

    [Fact]
    public void NewTextsAndTheOwnTurnAreSeen()
    {
        var chat = Open(room);
        var (marks, turn) = (chat.Root.FindAll("New Badge").ToArray(), chat.Root.Find("Turn Button"));
        Say(1, new EmoteChatBody(58));
        // Emotes alone raise no badge; only texts do.
        Assert.DoesNotContain(marks, mark => mark.Active);
        Say(1, new TextChatBody("Hi"));
        Assert.Contains(marks, mark => mark.ActiveInTree);
        program.Click(chat.Root.Find("Chat UI/Chat"));
        // The emote page does not show the text yet, so one badge remains, and it goes when the
        // text page is opened.
        Assert.Single(marks, mark => mark.ActiveInTree);
        program.Click(chat.Root.Find("Emote Window/Toggle Button"));
        Assert.DoesNotContain(marks, mark => mark.Active);

        Assert.False(turn.ActiveInTree);
        program.Do(() => room.IsAwaited.Value = true);
        // The button appears only while the room waits for this player, and it leads back to the
        // game by closing the chat.
        program.Click(turn);
        program.Frames();
        Assert.False(room.WindowOpen.CurrentValue);
    }

    /// <summary>
    /// Collects own and others' texts in sight and sorts them by height, so the first is the
    /// uppermost and the last the newest.
    /// </summary>
    private static VelkText[] Messages(IWindow chat) =>
    [
        .. chat.Root.FindAll("Self/Text/Text").Concat(chat.Root.FindAll("Other/Text/Text")).Where(text => text.ActiveInTree)
            .OrderByDescending(text => text.Transform.Position.Y).Select(text => text.Get<VelkText>()!),
    ];

    /// <summary>
    /// Puts a message into the stream as if that person had sent it, past the input field and the
    /// room's AcceptsChat.
    /// </summary>
    private void Say(int who, IChatBody body) =>
        program.Do(() => room.Said.OnNext(new DisplayChatMessage(false, SamplePeople.Get(who), body)));

    private Window<ChatWindow> Open(SampleRoom room) =>
        program.Await(() => WindowManager.Instance.OpenAsync(room, new ChatWindow(room, box), WindowLayer.Chat));

    /// <summary>
    /// Opens the chat by gamepad: Triangle brings the small one, and Square turns it into the full
    /// one.
    /// </summary>
    private Window<ChatWindow> Open(bool full)
    {
        var chat = Open(room);
        program.Press(UiControlInput.Triangle);
        if (full)
            program.Press(UiControlInput.Square);
        return chat;
    }
}
