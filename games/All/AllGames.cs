using GameScene;
using Ludaro.Engine;

namespace Ludaro.Games;

/// <summary>Every game that can be played. A new one gets its line here, and everything else finds it.</summary>
public static class AllGames
{
    public static IReadOnlyList<IGame> List { get; } =
    [
        new GameScene.Morvane.MorvaneGame(),
        new GameScene.Oskary.OskaryGame(),
        new GameScene.Pindle.PindleGame(),
        new GameScene.Ferrow.FerrowGame(),
        new GameScene.Ruskle.RuskleGame(),
        new GameScene.Ombrel.OmbrelGame(),
        new GameScene.Zentro.ZentroGame(),
        new GameScene.Tumbrix.TumbrixGame(),
        new GameScene.Glimmet.GlimmetGame(),
        new GameScene.Halvex.HalvexGame(),
        new GameScene.Tessaly.TessalyGame(),
        new GameScene.Krandel.KrandelGame(),
    ];

    public static void Add(AssetStore assets)
    {
        foreach (var game in List)
            GameScene.GameList.Add(game, assets);
    }
}
