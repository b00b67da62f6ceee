/*
 * Turns controller input into moves of one focus through the chat, and into presses of the chat's
 * buttons. Receive filters an input and passes it to Act, which leads to Submit or Move; these
 * change selecting, emoteIndex and logIndex. Subscriptions made in the constructor react to the
 * changes: ShowFocus redraws the markers, FollowEmotes and FollowLog scroll. Hide has to be called
 * on closing, as the receiver doesn't watch for that itself.
 */
using R3;
using Ui.UiElements;

namespace Ui;

/// <summary>Moves through the chat: the messages, the text field with its button, and two rows of emotes.</summary>
public sealed class ChatEventReceiver : DisposableDisposer, IEventReceiver
{
    private readonly IModel model;
    private readonly ChatUiElements ui;
    private readonly int emoteCount;
    /// <summary>
    /// Last column of each row, -1 for an empty row. An odd emote goes to the top: 5 emotes give 2
    /// and 1, a single one gives 0 and -1.
    /// </summary>
    private readonly int topLast;
    private readonly int bottomLast;
    private readonly ReactiveProperty<Targets> selecting = new(Targets.Input);
    /// <summary>
    /// The column, shared by both rows, so that a move between them stays in place where it can.
    /// </summary>
    private readonly ReactiveProperty<int> emoteIndex = new(0);
    /// <summary>
    /// 0 is the newest message; higher numbers are older.
    /// </summary>
    private readonly ReactiveProperty<int> logIndex = new(0);

    public ChatEventReceiver(IModel model, ChatUiElements ui, int emoteCount)
    {
        (this.model, this.ui, this.emoteCount) = (model, ui, emoteCount);
        (topLast, bottomLast) = ((emoteCount + 1) / 2 - 1, emoteCount / 2 - 1);
        // A reactive property also sends its present value on subscribing, so the markers are
        // right from the start.
        Observable.Merge(
                selecting.AsUnitObservable(), emoteIndex.AsUnitObservable(), InputManager.Mode.AsUnitObservable(),
                InputManager.IsFocusingOnInputField.AsUnitObservable())
            .Subscribe(_ => ShowFocus())
            .AddTo(this);
        // ShowFocus walks only the emotes in sight, so one that comes into view later has to be
        // marked when it is shown.
        ui.EmoteList.Shown += ShowFocus;
        Disposable.Create(() => ui.EmoteList.Shown -= ShowFocus).AddTo(this);
        // Skip(1) drops the value sent on subscribing, so that nothing scrolls before the first
        // move.
        emoteIndex.Skip(1).Subscribe(FollowEmotes).AddTo(this);
        logIndex.Skip(1).Subscribe(FollowLog).AddTo(this);
    }

    public enum Targets
    {
        Log,
        EmoteTop,
        EmoteBottom,
        Input,
        Send,
    }

    public ReactiveProperty<Targets> Selecting => selecting;

    /// <summary>
    /// Ignore means that the input wasn't for the chat; Used is also returned for inputs that are
    /// swallowed without effect.
    /// </summary>
    public UiEventType Receive(IUiEvent uiEvent)
    {
        if (uiEvent is not ZaboControllerUiEvent { Input: var input })
            return UiEventType.Ignore;
        // Comes before the trigger, so that the chat can't be opened or closed either while the
        // model takes no inputs.
        if (!model.IsOperable().CurrentValue)
            return UiEventType.Used;
        // Triangle works whether the chat is open or closed, Cancel only while it is open.
        if (input == UiControlInput.Triangle || (input == UiControlInput.Cancel && ui.ChatRoot.Active))
        {
            ui.Trigger.Button.Select();
            return UiEventType.Used;
        }
        if (!ui.ChatRoot.Active)
            return UiEventType.Ignore;
        // The comparison relies on the order of the values in UiControlInput. An input that
        // doesn't count is still used up.
        if (Core.Host.Presses.Judge(ui.ChatRoot, byFocus: input <= UiControlInput.Submit) == Verdict.Counts)
            Act(input);
        return UiEventType.Used;
    }

    /// <summary>The chat closes: the next time it opens at its beginning.</summary>
    public void Hide()
    {
        (emoteIndex.Value, logIndex.Value) = (0, 0);
        // Input and EmoteTop stay as they are, so a chat left among the emotes opens there again,
        // in the top row.
        selecting.Value = selecting.Value switch
        {
            Targets.Log or Targets.Send => Targets.Input,
            Targets.EmoteBottom => Targets.EmoteTop,
            var other => other,
        };
    }

    private void Act(UiControlInput input)
    {
        switch (input)
        {
            case UiControlInput.Square when ui.Main.Root.Active:
                ui.Main.ModeChange.Button.Select();
                break;
            case UiControlInput.Square when ui.Mini.Root.Active:
                ui.Mini.ModeChange.Button.Select();
                break;
            case UiControlInput.Submit:
                Submit();
                break;
            case UiControlInput.Start when ui.Root.Active:
                ui.Mute.Button.Select();
                break;
            // The cast needs the directions to have the same numbers in UiControlInput and
            // UiDirection.
            case <= UiControlInput.Left:
                Move((UiDirection)input);
                break;
        }
    }

