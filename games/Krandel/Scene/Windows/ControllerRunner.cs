using GameScene.Krandel.Window;
using GameScene.StageComponent;
using VelkCore.Random;

namespace GameScene.Krandel;

/// <summary>Asks the player of this device. Whose time is over turns up a new Krandel card, discards the card in question, or passes.</summary>
public sealed class ControllerRunner(Match match, GameObjectSelector picking, KrandelWindows windows, View view)
    : ControllerRunner<IGameInputEvent, IGameViewEvent>(match, windows.Time.CountdownFinished)
{
    private readonly Board board = match.Board;
    private readonly InGameWindow window = windows.InGame;

    /// <summary>In seconds: nobody has looked at two cards sooner, so a press is still meant for taking one.</summary>
    private const float Looking = 0.7f;

    /// <summary>Of two cards the one that goes, unless the player thinks again.</summary>
    private int discarded;

    /// <summary>Whom the player supports, unless they think again.</summary>
    private PlayerId? supported;

    private IGameInputEvent? decided;

    protected override async Task<IGameInputEvent?> Ask(Decision decision, CancellationToken cancellationToken)
    {
        // The result has a window of its own.
        if (decision.Seats is not [var seat, ..])
            return null;
        var player = board.Players[seat];
        switch (board.Phase)
        {
            case Phase.Action:
                return await window.AskAction(board, player, cancellationToken) ? new InputActionTakeCard(seat) : new InputActionUpdateKrandel(seat);
            case Phase.Discard:
                return new InputDiscardCard(seat, (await AskDiscard(player, cancellationToken)).Id);
            case Phase.Bet:
                var bet = await window.AskBet(board, player, cancellationToken);
                return bet == null ? new InputBetPass(seat) : bet > board.CallMedals ? new InputBetRaise(seat, bet.Value) : new InputBetCall(seat);
            default:
                var (target, medals) = await window.AskSupport(board, player, chosen => supported = chosen, cancellationToken);
                return new InputBetOnPlayer(seat, target, medals);
        }
    }

    /// <summary>Says what the game has done for a player whose time was over.</summary>
    public void TellDecided() => window.TellDecided(decided!).Detach();

    protected override IGameInputEvent? Standard(Decision decision) => decided = decision.Seats is not [var seat, ..] ? null : board.Phase switch
    {
        Phase.Action => new InputActionUpdateKrandel(seat),
        Phase.Discard => new InputDiscardCard(seat, board.Players[seat].Hands[discarded].Id),
        Phase.Bet => new InputBetPass(seat),
        _ => new InputBetOnPlayer(seat, supported ?? board.Participants.ToArray().Sample().Id, 1),
    };

    /// <summary>
    /// A touch marks a card, and a button then discards it. A controller has both at once: it always points at a card, and confirms it. Players can
    /// change from one to the other in the middle.
    /// </summary>
    private async Task<Card> AskDiscard(Player player, CancellationToken cancellationToken)
    {
        var never = new TaskCompletionSource<bool>().Task;
        int? marked = null;
        discarded = 0;
        var began = GameTime.Time;
        try
        {
            while (true)
            {
                var isTouch = InputManager.Mode.CurrentValue == InputMode.Touch;
                marked ??= isTouch ? null : 0;
                discarded = marked ?? 0;
                view.MarkDiscard(player, marked);
                window.ShowDiscardQuestion();
                using var either = CancellationTokenSource.CreateLinkedTokenSource(cancellationToken);
                var picked = picking.Choose(
                    player.Hands.Select(view.PieceOf), discarded, GameObjectSelector.GamepadType.LeftRightEachSelect,
                    Se.KrandelCardPlaySelDrawCard, either.Token);
                var confirmed = isTouch && marked is { } card
                    ? window.AskDiscard(player.Id, player.Hands[card], player.Hands[1 - card], either.Token) : never;
                var changed = InputManager.Mode.FirstAsync(mode => mode == InputMode.Touch != isTouch, either.Token);
                var first = await Task.WhenAny(picked, confirmed, changed);

                // The click that changes from keys to the mouse picks a card as well.
                if (first == changed && await Task.WhenAny(picked, Frame.Next(cancellationToken).AsTask()) == picked)
                    (first, isTouch) = (picked, !isTouch);
                either.Cancel();
                await Task.WhenAny(picked);
                if (confirmed != never)
                    await Task.WhenAny(confirmed);
                cancellationToken.ThrowIfCancellationRequested();
                if (first == confirmed)
                {
                    if (await confirmed)
                        return player.Hands[discarded];
                    marked = null;
                }
                else if (first == picked)
                {
                    var (index, isDecided) = await picked;
                    if (isDecided && !isTouch && GameTime.Time - began < Looking)
                        continue;
                    if (isDecided && !isTouch)
                    {
                        SoundHolder.Play(Se.Submit);
                        return player.Hands[index];
                    }

                    // Whoever looks around has looked at both.
                    (marked, began) = (index, float.MinValue);
                    if (isTouch)
                        SoundHolder.Play(Se.KrandelCardPlaySelDrawCard);
                }
            }
        }
        finally
        {
            view.MarkDiscard(player, null);
        }
    }
}
