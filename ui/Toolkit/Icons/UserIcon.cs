using Master;

namespace Ui;

/// <summary>The pictures of the players.</summary>
public static class UserIcon
{
    private static SpriteAtlas? atlas;

    public static async Task Preload() => atlas = (await Core.LoadAddressable<SpriteAtlas>("UserIcon")).AddTo(Lifespan.Application).Value;

    /// <summary>Somebody from a newer version may wear an icon that this one doesn't have.</summary>
    public static Sprite? Get(IconId icon) => MainMaster.Exists(icon) ? atlas![MainMaster.Find(icon).Sprite] : GetUnknown().Sprite;

    public static (Sprite? Sprite, Color32 Color) Get(IconId icon, Color32 color) => (Get(icon), color);

    public static (Sprite? Sprite, Color32 Color) Get(IconId icon, ColorId color) => (Get(icon), UserColor.Get(color));

    public static (Sprite? Sprite, Color32 Color) GetUnknown() => (atlas!.Sprites.GetValueOrDefault("unknown"), new Color32(0, 0, 0, 0));
}
