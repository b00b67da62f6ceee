/*
 * Gives the engine sprite atlases for the user icons and game icons named in MainMaster. An atlas
 * that the assets already hold stays as it is.
 */
using Ludaro.Engine;
using Master;

namespace Ludaro.Stage.Samples.Windows;

/// <summary>Stand-ins for pictures that don't ship yet.</summary>
internal static class SamplePictures
{
    private static readonly string[] Animals = ["fox", "bear", "bunny", "dog", "dragon", "polarbear"];

    public static void Provide(GameHost host)
    {
        Provide(host, "UserIcon", MainMaster.UserIconAll.Select(icon => icon.Sprite));
        Provide(host, "GameIcon", MainMaster.GameAll.Select(game => game.IconName));
    }

    private static void Provide(GameHost host, string address, IEnumerable<string> names)
    {
        if (host.Assets.Exists<SpriteAtlas>(address))
            return;
        host.Assets.Provide(address, async () =>
        {
            var pictures = await Task.WhenAll(Animals.Select(animal => host.Assets.Load<Texture>($"Texture/Icon/{animal}")));
            // Six textures go round for any number of names: name 7 gets pictures[7 % 6], the
            // bear. ToDictionary throws if a name comes twice.
            return new SpriteAtlas(pictures[0].Value, names.Select((name, i) => (name, i)).ToDictionary(
                item => item.name, item => new Sprite(pictures[item.i % pictures.Length].Value)));
        });
    }
}