    private void Submit()
    {
        switch (selecting.Value)
        {
            case Targets.Input:
                ui.Main.InputField.Select();
                break;
            case Targets.Send:
                ui.Main.SendButton.Select();
                // Back to the text field, ready for the next message.
                selecting.Value = Targets.Input;
                break;
            // Without an emote at this index nothing is pressed. A submit on the log has no case
            // and does nothing.
            case Targets.EmoteTop or Targets.EmoteBottom when ui.EmoteList.TryGet(emoteIndex.Value, out var emotes):
                (selecting.Value == Targets.EmoteTop ? emotes.Top : emotes.Bottom).Button.Select();
                break;
        }
    }

    private void Move(UiDirection direction)
    {
        var messages = ui.Main.MessageList;
        switch (selecting.Value, direction)
        {
            case (Targets.Input, UiDirection.Right):
                selecting.Value = Targets.Send;
                break;
            case (Targets.Send, UiDirection.Left):
                selecting.Value = Targets.Input;
                break;
            case (Targets.Input or Targets.Send, UiDirection.Up):
                selecting.Value = Targets.Log;
                break;
            case (Targets.Input or Targets.Send, UiDirection.Down):
                ToEmotes(Targets.EmoteTop, topLast);
                break;
            // Without the main view there is no text field to go to, and the focus stays.
            case (Targets.EmoteTop, UiDirection.Up) when ui.Main.Root.Active:
                selecting.Value = Targets.Input;
                break;
            // With fewer than two emotes the bottom row is empty and can't be entered.
            case (Targets.EmoteTop, UiDirection.Down) when bottomLast >= 0:
                ToEmotes(Targets.EmoteBottom, bottomLast);
                break;
            case (Targets.EmoteBottom, UiDirection.Up):
                // Needs no clamping, since the top row is never shorter than the bottom one.
                selecting.Value = Targets.EmoteTop;
                break;
            case (Targets.EmoteTop or Targets.EmoteBottom, UiDirection.Right):
                emoteIndex.Value = Math.Min(selecting.Value == Targets.EmoteTop ? topLast : bottomLast, emoteIndex.Value + 1);
                break;
            case (Targets.EmoteTop or Targets.EmoteBottom, UiDirection.Left):
                emoteIndex.Value = Math.Max(0, emoteIndex.Value - 1);
                break;
            // Has to stand before the general case below, which would otherwise count down to -1.
            case (Targets.Log, UiDirection.Down) when logIndex.Value == 0:
                selecting.Value = Targets.Input;
                break;
            case (Targets.Log, UiDirection.Down):
                logIndex.Value--;
                break;
            // With no messages the upper bound of the clamp would be -1, and Math.Clamp throws
            // when it lies below the lower one.
            case (Targets.Log, UiDirection.Up) when messages.Count > 0:
                // Stops near the point where the oldest messages are in sight: 20 messages with 6
                // in sight give 20 + 2 - 6 = 16.
                var oldest = Math.Clamp(messages.Count + 2 - messages.InSight.Count(), 0, messages.Count - 1);
                // The outer Max keeps the index where it is when the limit has fallen below it, so
                // that Up never moves towards newer messages.
                logIndex.Value = Math.Max(logIndex.Value, Math.Min(logIndex.Value + 1, oldest));
                break;
        }
    }

    private void ToEmotes(Targets row, int last)
    {
        // Set before the row changes, so that the new row never has a column it lacks: with 5
        // emotes, column 2 becomes 1 on the way down. The inner Max keeps the bounds valid for a
        // row whose last is -1.
        emoteIndex.Value = Math.Clamp(emoteIndex.Value, 0, Math.Max(last, 0));
        selecting.Value = row;
    }

    private void ShowFocus()
    {
        var (target, shown) = (selecting.Value, IsFocusShown());
        ui.Main.MessageListActive.Active = shown && target == Targets.Log;
        ui.Main.InputFieldActive.Active = shown && target == Targets.Input;
        ui.Main.SendButtonActive.Active = shown && target == Targets.Send;
        foreach (var (index, emotes) in ui.EmoteList.InSight)
            ShowFocus(index, emotes);
    }

    private void ShowFocus(int index, ChatEmoteUiElements emotes)
    {
        var here = IsFocusShown() && index == emoteIndex.Value;
        emotes.Top.Active.Active = here && selecting.Value == Targets.EmoteTop;
        emotes.Bottom.Active.Active = here && selecting.Value == Targets.EmoteBottom;
    }

    /// <summary>
    /// The markers are for controllers only, and vanish while somebody types.
    /// </summary>
    private static bool IsFocusShown() =>
        InputManager.Mode.CurrentValue == InputMode.Gamepad && !InputManager.IsFocusingOnInputField.CurrentValue;

    private void FollowEmotes(int index)
    {
        // Without emotes even index 0 fails here, and nothing scrolls.
        if (index < emoteCount)
            Scroll(ui.EmoteList.View, ui.EmoteList.OffsetTo(index, ListPlace.Nearest, 100), 0.25f);
    }

    /// <summary>Messages count from the newest, which stands at the end.</summary>
    private void FollowLog(int index)
    {
        var messages = ui.Main.MessageList;
        // Turns the count from the newest into a place in the list: of 20 messages, index 0 is
        // place 19 and index 3 is place 16.
        if (messages.Count > 0)
            Scroll(messages.View, messages.OffsetTo(messages.Count - 1 - index, ListPlace.End, 10), 0.2f);
    }

    private static void Scroll(ScrollView view, System.Numerics.Vector2 to, float seconds)
    {
        // Starts from where the view stands now, so that a press in the middle of a scroll goes on
        // without a jump.
        var from = view.Offset;
        Tween.Run(seconds, Ease.OutQuart, way => view.Offset = from + (to - from) * way, Tween.Renew(view)).Detach();
    }
}
