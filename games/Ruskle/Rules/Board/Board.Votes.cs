using VelkCore.Random;

namespace Game.Ruskle;

/// <content>Everybody votes twice: for what is drawn, and for whom they suspect. The last vote settles it.</content>
public sealed partial class Board
{
    /// <param name="category">None for any.</param>
    public Result ChooseCategory(PlayerId playerId, CategoryId? category)
    {
        if (Phase != Phase.ChooseCategory)
            return Failed("Phase != Phase.ChooseCategory");
        if (!players.ContainsKey(playerId))
            return Failed("!Players.ContainsKey(playerId)");
        if (categoryVotes.ContainsKey(playerId))
            return Failed("Already voted");
        if (category is { } wanted && !CategoryOptions.Contains(wanted))
            return Failed("category.HasValue && !CategoryOptions.Contains(category.Value)");
        categoryVotes.Add(playerId, category);
        if (categoryVotes.Count == players.Count)
            SettleCategory();
        return Result.Success();
    }

    /// <param name="to">None for nobody.</param>
    public Result Vote(PlayerId from, PlayerId? to)
    {
        if (Phase != Phase.Voting)
            return Failed("Phase != Phase.Voting");
        if (!players.ContainsKey(from))
            return Failed("!Players.ContainsKey(from)");
        if (to is { } suspect && !players.ContainsKey(suspect))
            return Failed("to.HasValue && !Players.ContainsKey(to)");
        if (to == from)
            return Failed("Can't vote for themselves.");
        if (artistVotes.ContainsKey(from))
            return Failed("Already voted");
        artistVotes.Add(from, to);
        if (artistVotes.Count == players.Count)
            SettleVote();
        return Result.Success();
    }

    private void SettleCategory()
    {
        // A sequence and no list: it takes a draw for each of the equals, also for a single one.
        Category = CategoryOptions.GroupBy(option => categoryVotes.Values.Count(vote => vote == option)).MaxBy(equals => equals.Key)!.Sample(random);
        var titles = master.GetTitles(Category);
        Title = titles.Sample(random);
        TitleId[] options = [.. random.SampleWithoutReplacement(titles.Where(title => title != Title), Constant.Decoys), Title];
        options.ShuffleInPlace(random);
        (TitleOptions, Phase, TurnPlayer) = (options, Phase.Drawing, PlayerOrder[0]);
    }

    /// <summary>Only who has more votes than anybody else is caught.</summary>
    private void SettleVote()
    {
        PlayerId[] suspected = [.. artistVotes.Values.OfType<PlayerId>()];
        var most = suspected.CountBy(suspect => suspect).GroupBy(votes => votes.Value, votes => votes.Key).MaxBy(equals => equals.Key);
        RuskleDetected = most?.ToArray() is [var caught] && caught == Ruskle.Id;
        WonRuskle = RuskleDetected ? null : true;
        (Phase, TurnPlayer) = (Phase.AnswerTitle, Ruskle);
    }
}
