/*
 * Plays the opening of a round from a Board whose hands and pile are already settled, so the
 * animations only show the result. RoundStart resets the tables the other animations read, drops
 * new coins, sends chips home, gathers the cards after an earlier round, then shuffles, sets cards
 * aside and deals. These steps are awaited in turn, while the goal text runs beside them. The
 * shown pile count is set before the shuffle and counted down by SetAside and Deal.
 */
namespace GameScene.Zentro;

/// <content>A round begins: everything goes back, the cards are shuffled before everybody's eyes, and dealt.</content>
public sealed partial class View
{
    private const float CardHeight = 0.0028f;
    private const float MarkerHeight = 0.012f;

    /// <summary>
    /// The number on show, lowered as each card starts to leave; it isn't read from the board again
    /// within a round.
    /// </summary>
    private int pileCount;

    private async Task RoundStart(RoundStart round, CancellationToken token)
    {
        var board = round.Board;
        laidCards.Clear();
        // Without recorded owners, the next AntiMonopolyChipAnimation announces each chip's move
        // afresh.
        chipOwners.Clear();
        foreach (var player in board.Players)
            marketCards[player.Id] = [];
        // Must come before GatherCards: coins on sold cards are attached to them and would fly
        // along.
        DropStartingCoins(board);
        windows.Common.Round.Current = board.FinishedRounds + 1;
        await window.ShowPoints(board, token, SkipToken);
        await Task.WhenAll(Constant.Companies.Select(company => ReturnChip(company, token)).ToArray());
        if (board.FinishedRounds > 0)
            await GatherCards(board, token);

        var asideAndHands = board.Players.Count * Constant.InitialHands + Constant.RemovedCards;
        // The last of the first asideAndHands cards. With 12 cards for the hands and 3 removed,
        // these are indices 12 to 14.
        Card[] aside = [.. board.AllCards.Take(asideAndHands).Skip(asideAndHands - Constant.RemovedCards)];
        (Player Player, Card Card)[] dealt = [.. Enumerable.Range(0, Constant.InitialHands)
            .SelectMany(number => match.OrderedPlayers.Select(board.PlayerOf).Select(player => (player, player.Hands[number])))];
        ShowPileCount(board.AllCards.Count);
        // Started but not awaited here, so the text stays up during shuffling and dealing; the
        // await at the end keeps the round from going on before it is hidden.
        var telling = board.FinishedRounds == 0 ? TellGoal(token) : Task.CompletedTask;
        // In the order in which the cards leave: aside first, then dealt, then what stays in the
        // pile.
        SceneObject[] pile = [.. aside.Concat(dealt.Select(deal => deal.Card)).Concat(board.Pile).Select(card => cards[card.Id])];
        await new Shuffle(Place.Of(scene.Pile), Aside: new(0.6f, 0.75f, 0), CutAway: new(-0.6f, 0.65f, 0)) { CardHeight = CardHeight, Turned = 90 }
            .Run(pile, PlayShuffle, token, SkipToken);
        await SetAside(aside, token);
        await Deal(dealt, token);
        await telling;
    }

    private void PlayShuffle(ShuffleSound moment)
    {
        if (moment == ShuffleSound.Fall)
            Play(Se.ZentroIntroFall);
        else if (moment == ShuffleSound.Riffle)
            Play(Se.ZentroIntroShake);
    }

    /// <summary>While the cards are made ready there is time to read it.</summary>
    private async Task TellGoal(CancellationToken token)
    {
        await window.ShowRule(ZentroText.Goal, token, SkipToken);
        await Wait(7, token);
        await window.HideRule(token, SkipToken);
    }

    private async Task ReturnChip(Company company, CancellationToken token)
    {
        var (chip, home) = (chips[(int)company], ChipHome(company));
        if (IsAt(chip, home))
            return;
        await Task.WhenAll(
            Move(chip, home.Raised(0.8f).Position, 0.3f, Ease.InOutExpo, token), Turn(chip, home.Rotation, 0.3f, Ease.InOutExpo, token));
        await Move(chip, home.Position, 0.3f, Ease.OutBounce, token);
    }

