using VelkCore.Random;

namespace Game.Pindle;

public enum Phase
{
    SetUp,
    MakeFace,
    Guess,
    GainPoints,
    Result,
}

public enum ScreenMode
{
    /// <summary>Everybody guesses once, when the face is done.</summary>
    Share,

    /// <summary>Everybody may guess while the face grows, and the fastest right guess gets a point more.</summary>
    Exclusive,
}

/// <summary>
/// The rules and the state of one game. Every member builds its own board from the same seed and applies the same moves in the same
/// order. A move that isn't allowed throws and changes nothing.
/// </summary>
public sealed class Board
{
    private readonly IRandom random;
    private readonly SortedDictionary<PlayerId, Player> players = [];
    private readonly List<CardId> correctCards = [];
    private readonly List<(Player Player, CardId? Card)> votes = [];
    private readonly HashSet<(PlayerId Player, GameAchievement Achievement)> achievementEvents = [];
    private CardId[] options = [];

    /// <param name="players">The number of seats.</param>
    /// <param name="random">The same on all members.</param>
    public Board(int players, IRandom random, ScreenMode screenMode, IReadOnlyDictionary<string, string>? additionalParameters = null)
    {
        var ignoreMinimum = additionalParameters?.GetValueOrDefault("Global:IgnorePlayerMin");
        if (players < (bool.TryParse(ignoreMinimum, out var isIgnored) && isIgnored ? 1 : Constant.MinPlayers))
            throw new ArgumentException("players < Constant.MinPlayers");
        if (players > Constant.MaxPlayers)
            throw new ArgumentException("players < Constant.MaxPlayers");
        ArgumentNullException.ThrowIfNull(random);
        (this.random, ScreenMode) = (random, screenMode);
        for (var seat = 0; seat < players; seat++)
            this.players.Add(new(seat), new Player(new(seat)));
        PlayerOrder = this.players.Values.Shuffle(random);
        FaceMaker = TurnPlayer = StartPlayer;
    }

    public ScreenMode ScreenMode { get; }

    /// <summary>By seat.</summary>
    public IReadOnlyDictionary<PlayerId, Player> Players => players;

    /// <summary>In which they make their faces, and guess at one device.</summary>
    public IReadOnlyList<Player> PlayerOrder { get; }

    public Player StartPlayer => PlayerOrder[0];

    public Player FaceMaker { get; private set; }

    /// <summary>The face maker, then whoever guesses next, and the face maker again when all have guessed.</summary>
    public Player TurnPlayer { get; private set; }

    public Phase Phase { get; private set; }

    /// <summary>What the face of this round means.</summary>
    public CardId CorrectCard => correctCards[^1];

    /// <summary>The cards to guess from.</summary>
    public IReadOnlyList<CardId> Options => options;

    /// <summary>The right card of each round, this one's last.</summary>
    public IReadOnlyList<CardId> CorrectCardHistory => correctCards;

    /// <summary>From 1; 0 before the first.</summary>
    public int Round => correctCards.Count;

    public GameRounds GameRoundSetting => Constant.Rounds;

    public int TotalRound => GameRoundSetting == GameRounds.AllPlayers ? players.Count : 1;

    /// <summary>The guesses of this round, in the order that counts.</summary>
    public IReadOnlyList<(Player Player, CardId? Card)> Votes => votes;

    public IReadOnlyList<Player> CorrectAnswered => [.. votes.Where(vote => vote.Card == CorrectCard).Select(vote => vote.Player)];

    public IReadOnlyList<Player> WrongAnswered =>
        [.. votes.Where(vote => vote.Card != null && vote.Card != CorrectCard).Select(vote => vote.Player)];

