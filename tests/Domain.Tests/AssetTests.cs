/*
 * Checks that the pictures named by the master tables and enums are among the game's assets. The
 * constructor provides those assets to the test program's host, then each test takes names from
 * the tables and looks them up or loads them through the program.
 */
using Ludaro.Engine;
using Master;
using VelkCore;
using ZaboCore;

namespace Ludaro.Domain.Tests;

/// <summary>What the tables name ships.</summary>
public sealed class AssetTests : IDisposable
{
    private readonly TestProgram program = new();

    public AssetTests() => GameAssets.Provide(program.Host.Assets);

    public void Dispose() => program.Dispose();

    [Fact]
    public void EveryIconMedalAndEmoteHasItsPicture()
    {
        // "unknown" is not in the table but needs a picture as well, as do the emotes 98 and 99
        // below, which Emote.All leaves out.
        Check("UserIcon", MainMaster.UserIconAll.Select(icon => icon.Sprite).Append("unknown"));
        Check("GameIcon", MainMaster.GameAll.Select(game => game.IconName));
        Check("AchievementIcon", Enum.GetNames<GameAchievement>());
        Check("Emote", Emote.All().Append(98).Append(99).Select(emote => $"{emote}"));

        void Check(string address, IEnumerable<string> names)
        {
            using var atlas = program.Await(() => VelkCore.Core.LoadAddressable<SpriteAtlas>(address));
            // Extra pictures in the atlas are allowed; what may not happen is a name without one.
            Assert.Equal([], names.Except(atlas.Value.Sprites.Keys));
        }
    }

    [Fact]
    public void EveryGameHasItsBoxInBothEditions()
    {
        foreach (var game in MainMaster.GameAll)
        {
            // Three files in two editions make six textures for each game.
            foreach (var file in new[] { "Box/{0}{1}Inner", "Box/{0}{1}Outer", "Flatview/{0}{1}" })
                Assert.All(["En", "Ja"], edition =>
                    Assert.True(program.Host.Assets.Exists<Texture>("Game" + string.Format(file, game.GameBox, edition)), game.GameBox));
        }
        var morvane = MainMaster.Find(GameTitle.Morvane);
        using var box = program.Await(() => morvane.LoadGameBoxMaterial(Language.Japanese, default));
        // French is not among the editions checked above, but its view must load all the same.
        using var view = program.Await(() => morvane.LoadFlatviewAsset(Language.French, default));
        using var decoration = program.Await(() => morvane.LoadGameBoxDecoration(default));
        Assert.True(box.Value.Outer.Width >= 512 && view.Value.FlatView.Width >= 128);
        // Not every game has a decoration, and asking for a missing one throws.
        Assert.Throws<InvalidOperationException>(() =>
            program.Await(() => MainMaster.Find(GameTitle.Ferrow).LoadGameBoxDecoration(default)));
    }
}