    /// <summary>Everything rises off the table and together.</summary>
    private async Task GatherCards(Board board, CancellationToken token)
    {
        // The marker rises at the same time as the cards, to let those beneath it out.
        var lifting = MoveUnusedMarker(0.3f, token);
        var above = Place.Of(scene.Pile).Raised(3);
        await Task.WhenAll(board.AllCards.Select(card => cards[card.Id].Transform).Select(card => Task.WhenAll(
            Move(card, above.Position, 0.5f, Ease.InQuart, token), Turn(card, above.Rotation, 0.5f, Ease.InQuart, token))).ToArray());
        await lifting;
        // Nobody waits for it to come down, so the shuffle can begin meanwhile.
        MoveUnusedMarker(0, token).Detach();
    }

    /// <summary>Three cards lie beside the pile; nobody will see them.</summary>
    private async Task SetAside(Card[] aside, CancellationToken token)
    {
        await Wait(0.2f, token);
        await MoveUnusedMarker(0.4f, token);
        var moving = new List<Task>();
        foreach (var (i, card) in aside.Index())
        {
            Play(Se.ZentroIntroDistribute);
            moving.Add(Lay(cards[card.Id].Transform, i));
            ShowPileCount(pileCount - 1);
            await Wait(0.1f, token);
        }
        await Task.WhenAll(moving);
        // Comes to rest on top of the cards: three make 3 * 0.0028 = 0.0084.
        await MoveUnusedMarker(aside.Length * CardHeight, token);

        Task Lay(Transform card, int number)
        {
            var place = Place.Of(scene.UnusedCards);
            // Each card lies a little further along and one thickness higher; number 2 is shifted
            // by 0.1 and raised by 0.0056.
            place = (place with { Position = place.Position + new Vector3(0.05f, CardHeight, 0) * number }).Askew(number, 2);
            return Task.WhenAll(
                Hop(), Glide(card, place.Position, 0.4f, Ease.InOutQuart, token), Turn(card, place.Rotation, 0.4f, Ease.InOutQuart, token));

            // Takes 0.2 + 0.1 + 0.1 = 0.4 seconds, as long as the glide and the turn beside it.
            async Task Hop()
            {
                await Rise(card, card.Position.Y + 0.2f, 0.2f, Ease.InOutQuart, token);
                await Wait(0.1f, token);
                await Rise(card, place.Position.Y, 0.1f, Ease.OutQuart, token);
            }
        }
    }

    /// <summary>Card by card, to one player after the other.</summary>
    private async Task Deal((Player Player, Card Card)[] dealt, CancellationToken token)
    {
        var flying = new List<Task>();
        foreach (var (player, card) in dealt)
        {
            // Laid out for the whole hand, so cards dealt earlier needn't move when later ones
            // come.
            var place = PositionsOf(player.Id).CalcHandPosition(player.Hands).Single(entry => entry.Card == card.Id).Place;
            SoundHolder.PlayDelay(0.25f, Se.ZentroIntroDistribute, SkipToken);
            flying.Add(TakeToHandAnimation(card.Id, place, bend: true, token));
            ShowPileCount(pileCount - 1);
            // Counts from start to start; several cards are in the air at once.
            await Wait(0.3f, token);
        }
        await Task.WhenAll(flying);
    }

    /// <param name="height">Above the leather.</param>
    private Task MoveUnusedMarker(float height, CancellationToken token) => Task.WhenAll(
        Rise(unusedMarker, scene.UnusedCards.Position.Y + MarkerHeight + height, 0.3f, Ease.OutQuart, token),
        Turn(unusedMarker, Rotation.About(Vector3.UnitY, 3 * MathF.Sin(height * 900)), 0.3f, Ease.OutQuart, token));

    private void ShowPileCount(int count)
    {
        pileCount = count;
        table.PileNum.Text = $"{count:00}";
    }
}
