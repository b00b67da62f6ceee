/*
 * Opens a round from a board on which the cards are already dealt, and plays out how they got
 * there. RoundStart settles the arrangement, hides the cards and starts OpenRound, whose steps run
 * in order: shuffle, medals, Krandel card, hands, start marker. ShuffleCards stacks the pile in
 * the order in which the later steps take from it, and pileCount follows along for the number
 * shown.
 */
namespace GameScene.Krandel;

/// <content>A round begins: the cards are shuffled, everybody gets a medal and a card, and the Krandel card takes its throne.</content>
public sealed partial class View
{
    private const float CardHeight = 0.004f;

    /// <summary>
    /// Goes down by one as a card is lifted, while pileTotal stays as the shuffle set it.
    /// </summary>
    private int pileCount;
    private int pileTotal;
    private bool isWatchingTold;

    private Task RoundStart(RoundStart round, CancellationToken token)
    {
        windows.Common.Round.Current = round.Board.CurrentRound;
        Arrange();
        // Must follow Arrange, which may still shift cards of the previous layout; this overrides
        // wherever it left them.
        PutAway();
        return ShowUntilPressed(() => OpenRound(round.Board, token));
    }

    private async Task OpenRound(Board board, CancellationToken token)
    {
        await window.ShowRound(board.CurrentRound, board.GameEndRound, token, SkipToken);
        Play(Music.Round);
        await Task.WhenAll(ShuffleCards(board, token), TellWatching(token));
        // In the last round a completed task takes the place of the prizes, so the wait below is
        // for the medals alone.
        var prizes = board.CurrentRound < board.GameEndRound ? window.ShowPrizes(token, SkipToken) : Task.CompletedTask;
        await Task.WhenAll(prizes, DistributeBonusCoins(board, token));
        await TurnUpKrandel(board, token);
        await window.ShowDescription(token, SkipToken);
        await HandOutCards(board, token);
        await MyHandBend(board.Players[viewPlayer].Hands[0], token);
        await ShowStartPlayer(board.TurnPlayer.Id, token);
        await Wait(0.3f, token);
    }

    /// <summary>Once, when whoever watches sees a round begin.</summary>
    private Task TellWatching(CancellationToken token)
    {
        // The flag is set only when the message is really shown, so a skipped round start leaves
        // it for a later round.
        if (isWatchingTold || match.MyPlayerIds.Count > 0 || SkipToken.IsRequested)
            return Task.CompletedTask;
        isWatchingTold = true;
        return window.TellWatching(match.MaySee(viewPlayer) ? viewPlayer : null, token, SkipToken);
    }

    /// <summary>All cards wait unseen.</summary>
    private void PutAway()
    {
        foreach (var card in cards.Values)
        {
            (card.Transform.Position, card.Transform.Rotation) = (TableScene.Away, Rotation.About(Vector3.UnitZ, 180));
            (card.Transform.LocalScale, card.IsOut) = (Vector3.One, false);
        }
    }

    /// <summary>The cards that are already given lie on top of the pile, in the order in which they leave it.</summary>
    private async Task ShuffleCards(Board board, CancellationToken token)
    {
        SceneObject[] pile = [.. board.Krandel.Concat(board.PlayerOrder.Select(player => player.Hands[0])).Concat(board.Pile)
            .Select(card => cards[card.Id].Object)];
        await new Shuffle(FaceDown(arrangement.Pile), Aside: new(0.6f, 0.35f, 0), CutAway: new(0, 0.25f, -0.6f)) { CardHeight = CardHeight, Rise = 0.2f }
            .Run(pile, PlayShuffle, token, SkipToken);
        (pileTotal, pileNumber.Object.Active) = (pile.Length, true);
        // Needs pileTotal, which is set just above and includes the dealt cards: one Krandel card,
        // four hands and a pile of ten give 15/15.
        ShowPileCount(pile.Length);
    }

    private void PlayShuffle(ShuffleSound moment) => Play(moment switch
    {
        ShuffleSound.Fall => Se.KrandelCardFall,
        ShuffleSound.Part => Se.KrandelCardShuffleFloat,
        ShuffleSound.Riffle => Se.KrandelCardShuffleShake,
        ShuffleSound.Cut => Se.KrandelCardShufflePutA,
        _ => Se.KrandelCardShufflePutB,
    });

    private Task HandOutCards(Board board, CancellationToken token) => Task.WhenAll(board.PlayerOrder.Select(async (player, number) =>
    {
        // Players start 0.3 seconds apart, the fourth after 0.9, so a card is still on its way
        // when the next one is lifted.
        await Wait(0.3f * number, token);
        var (card, seat) = (CardOf(player.Hands[0]), seats[player.Id]);
        await Rise(card, card.Position.Y + 0.1f, 0.2f, Ease.OutQuart, token);
        ShowPileCount(pileCount - 1);
        PlayLater(0.3f, Se.KrandelCardMoveToPlay);
        await LayHidden(card, seat, player.Id.Value, 0.4f, token);
    }).ToArray());

    /// <summary>Whoever acts first also wins ties.</summary>
    private Task ShowStartPlayer(PlayerId player, CancellationToken token)
    {
        (startPlayer.Position, startPlayer.Object.Active) = (seats[player].First, true);
        // It grows from nothing, the reverse of the end of RoundResult, which shrinks the marker
        // and switches it off.
        startPlayer.LocalScale = Vector3.Zero;
        return startPlayer.ScaleTo(1, 0.3f, Ease.OutBack, token, SkipToken);
    }

    private void ShowPileCount(int count)
    {
        pileCount = count;
        pileNumber.Text = $"{count}/{pileTotal}";
    }
}