    /// <summary>Begins a round: the next player makes a face.</summary>
    public void SetUp()
    {
        Require(Phase == Phase.SetUp);
        votes.Clear();
        FaceMaker = TurnPlayer = PlayerOrder[Round % PlayerOrder.Count];
        foreach (var player in players.Values)
            player.Role = player == FaceMaker ? Role.FaceMaker : Role.Guesser;
        var correct = CardDraw.DrawCorrect(correctCards, random);
        options = CardDraw.DrawOptions(correct, correctCards, random);
        correctCards.Add(correct);
        Phase = Phase.MakeFace;
    }

    /// <summary>The face is done.</summary>
    public void MakeFace(PlayerId player)
    {
        Require(Phase == Phase.MakeFace);
        Require(player == TurnPlayer.Id);
        (TurnPlayer, Phase) = (Next(FaceMaker), Phase.Guess);
    }

    /// <summary>A guess. Where all guess while the face grows, a later one takes the place of an earlier one.</summary>
    /// <param name="card">None when somebody doesn't guess at all.</param>
    public void Guess(PlayerId player, CardId? card)
    {
        Require(Phase == Phase.Guess || (ScreenMode == ScreenMode.Exclusive && Phase == Phase.MakeFace));
        Require(players.TryGetValue(player, out var guesser));
        Require(card == null || options.Contains(card.Value));
        Require(guesser != FaceMaker);
        Require(ScreenMode == ScreenMode.Exclusive || !HasVoted(guesser));
        votes.RemoveAll(vote => vote.Player == guesser);
        votes.Add((guesser, card));
        while (ScreenMode == ScreenMode.Share && HasVoted(TurnPlayer))
            TurnPlayer = Next(TurnPlayer);
    }

    public void CloseGuessing()
    {
        Require(Phase == Phase.Guess);
        Require(ScreenMode != ScreenMode.Share || TurnPlayer == FaceMaker);
        Phase = Phase.GainPoints;
    }

    /// <summary>
    /// Who was right gets a point, and one for everybody who was wrong; the face maker one for everybody who was right. Then the next
    /// round can begin, or the game is over.
    /// </summary>
    public void GainPoints()
    {
        Require(Phase == Phase.GainPoints);
        foreach (var player in players.Values)
            (player.LastGainPoint, player.WasFirstAnswererAtLastGainPoint) = (0, false);
        var (correct, wrong) = (CorrectAnswered, WrongAnswered.Count);
        foreach (var (place, player) in correct.Index())
        {
            player.WasFirstAnswererAtLastGainPoint = place == 0 && ScreenMode == ScreenMode.Exclusive;
            player.LastGainPoint = wrong + (player.WasFirstAnswererAtLastGainPoint ? 2 : 1);
            player.CorrectAnsweredCount++;
        }
        FaceMaker.LastGainPoint = correct.Count;
        foreach (var player in players.Values)
            player.Point += player.LastGainPoint;
        if (correct.Count >= 5)
            achievementEvents.Add((FaceMaker.Id, GameAchievement.Pindle2));
        Advance();
    }

    /// <summary>Gives the round up: it brings nobody anything.</summary>
    public void SkipThisRound() => Advance();

    public IReadOnlyList<GameAchievement> GetAchievements(PlayerId player) =>
        [.. Constant.Achievements.All.Where(achievement => achievementEvents.Contains((player, achievement)))];

    private bool HasVoted(Player player) => votes.Any(vote => vote.Player == player);

    private Player Next(Player player) => PlayerOrder[(PlayerOrder.ToList().IndexOf(player) + 1) % PlayerOrder.Count];

    private void Advance()
    {
        if (GameRoundSetting == GameRounds.AllPlayers && Next(FaceMaker) != StartPlayer)
        {
            Phase = Phase.SetUp;
            return;
        }
        Phase = Phase.Result;
        foreach (var player in players.Values)
        {
            if (player.Point >= 20)
                achievementEvents.Add((player.Id, GameAchievement.Pindle1));
            if (player.CorrectAnsweredCount >= 5)
                achievementEvents.Add((player.Id, GameAchievement.Pindle3));
        }
    }
}
