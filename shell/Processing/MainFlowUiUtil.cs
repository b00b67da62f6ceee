/*
 * Makes the busy sign from a template that is built on first use and then lives as long as the
 * application. Each call returns a fresh copy that fills its parent.
 */
namespace Zabo.Scene;

public static class MainFlowUiUtil
{
    private const string Address = "Prefab/Processing";

    /// <summary>Adds the sign that the program is busy over a whole rectangle; it begins unseen.</summary>
    public static async Task<Processing> CreateProcessing(Transform parent, CancellationToken cancellationToken)
    {
        // Registers the builder only if nothing is there under this address.
        if (!Core.Host.Assets.Exists<SceneObject>(Address))
            Core.Host.Assets.Provide(Address, Make);
        var template = (await Core.LoadAddressable<SceneObject>(Address, cancellationToken)).AddTo(Lifespan.Application).Value;
        var overlay = template.Instantiate(parent);
        overlay.Rect.Fill();
        return overlay.Get<Processing>()!;
    }

    private static async Task<SceneObject> Make()
    {
        // WhenAll keeps the order of the names, so the faces stay in the order A, B, C.
        var faces = await Task.WhenAll(new[] { "A", "B", "C" }.Select(name => Core.Host.Assets.Load<Texture>($"Texture/Title/{name}")));
        return ProcessingLayout.Make([.. faces.Select(face => new Sprite(face.Value))]);
    }
}
