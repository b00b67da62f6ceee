using VelkCore.Random;
using static GameScene.ForbiddenMoveException;

namespace Game.Tumbrix;

public enum Phase
{
    RemoveHuman,
    SimulateRemovingHuman,
    PutObjects,
    SimulatePuttingObjects,
    GameResult,
}

public enum GameEndReason
{
    AllChestsPlaced,
    PenaltyChestLimit,
    SinglePlayerGameAnyObjectDropped,
}

/// <summary>
/// The rules and the state of one game. It knows nothing of physics: what has fallen is told to it. Every member applies the same moves in the
/// same order. A move that isn't allowed throws and changes nothing.
/// </summary>
public sealed partial class Board
{
    private readonly SortedDictionary<PlayerId, Player> players = [];
    private readonly SortedDictionary<HumanId, Human> humans = [];
    private readonly SortedDictionary<LumberId, Lumber> placedLumbers = [];
    private readonly SortedDictionary<ChestId, Chest> chests = [];

    /// <param name="players">The number of seats.</param>
    /// <param name="random">The same on all members; it draws who begins.</param>
    /// <param name="penaltyChestLimit">With so many chests of others one has lost.</param>
    public Board(int players, IRandom random, int penaltyChestLimit)
    {
        if (players < Constant.MinPlayers)
            throw new ArgumentException("players < Constant.MinPlayers");
        if (players > Constant.MaxPlayers)
            throw new ArgumentException("players > Constant.MaxPlayers");
        ArgumentNullException.ThrowIfNull(random);
        PenaltyChestLimit = penaltyChestLimit;
        for (var seat = 0; seat < players; seat++)
            this.players.Add(new(seat), new Player(new(seat), Constant.ChestsPerPlayer(players), penaltyChestLimit));
        foreach (var chest in this.players.Values.SelectMany(player => player.OwnedChests))
            chests.Add(chest.Id, chest);
        for (var human = 0; human < Constant.Humans; human++)
            humans.Add(new(human), new Human(new(human)) { Placed = !IsSolo });
        PlayerOrder = this.players.Values.Shuffle(random);
    }

    public Phase Phase { get; private set; }

    public int PenaltyChestLimit { get; }

    /// <summary>By seat.</summary>
    public IReadOnlyDictionary<PlayerId, Player> Players => players;

    /// <summary>Of the turns.</summary>
    public IReadOnlyList<Player> PlayerOrder { get; }

    public int TurnPlayerIndex { get; private set; }

    public Player TurnPlayer => PlayerOrder[TurnPlayerIndex];

    public IReadOnlyDictionary<HumanId, Human> Humans => humans;

    /// <summary>The plank that is placed next.</summary>
    public Lumber NextLumber { get; private set; } = new(new(0));

    /// <summary>On the pile.</summary>
    public IReadOnlyDictionary<LumberId, Lumber> PlacedLumbers => placedLumbers;

    public IReadOnlyDictionary<ChestId, Chest> Chests => chests;

    public int PlacedChestsCount => chests.Values.Count(chest => chest.Placed);

    /// <summary>Who was lifted in this turn, or in the last.</summary>
    public Human? HumanLastRemoved { get; private set; }

    public GameEndReason? GameEndReason { get; private set; }

    public bool IsGameEnd => GameEndReason != null;

    /// <summary>Somebody plays alone, for the most chests until anything falls.</summary>
    public bool IsSolo => players.Count == 1;

    public int SoloPlayScore { get; private set; }

    /// <summary>The chest that the player places next.</summary>
    public Chest NextChestOf(PlayerId player) => players[player].OwnedChests.First(chest => chest.IsInHand);

    /// <summary>
    /// Whom the turn player may lift: those in the water first. Who plays alone has to lift everybody equally often.
    /// </summary>
    public IReadOnlyList<HumanId> LiftableHumans
    {
        get
        {
            var inWater = humans.Values.Where(human => !human.Placed).ToArray();
            var least = TurnPlayer.UseCount.Values.Min();
            return [.. (inWater.Length > 0 ? inWater : humans.Values.AsEnumerable()).Select(human => human.Id)
                .Where(human => !IsSolo || TurnPlayer.UseCount[human] == least)];
        }
    }

