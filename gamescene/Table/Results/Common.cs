using VelkSound;

namespace GameScene;

/// <summary>What the end of every game has in common.</summary>
public static class Common
{
    private const string ResultMusic = "zabo_music_result_final";

    /// <summary>Begins the music of the result and lets it be heard for a moment.</summary>
    public static async Task ResultWindowMusic(SkipToken skipToken, CancellationToken cancellationToken)
    {
        await ResultWindowMusicNoWait(cancellationToken);
        await Tween.Wait(1, cancellationToken, skipToken);
    }

    public static async Task ResultWindowMusicNoWait(CancellationToken cancellationToken)
    {
        // The channel keeps the music while it plays.
        using var music = await Sounds.Bgm.Load(ResultMusic, Lifespan.Manage, cancellationToken);
        music.Play(1f);
    }

    /// <summary>Two columns, row by row.</summary>
    public static (T Player, (int X, int Y) Cell)[] CalcPlayerUiPosition<T>(IReadOnlyList<T> playerOrder) =>
        [.. playerOrder.Select((player, i) => (player, (i % 2, i / 2)))];
}
