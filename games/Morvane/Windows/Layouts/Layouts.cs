namespace GameScene.Morvane.Window;

/// <summary>The layouts of all windows of Morvane, by the addresses of their element sets.</summary>
public static class Layouts
{
    public static void Add()
    {
        WindowLayouts.Add(InGameUiElements.StaticAddress, InGameLayout.Make);
        WindowLayouts.Add(DropChipUiElements.StaticAddress, DropChipLayout.Make);
        WindowLayouts.Add(ResultUiElements.StaticAddress, ResultLayout.Make);
    }
}
