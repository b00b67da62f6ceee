/*
 * Leads a game from setup through its rounds to the closed result. Each round repeats turns until
 * the board waits for the point calculation, then settles the points and prepares the next round
 * if there is one. The board is the match's own, so what is changed here shows at once to all who
 * read it there. The two records collect returns and places, and the match reads them when it
 * counts the result.
 */
using VelkCore.Random;

namespace GameScene.Morvane;

/// <summary>One game from the first round to the closed result.</summary>
public sealed partial class InGameFlow(Match match) : InGameFlow<IGameInputEvent, IGameViewEvent>(match)
{
    private readonly Board board = match.Board;
    private readonly Dictionary<PlayerId, (int Returned, int Drowned)> recordAlive = [];
    private readonly Dictionary<PlayerId, int> recordRank = [];

    /// <summary>How many rounds each diver got back from, and how many not.</summary>
    public IReadOnlyDictionary<PlayerId, (int Returned, int Drowned)> RecordAlive => recordAlive;

    /// <summary>The final places; equal divers share one.</summary>
    public IReadOnlyDictionary<PlayerId, int> RecordRank => recordRank;

    protected override Task Begin()
    {
        board.SetupRound();
        return Publish(new Setup(board));
    }

    protected override async Task Play()
    {
        await Publish(new GameStart(board));
        // The first round was already set up in Begin, so the loop sets up only those that follow.
        // The flag is true in the first pass alone, when the explorers are placed.
        for (var first = true; !board.GameFinished; first = false)
        {
            await Publish(new RoundStart(board, first));
            if (first)
                await FlowPutMyExplorer();
            while (!board.WaitPointCalculation)
                await FlowTurn();
            await FlowPointCalculation();
            // Asked again because the point calculation may have ended the game; the last round
            // then stays on the board for the ranking.
            if (!board.GameFinished)
                board.SetupRound();
        }
        await FlowGameResult();
    }

    /// <summary>Dice are shaken while a diver thinks about the way, and before they are thrown.</summary>
    protected override bool Fits(IGameViewEvent passing) => board.Phase is Phase.ChangeDirection or Phase.RollDiceAndMove;

    private async Task FlowPutMyExplorer()
    {
        await Everyone(
            InGameUsers,
            async ready =>
            {
                await Publish(new PutMyExplorer(board, ready));
                AnswerForGhost((float)LinqExtensions.DefaultRandom.Next(), ghost => new InputPutMyExplorer(ghost));
            },
            user => new InputPutMyExplorer(user), users => new InputPutMyExplorerAll(users));
        await Publish(new PutMyExplorerAll(board));
    }

    private async Task FlowGameResult()
    {
        // The place is the number of the group, counted from 1: if two divers share the first
        // group, the next group is second, not third.
        foreach (var (rank, players) in board.Ranking.Index())
        {
            foreach (var player in players)
                recordRank[player.Id] = rank + 1;
        }
        // The places must be filled in before this, because Count looks up each seat in them and
        // would throw for a missing one.
        match.Decide<MorvanePlayRecord>(match.Count, board.GetAchievements);
        await CloseByEveryone(
            async (closed, needClose) =>
            {
                await Publish(new ShowGameResult(board, closed, needClose));
                CloseForGhost(ghost => new InputResultClose(ghost));
            },
            user => new InputResultClose(user), users => new InputResultCloseAll(users));
        await Publish(new HideGameResult());
    }
}
