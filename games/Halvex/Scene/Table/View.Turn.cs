/*
 * Shows a turn from its announcement to its end. Follow draws one state of trying out a move; it
 * is called for steps tried on this device and by TurnAction for the steps still left to the final
 * move. If cards are shown, TurnAction hands over to ShowCards, which moves the beaten and the new
 * set, and a last Arrange settles the rest. The methods share shown, which ShowCards reads as the
 * table before the move.
 */
using Done = Game.Halvex.Move;

namespace GameScene.Halvex;

/// <content>A turn: everybody sees what its player tries out, and then the move.</content>
public sealed partial class View
{
    /// <summary>By how many cards are shown.</summary>
    private static readonly Se[] Landed =
    [
        Se.HalvexShowCardsPlay1C, Se.HalvexShowCardsPlay2C, Se.HalvexShowCardsPlay3C, Se.HalvexShowCardsPlay4C, Se.HalvexShowCardsPlay5C,
        Se.HalvexShowCardsPlay6C,
    ];

    private async Task TurnStart(TurnStart start, CancellationToken token)
    {
        var isOwn = match.IsHere(start.Player);
        if (!isOwn)
            Play(Se.HalvexVsPlayOptionsDisplay);
        window.Line.Show(match.Seats[start.Player]);
        window.TurnStart(start.Player);
        window.ShowOptions(start.Player, start.Board);
        windows.Time.Start(match.TimeLimit, isOwn, SkipToken);
        // The time is started first and stands still just for the announcement; the pause ends
        // before the warning and the wait below.
        using (windows.Time.Pause(token))
            await windows.Common.TurnStart(match.Seats[start.Player], windows.Time, token, SkipToken);
        if (start.Board.IsLastChance)
            window.Warn(start.Player, start.Board).Detach();

        // Computers choose at once, and nobody would see between what, or read what is at stake.
        if (!isOwn)
            await Wait(start.Board.IsLastChance ? 1.8f : 0.6f, token);
    }

    private async Task TurnAction(TurnAction action, CancellationToken token)
    {
        windows.Time.Hide();
        // Played one after the other, movement first and then a rest: a SelectAction takes 0.25
        // seconds and 0.35 more.
        foreach (var (step, state) in match.Turn!.StepsLeftTo(action.Move))
        {
            await Follow(state, step);
            await Wait(step is SelectAction ? 0.35f : 0.2f, token);
        }
        // Taking alone puts no new set on the pedestal, so the marks of the others stay.
        if (action.Move is not Done.Halvex)
        {
            // From now on it counts who has beaten this set, or only taken from it.
            foreach (var player in match.OrderedPlayers.Where(player => player != action.Player))
                window.Mark(player, null);
            if (action.Move is Done.HalvexAndShow)
                await UseChip(action.Player, token);
            await ShowCards(action, token);
        }
        window.Mark(action.Player, action.Move switch
        {
            Done.Halvex => HalvexText.DidHalvex,
            Done.Show => HalvexText.DidShow,
            _ => HalvexText.DidHalvexAndShow,
        });
        // ShowCards moves just the two sets; here the remaining cards, such as those left in the
        // hand, go to their new places.
        await Arrange(Tableau.Of(action.Board), 0.3f);
    }

    /// <summary>The chip that allows taking and showing in one turn has another side.</summary>
    private async Task UseChip(PlayerId player, CancellationToken token)
    {
        Play(Se.HalvexChipsRot);
        // Needs a table already shown. Changing shown here lets ShowCards, which comes next, start
        // from a hand without the chip.
        shown = shown!.With(player, hand => hand with { CanUseHalvexAndShow = false });
        window.Show(shown);
        window.UseChip(player);
        chips.Arrange(shown, match.OrderedPlayers).Detach();
        await Wait(0.4f, token);
    }

    private void TurnEnd(TurnEnd end)
    {
        // Ends the suspense also when no cards were laid down. After ShowCards it has nothing left
        // to stop, and a second call does no harm.
        turnSounds.Dispose();
        window.TurnEnd();
        windows.Common.TurnFinish();
    }

