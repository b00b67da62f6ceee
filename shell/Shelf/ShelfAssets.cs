/*
 * Registers builders for the two addresses that LoadShelf asks for; the models and textures are
 * loaded only when a builder runs.
 */
namespace Zabo.Scene;

/// <summary>Puts the shelf and the box together when their address is asked for.</summary>
public static class ShelfAssets
{
    public static void Provide(AssetStore assets)
    {
        assets.Provide("Scene/Menu", async () =>
        {
            // WhenAll keeps the order of Models, which matters because ShelfToys picks its
            // templates by index.
            var toys = await Task.WhenAll(ShelfToys.Models.Select(model => assets.Load<Model>(model)));
            return ShelfLayout.Make(
                (await assets.Load<Texture>("Texture/Wood")).Value, new ShelfToys([.. toys.Select(toy => toy.Value.Template)]));
        });
        assets.Provide("Prefab/GameBox", async () =>
            GameBox.Prepare((await assets.Load<Model>("GameBox/Box")).Value.Template.Instantiate((SceneObject?)null)));
    }
}
