using VelkCore.Random;

namespace Game.Ruskle;

/// <content>Everybody votes twice: for what is drawn, and for whom they suspect. The last vote settles it.</content>
public sealed partial class Board
{
    /// <param name="category">None for any.</param>
    public void ChooseCategory(PlayerId playerId, CategoryId? category)
    {
        Require(Phase == Phase.ChooseCategory);
        Require(players.ContainsKey(playerId));
        Require(!categoryVotes.ContainsKey(playerId));
        Require(category == null || CategoryOptions.Contains(category.Value));
        categoryVotes.Add(playerId, category);
        if (categoryVotes.Count == players.Count)
            SettleCategory();
    }

    /// <param name="to">None for nobody.</param>
    public void Vote(PlayerId from, PlayerId? to)
    {
        Require(Phase == Phase.Voting);
        Require(players.ContainsKey(from));
        Require(to == null || players.ContainsKey(to.Value));
        Require(to != from);
        Require(!artistVotes.ContainsKey(from));
        artistVotes.Add(from, to);
        if (artistVotes.Count == players.Count)
            SettleVote();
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
