/*
 * Keeps the pictures of games and medals for the life of the application. Each Preload has to
 * finish before its Get is called.
 */
using Master;

namespace Ui;

public static class GameIcon
{
    /// <summary>
    /// Empty until Preload, and until then Get throws for each title.
    /// </summary>
    private static Dictionary<GameTitle, Sprite> sprites = [];

    public static async Task Preload()
    {
        var atlas = (await Core.LoadAddressable<SpriteAtlas>("GameIcon")).AddTo(Lifespan.Application).Value;
        sprites = MainMaster.GameAll.ToDictionary(game => game.Title, game => atlas[game.IconName]);
    }

    public static Sprite Get(GameTitle title) => sprites[title];
}

/// <summary>The pictures of the medals.</summary>
public static class AchievementIcon
{
    private static SpriteAtlas? atlas;

    public static async Task Preload() =>
        atlas = (await Core.LoadAddressable<SpriteAtlas>("AchievementIcon")).AddTo(Lifespan.Application).Value;

    /// <summary>
    /// The enum member's name is the sprite's name, so both must be renamed together.
    /// </summary>
    public static Sprite Get(GameAchievement achievement) => atlas![achievement.ToString()];
}