    public void RemoveHuman(PlayerId playerId, HumanId humanId)
    {
        RequireTurn(playerId, Phase.RemoveHuman);
        Require(humans.ContainsKey(humanId));
        Require(LiftableHumans.Contains(humanId));
        var human = humans[humanId];
        Phase = human.Placed ? Phase.SimulateRemovingHuman : Phase.PutObjects;
        (human.Placed, HumanLastRemoved) = (false, human);
        TurnPlayer.Use(humanId);
    }

    public void SimulateRemovingHuman(PlayerId playerId, ISimulationResult simulationResult)
    {
        RequireTurn(playerId, Phase.SimulateRemovingHuman);
        Book(simulationResult);
        if (simulationResult.HasDroppedAnyObject)
            NextTurn();
        else
            Phase = IsGameEnd ? Phase.GameResult : Phase.PutObjects;
    }

    /// <summary>The next plank, the person just lifted, and a chest of one's own.</summary>
    public void PutObjects(PlayerId playerId, LumberId lumberId, HumanId humanId, ChestId chestId)
    {
        RequireTurn(playerId, Phase.PutObjects);
        Require(lumberId == NextLumber.Id);
        Require(humanId == HumanLastRemoved?.Id);
        Require(chests.TryGetValue(chestId, out var chest) && chest.Owner == TurnPlayer);
        Require(chest.IsInHand);
        humans[humanId].Placed = chest.Placed = true;
        placedLumbers.Add(lumberId, NextLumber);
        NextLumber = new(new(lumberId.Value + 1));
        Phase = Phase.SimulatePuttingObjects;
    }

    public void SimulatePuttingObjects(PlayerId playerId, ISimulationResult simulationResult)
    {
        RequireTurn(playerId, Phase.SimulatePuttingObjects);
        Book(simulationResult);
        if (IsSolo && !simulationResult.HasDroppedAnyObject)
            ScoreSolo();
        NextTurn();
    }

    private void RequireTurn(PlayerId player, Phase phase)
    {
        Require(Phase == phase);
        Require(player == TurnPlayer.Id);
    }

    /// <summary>What the turn player's move made fall.</summary>
    private void Book(ISimulationResult result)
    {
        foreach (var human in result.DroppedHumans)
            humans[human].Placed = false;
        foreach (var lumber in result.DroppedLumbers)
            placedLumbers.Remove(lumber);
        foreach (var chest in result.DroppedChests.Select(id => chests[id]).Where(chest => chest.Placed))
        {
            chest.Placed = false;
            if (chest.Owner == TurnPlayer)
                continue;
            chest.DroppedPlayer = TurnPlayer;
            TurnPlayer.OtherPlayersChestDropped(chest);
        }
        if (result.HasDroppedAnyObject && result.DroppedChests.Count == 0)
            Award(TurnPlayer, GameAchievement.Tumbrix3);
        GameEndReason ??= FindEnd(result);
    }

    private GameEndReason? FindEnd(ISimulationResult result) =>
        IsSolo && result.HasDroppedAnyObject ? Tumbrix.GameEndReason.SinglePlayerGameAnyObjectDropped
        : TurnPlayer.PenaltyChests.Count >= PenaltyChestLimit ? Tumbrix.GameEndReason.PenaltyChestLimit
        : PlayerOrder.All(player => !player.HasAnyChests) ? Tumbrix.GameEndReason.AllChestsPlaced
        : null;

    /// <summary>Who has no chest in hand is passed over.</summary>
    private void NextTurn()
    {
        Phase = IsGameEnd ? Phase.GameResult : Phase.RemoveHuman;
        if (IsGameEnd)
            return;
        var next = TurnPlayerIndex;
        do
            next = (next + 1) % PlayerOrder.Count;
        while (!PlayerOrder[next].HasAnyChests);
        TurnPlayerIndex = next;
    }
}
