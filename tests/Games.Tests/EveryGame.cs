using GameScene;
using Master;

namespace Ludaro.Games.Tests;

/// <summary>What is true for every game that can be played: a test of it runs once for each game of the list.</summary>
public abstract class EveryGame
{
    public static TheoryData<GameTitle> Titles => [.. AllGames.List.Select(game => game.Title)];

    protected static IGame Find(GameTitle title) => AllGames.List.Single(game => game.Title == title);

    protected static bool HasComputers(GameTitle title) => MainMaster.Find(title).HasComputers;
}
