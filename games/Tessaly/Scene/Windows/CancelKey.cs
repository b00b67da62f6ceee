namespace GameScene.Tessaly;

internal static class CancelKey
{
    /// <summary>Escape leads to the menu here, so the button shows the other key.</summary>
    public static void ShowCancelKey(this KeymapTextButtonUiElements button) =>
        button.ButtonKeymapLayoutRect.Object.GetOrAdd<KeymapImage>().Initialize(
            KeymapInput.SpecialKeyIndexCancelInGame, button.ButtonKeymapLayoutRect, button.ButtonKeymapImage, new ReactiveProperty<bool>(true));
}