    /// <summary>One step on the way to a move, or back.</summary>
    private Task Follow(TurnState turn, ITurnAction? step)
    {
        if (turn.Select is { } select)
            window.Mark(turn.Player, select.ToText());
        else
            window.ShowOptions(turn.Player, match.Board);
        // What is at stake shows while nothing is selected yet, and comes back when a selection is
        // taken back.
        window.ShowWarning(turn.Select == null && match.Board.IsLastChance);
        turnSounds.Follow(turn, step, match.IsHere(turn.Player), SkipToken);
        // Other steps, and null, get the 0.35 seconds at the end.
        var seconds = step switch
        {
            SelectAction => 0.25f,
            HalvexDrawCardAction => 0.5f,
            HalvexThinkingInsertAction => 0.2f,
            IThinkingAction => 0.15f,
            _ => 0.35f,
        };
        return Arrange(turn.Look(), seconds);
    }

    /// <summary>The beaten cards make way, the marked ones land on the pedestal, and each beaten one becomes a point when it arrives.</summary>
    private async Task ShowCards(TurnAction action, CancellationToken token)
    {
        // Read before shown is replaced below: the old tableau still has the beaten set and the
        // number of cards won so far.
        var (before, after) = (shown!, Tableau.Of(action.Board));
        var (set, won, taken) = (after.ActiveSet, before.ActiveSet, before.HandOf(action.Player).Won.Count);

        // If the window changes meanwhile, nothing goes back.
        shown = With(0);
        window.HideOwner();
        if (won.Count > 0)
            Play(Se.HalvexCommonCardRotation);
        var aside = won.Select((card, i) => Go(cards[card.Id].Transform, Beaten(i), 0.45f, Ease.InOutQuart));
        // Beaten cards need 0.45 seconds to move aside, so new ones wait 0.65; on an empty
        // pedestal they start at once.
        var landing = set.Select((card, i) => Land(
            cards[card.Id].Transform, layout.InSet(after, i, card.Orientation), won.Count > 0 ? 0.65f : 0, token));
        // Both queries are lazy: listing them here is what starts the movements, all together.
        await Task.WhenAll([.. aside, .. landing]);
        turnSounds.Dispose();
        Play(Se.HalvexShowCardsChosen);
        await Wait(0.15f, token);
        // Three cards take the third sound, and more than six the last one. The set needs at least
        // one card.
        Play(Landed[Math.Min(set.Count, Landed.Length) - 1]);
        window.Show(shown);
        if (won.Count == 0)
            return;
        await Wait(0.6f, token);
        Play(Se.HalvexGetFieldCardsSp);
        await Task.WhenAll(won.Select((card, i) => Take(card.Id, i)).ToArray());

        async Task Take(CardId card, int i)
        {
            // Won cards line up behind those the player had: with 5 before, the third goes to
            // place 7 and leaves after 0.6 seconds.
            await Go(cards[card].Transform, layout.Won(action.Player, taken + i), 0.6f, Ease.InOutQuart, after: 0.3f * i);
            Play(Se.HalvexPointGainInGame);
            // Each arrival adds one point; the equal flights start 0.3 seconds apart, so they come
            // in order.
            window.Show(shown = With(i + 1));
        }

        // The state after the move with part of its points; it relies on newly won cards standing
        // behind the older ones in Won.
        Tableau With(int points) => after.With(action.Player, hand => hand with { Won = [.. hand.Won.Take(taken + points)] });
    }

    /// <summary>
    /// Each card lies 0.01 above the one before, so the stack keeps its order.
    /// </summary>
    private static Pose Beaten(int index) => new(
        TableScene.At(1.9f, 0.08f + 0.01f * index, -0.6f), Rotation.Look(TableScene.At(0.3f, 0, 1)), 1.2f);

    private async Task Land(Transform card, Pose pose, float after, CancellationToken token)
    {
        // Done before the wait, so a bobbing end of the set rests until it is its turn to fly.
        Tween.Renew(card);
        await Wait(after, token);
        // Turning ends after 0.45 seconds and scaling after 0.5, both before the arc of 0.55 comes
        // down.
        await Task.WhenAll(
            card.ArcTo(pose.Position, lift: 0.3f, 0.55f, token, SkipToken, falling: 0.4f),
            Turn(card, pose.Rotation, 0.45f, Ease.InOutQuart, token),
            card.ScaleTo(pose.Scale, 0.5f, Ease.InOutQuart, token, SkipToken));
    }
}
