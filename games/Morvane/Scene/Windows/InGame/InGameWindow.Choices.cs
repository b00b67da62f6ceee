/*
 * Works out from the board and the player what a diver can choose and which question goes with it.
 * Each choice pairs its text with a result, so whoever asks gets the result back without reading
 * the text. The order of the search choices matters beyond their display, because SearchQuestion
 * goes by the last of them.
 */
namespace GameScene.Morvane.Window;

/// <content>What a diver can do, in the order in which it is offered. The others see the same over the explorer.</content>
public sealed partial class InGameWindow
{
    public enum PutMyExplorerResult
    {
        Put,
    }

    public enum ChangeDirectionResult
    {
        Forward,
        Back,
    }

    public enum RollDiceResult
    {
        Back,
        RollDice,
    }

    public enum SearchResult
    {
        Noop,
        Pickup,
        Drop,
    }

    public (MorvaneText Text, ChangeDirectionResult Result)[] OnChangeDirectionChoice(IReadOnlyBoard board, IReadOnlyPlayer player)
    {
        List<(MorvaneText, ChangeDirectionResult)> choices = [];
        if (player.LookForward && board.CanChangeDirection(player.Id, false))
            choices.Add((player.Position < 0 ? MorvaneText.ButtonForwardFirst : MorvaneText.ButtonForward, ChangeDirectionResult.Forward));
        // A player who has turned round gets this without asking the board, and gets nothing else,
        // so the list isn't empty on the way home.
        if (!player.LookForward || board.CanChangeDirection(player.Id, true))
            choices.Add((MorvaneText.ButtonBack, ChangeDirectionResult.Back));
        return [.. choices];
    }

    public (MorvaneText Text, SearchResult Result)[] OnSearchChoice(IReadOnlyBoard board, IReadOnlyPlayer player)
    {
        // An empty list must not reach SearchQuestion, which reads the last entry.
        if (player.Returned)
            return [];
        List<(MorvaneText, SearchResult)> choices = [(MorvaneText.ButtonNoop, SearchResult.Noop)];
        if (board.CanSearch(player.Id, new SearchOperation.TakeChip()))
            choices.Add((MorvaneText.ButtonPickup, SearchResult.Pickup));
        // The count comes first because an empty list has no stack 0; that first stack is the one
        // the board is asked about.
        if (player.TakenChips.Count > 0 && board.CanSearch(player.Id, new SearchOperation.DropChip(player.TakenChips[0])))
            choices.Add((MorvaneText.ButtonDrop, SearchResult.Drop));
        return [.. choices];
    }

    private static (MorvaneText Text, int Treasures) WayQuestion(IReadOnlyPlayer player)
    {
        // Counts stacks and not chips: one stack of three chips is one treasure.
        var carried = player.TakenChips.Count;
        // The first arm that fits wins, so the way home comes before everything else. Looking
        // forward at position 4 with two stacks gives AskWay and 2.
        var question = player switch
        {
            { LookForward: false } => MorvaneText.AskOnWayHome,
            { Position: < 0 } => MorvaneText.AskFirst,
            _ when carried == 0 => MorvaneText.AskEmptyHanded,
            _ => carried == 1 ? MorvaneText.AskWayWithOne : MorvaneText.AskWay,
        };
        return (question, carried);
    }

    /// <summary>
    /// With Noop and Pickup it asks about the treasure, and with Noop alone it says that nothing is
    /// here.
    /// </summary>
    private static MorvaneText SearchQuestion((MorvaneText Text, SearchResult Result)[] choices) => choices[^1].Result switch
    {
        SearchResult.Pickup => MorvaneText.AskTreasure,
        SearchResult.Drop => MorvaneText.AskDrop,
        _ => MorvaneText.AskNothingHere,
    };
}
