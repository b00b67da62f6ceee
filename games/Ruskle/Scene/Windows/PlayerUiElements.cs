namespace GameScene.Ruskle;

/// <summary>A seat, with its crayon and its place in the order of play; later with those who suspect it.</summary>
public sealed class PlayerUiElements(UiMapper mapper) : SeatUiElements(mapper)
{
    public const int MostVotes = Constant.MaxPlayers - 1;

    public VelkImage Crayon { get; } = mapper.Get<VelkImage>("Crayon");

    /// <summary>How its lines look on paper.</summary>
    public VelkImage Line { get; } = mapper.Get<VelkImage>("Crayon/Line");

    public VelkText Number { get; } = mapper.Get<VelkText>("Number");

    /// <summary>The player hasn't decided yet.</summary>
    public VelkText Choice { get; } = mapper.Get<VelkText>("Choice").Hidden();

    public UserIconUiElements[] Votes { get; } =
        [.. Enumerable.Range(1, MostVotes).Select(number => mapper.Child<UserIconUiElements>($"Vote {number}").Hidden())];

    public ActiveTextButtonUiElements VoteButton { get; } = mapper.Child<ActiveTextButtonUiElements>("Vote Button");

    /// <summary>How many suspect the player, and who.</summary>
    public VoteBarUiElements Bar { get; } = mapper.Child<VoteBarUiElements>("./Votes");

    /// <summary>The player has seen the result.</summary>
    public SceneObject Check { get; } = mapper.Get("OK").Hidden();

    /// <summary>Towards the middle, where the paper is.</summary>
    public bool IsLeft
    {
        set => Forward = new(value ? InGameLayout.StepForward : -InGameLayout.StepForward, 0);
    }

    /// <summary>The crayon makes room for them, and they for the tag "You".</summary>
    public Task ShowVotes(
        IReadOnlyList<(Sprite? Picture, Color32 Color)> voters, CancellationToken cancellationToken, SkipToken skipToken)
    {
        Crayon.SetActive(false);
        Number.SetActive(false);
        var room = SeatLayout.Size.X - SeatLayout.TextLeft - (Self.Active ? SeatLayout.SelfRight + 2 : 8);
        var step = MathF.Min(InGameLayout.VoteSmall + 1, (room - InGameLayout.VoteSmall) / Math.Max(voters.Count - 1, 1));
        foreach (var (number, vote) in Votes.Index())
            vote.LayoutRect.AnchoredPosition = vote.LayoutRect.AnchoredPosition with { X = SeatLayout.TextLeft + number * step };
        return Task.WhenAll(voters.Zip(Votes, (voter, vote) =>
        {
            vote.Icon = voter;
            return vote.Root.PopIn(0.4f, Ease.OutBack, cancellationToken, skipToken);
        }).ToArray());
    }
}

/// <summary>One seat's votes while they are counted.</summary>
public sealed class VoteBarUiElements(UiMapper mapper) : ElementSet(mapper)
{
    private readonly UserIconUiElements[] voters =
        [.. Enumerable.Range(1, PlayerUiElements.MostVotes).Select(number => mapper.Child<UserIconUiElements>($"Voter {number}"))];

    public VelkText Value { get; } = mapper.Get<VelkText>("Value");

    public void Set(IReadOnlyList<(Sprite? Picture, Color32 Color)> votes)
    {
        Value.Text = $"{votes.Count}";
        LayoutRect.Size = LayoutRect.Size with { X = 37 + InGameLayout.VoterStep * votes.Count };
        foreach (var (number, voter) in voters.Index())
        {
            voter.Root.Active = number < votes.Count;
            if (number < votes.Count)
                voter.Icon = votes[number];
        }
    }
}
