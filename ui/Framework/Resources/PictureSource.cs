using Ludaro.Engine;
using VelkCore;

namespace VelkUi;

/// <summary>Names the picture that the image beside it shows, and keeps it loaded as long as the image exists.</summary>
public sealed class PictureSource : Component
{
    private Task? loading;

    /// <summary>The address of a texture.</summary>
    public string Address { get; set; } = "";

    public Task Load() => loading ??= LoadOnce();

    internal static IEnumerable<PictureSource> AllBelow(SceneObject item)
    {
        if (item.Get<PictureSource>() is { } own)
            yield return own;
        for (var i = 0; i < item.Children.Count; i++)
        {
            foreach (var below in AllBelow(item.Children[i]))
                yield return below;
        }
    }

    protected override void OnCreated() => Load().Detach();

    private async Task LoadOnce()
    {
        var picture = await Core.LoadAddressable<Texture>(Address);
        if (Object.IsDestroyed)
        {
            picture.Dispose();
            return;
        }
        Object.Destroyed += picture.Dispose;
        Object.Get<Image>()!.Sprite = new Sprite(picture.Value);
    }
}
