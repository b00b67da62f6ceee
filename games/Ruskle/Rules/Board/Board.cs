using VelkCore.Random;

namespace Game.Ruskle;

public enum Phase
{
    ChooseCategory,
    Drawing,
    Voting,
    AnswerTitle,
    Result,
}

/// <summary>
/// The rules and the state of one game. Every member builds its own board from the same seed and applies the same moves in the same
/// order. A move that isn't allowed throws and changes nothing.
/// </summary>
public sealed partial class Board
{
    private const string IgnorePlayerMin = "Global:IgnorePlayerMin";

    private readonly IRandom random;
    private readonly ITitleMaster master;
    private readonly SortedDictionary<PlayerId, Player> players = [];

    /// <summary>In the order in which they arrived; no value for somebody who leaves it to the others.</summary>
    private readonly OrderedDictionary<PlayerId, CategoryId?> categoryVotes = [];
    private readonly OrderedDictionary<PlayerId, PlayerId?> artistVotes = [];

    /// <param name="players">The number of seats.</param>
    /// <param name="random">The same on all members.</param>
    /// <param name="additionalParameters">Of the game's setup.</param>
    public Board(int players, IRandom random, ITitleMaster master, IReadOnlyDictionary<string, string> additionalParameters)
    {
        var isAnyNumberAllowed = additionalParameters.TryGetValue(IgnorePlayerMin, out var flag) && bool.Parse(flag);
        if (players < Constant.MinPlayers && !isAnyNumberAllowed)
            throw new ArgumentException("players < Constant.MinPlayers");
        if (players > Constant.MaxPlayers)
            throw new ArgumentException("players > Constant.MaxPlayers");
        ArgumentNullException.ThrowIfNull(random);
        ArgumentNullException.ThrowIfNull(master);
        (this.random, this.master) = (random, master);
        for (var seat = 0; seat < players; seat++)
            this.players.Add(new(seat), new Player(new(seat)));
        PlayerOrder = this.players.Values.Shuffle(random);
        TurnPlayer = PlayerOrder[0];
        CategoryOptions = random.SampleWithoutReplacement(master.Categories, Constant.CategoryOptions).Shuffle(random);
    }

    /// <summary>By seat.</summary>
    public IReadOnlyDictionary<PlayerId, Player> Players => players;

    /// <summary>In the order in which they draw.</summary>
    public IReadOnlyList<Player> PlayerOrder { get; }

    /// <summary>Who draws, and at the end who names the word.</summary>
    public Player TurnPlayer { get; private set; }

    public Phase Phase { get; private set; }

    public IReadOnlyList<CategoryId> CategoryOptions { get; }

    public IReadOnlyDictionary<PlayerId, CategoryId?> CategoryVotes => categoryVotes;

    public CategoryId Category { get; private set; }

    /// <summary>The secret word.</summary>
    public TitleId Title { get; private set; }

    /// <summary>What the impostor chooses from; nothing until there is a category.</summary>
    public IReadOnlyList<TitleId> TitleOptions { get; private set; } = [];

    /// <summary>Whom each player suspects; no value for somebody who suspects nobody.</summary>
    public IReadOnlyDictionary<PlayerId, PlayerId?> ArtistVotes => artistVotes;

    /// <summary>The vote singled out the impostor.</summary>
    public bool RuskleDetected { get; private set; }

    /// <summary>Unknown while an impostor who was caught can still name the word.</summary>
    public bool? WonRuskle { get; private set; }

    public Player Ruskle => PlayerOrder.Single(player => player.Role == Role.Ruskle);

    public bool HasWon(Player player) => player.Role == Role.Ruskle == (WonRuskle == true);

    /// <summary>Chooses the impostor. Who draws first is one only half as often, and so is whoever was one lately.</summary>
    /// <param name="recentRuskles">A seat counts as often as it is listed.</param>
    public void AssignRole(IReadOnlyList<PlayerId>? recentRuskles)
    {
        var weights = PlayerOrder.Select((player, place) =>
            (place == 0 ? 0.5 : 1) * Math.Pow(0.5, recentRuskles?.Count(recent => recent == player.Id) ?? 0)).ToArray();
        var chosen = random.LotIndex(weights);
        foreach (var (place, player) in PlayerOrder.Index())
            player.Role = place == chosen ? Role.Ruskle : Role.Artist;
    }

    /// <summary>A player's stroke; an empty one where nobody could have drawn it.</summary>
    public void Draw(PlayerId playerId, LineStroke? lineStroke)
    {
        Require(TurnPlayer.Id == playerId);
        Require(Phase == Phase.Drawing);
        TurnPlayer.AddStroke(lineStroke.OrEmpty());
        TurnPlayer = PlayerOrder[players.Values.Sum(player => player.Strokes.Count) % PlayerOrder.Count];
        if (TurnPlayer.Strokes.Count >= Constant.StrokesPerPlayer)
            Phase = Phase.Voting;
    }

    /// <summary>The impostor names the word, or has no idea.</summary>
    public void AnswerTitle(PlayerId playerId, TitleId? titleId)
    {
        Require(TurnPlayer.Id == playerId);
        Require(Phase == Phase.AnswerTitle);
        Require(titleId == null || TitleOptions.Contains(titleId.Value));
        Phase = Phase.Result;
        WonRuskle ??= titleId == Title;
    }

    public IReadOnlyList<GameAchievement> GetAchievements(PlayerId playerId)
    {
        PlayerId[] accusers = [.. artistVotes.Where(vote => vote.Value == Ruskle.Id).Select(vote => vote.Key)];
        return [
            .. accusers is [var only] && only == playerId ? [GameAchievement.Ruskle2] : Array.Empty<GameAchievement>(),
            .. accusers.Length == 0 && playerId == Ruskle.Id ? [GameAchievement.Ruskle3] : Array.Empty<GameAchievement>()];
    }
}
