using VelkCore.Random;

namespace Ludaro.Games.Tests;

/// <summary>Where all choose at once, nobody sees a choice before all have made theirs. Each such game has its line here.</summary>
public sealed class SecretTests
{
    [Theory]
    [InlineData(GameTitle.Ombrel)]
    [InlineData(GameTitle.Pindle)]
    [InlineData(GameTitle.Halvex)]
    public void TheTableLooksTheSameWhateverTheOthersHaveChosen(GameTitle title)
    {
        var (one, other) = (ChooseLast(title, 0.2), ChooseLast(title, 0.8));
        Assert.NotEqual(one.Chosen, other.Chosen);
        Assert.Null(one.Table.Compare(other.Table));
    }

    /// <summary>What this device's player sees when nobody else is waited for.</summary>
    /// <param name="choice">From 0 to 1: which of all that they could choose the others take.</param>
    private static (Snapshot Table, string Chosen) ChooseLast(GameTitle title, double choice)
    {
        using var game = new GameOnScreen(title, people: 1, computers: 3);
        var (match, chance) = (game.Flow.Match, new Chance { Next = 0.5 });
        var own = match.MyPlayerIds[0];

        // At once: the clock over the table is the same, too.
        match.SimulateOthers(chance, secondsToThink: 0);
        using (match.SimulatePeople(chance, secondsToThink: 1))
            game.PassUntil(() => match.Awaited.CurrentValue is { Seats.Count: > 1 } all && all.Seats.Contains(own), "a common choice");
        chance.Next = choice;
        game.PassUntil(() => match.Awaited.CurrentValue?.Seats is [var last] && last == own, "the others' choices");
        for (var steps = 0; steps < 20; steps++)
            game.Step();
        return (new Snapshot(game), string.Join('\n', match.History));
    }

    private sealed class Chance : IRandom
    {
        public double Next { get; set; }

        double IRandom.Next() => Next;
    }
}
