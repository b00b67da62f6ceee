using VelkCore;
using ZaboCore;

namespace Ludaro.Morvane.Tests;

/// <summary>A game with its table, as this device shows it.</summary>
public sealed class TableTests
{
    [Fact]
    public void WhoLetsTheTimePassReadsWhatTheGameDecides()
    {
        using var game = new GameOnScreen(GameTitle.Morvane, people: 1, computers: 1, rule => rule with
        {
            TimeLimits = new Dictionary<GameTitle, GameTimeLimit> { [GameTitle.Morvane] = GameTimeLimit.VeryShort },
        });
        game.PassUntil(() => game.Texts.Contains("Time's up! You just swim on."));
        game.PassUntil(() => game.Texts.Contains("Time's up! You take nothing."));
    }
}
