namespace Game.Tessaly;

/// <content>The robot's step, who comes next, and how it all ends.</content>
public sealed partial class Board
{
    private readonly HashSet<(PlayerId Player, GameAchievement Achievement)> achievements = [];

    public bool CanMoveRobot(PlayerId id, int step) => IsTurn(id, Phase.MoveRobot) && Robot.GetAvailableMoveSteps().Any(way => way.Step == step);

    /// <param name="step">Spaces, also those where it can't stop; 0 to let it stay.</param>
    public void MoveRobot(PlayerId id, int step)
    {
        Require(CanMoveRobot(id, step));
        Robot.Position.RemovePiece(Robot.Piece);
        Robot.Position = Robot.Position.Away(step)!;
        Robot.Position.AddPiece(Robot.Piece);
        Phase = Phase.ConsumeOxygen;
    }

    /// <summary>Ends the actions of a turn. Who stands on a working generator and has room can draw oxygen.</summary>
    public void CommitAction(PlayerId id)
    {
        Require(IsTurn(id, Phase.TakeAction));
        TurnPlayer.Commit();
        Phase = Phase.ReplenishOxygen;
        if (!CanReplenishOxygen(id, draw: true))
            PassTurn();
    }

    public IReadOnlyList<GameAchievement> GetAchievements(PlayerId id) =>
        [.. Constant.Achievements.All.Where(achievement => achievements.Contains((id, achievement)))];

    private void BeginTurn(Player player)
    {
        TurnPlayer = player;
        TurnCount++;
        player.Statistics = player.Statistics with { PlayTurn = player.Statistics.PlayTurn + 1 };
    }

    /// <summary>To the next one who isn't home. Somebody without oxygen is the end of everybody.</summary>
    private void PassTurn()
    {
        if (Following(TurnPlayer).FirstOrDefault(player => !player.IsReturned) is not { } next)
        {
            End(Phase.EndGameBecauseEveryoneReturned);
            return;
        }
        BeginTurn(next);
        if (next.OxygenCards.Count == 0)
            End(Phase.EndGameBecauseOxygenIsShort);
        else
            Phase = FirstPhaseOf(next);
    }

    private void End(Phase ending)
    {
        Phase = ending;
        var home = playerOrder.Where(player => player.IsReturned).ToArray();
        var last = Constant.SupplyChips[^1].Area;
        if (CompletedMission && missionCorrection >= 0)
            Award(GameAchievement.Tessaly1, playerOrder);
        if (home.FirstOrDefault(player => player.IsRidingRover) is { } driver)
            Award(GameAchievement.Tessaly2, [driver]);
        if (home.Sum(player => player.SupplyChips.Count(chip => chip.Area == last)) == Constant.SupplyChips.Count(chip => chip.Area == last))
            Award(GameAchievement.Tessaly3, playerOrder);

        void Award(GameAchievement achievement, IEnumerable<Player> earners) =>
            achievements.UnionWith(earners.Select(player => (player.Id, achievement)));
    }
}
