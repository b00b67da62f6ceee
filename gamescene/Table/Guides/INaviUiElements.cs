namespace GameScene;

/// <summary>A balloon that tells a player what happens, or what to do next.</summary>
public interface INaviUiElements
{
    SceneObject Root { get; }

    /// <summary>There is one once <see cref="NaviExtensions.SetupNaviComponent"/> has been called.</summary>
    Navi? Navi { get; set; }
}

public static class NaviExtensions
{
    /// <summary>Lets the balloon pop up and go. It is hidden until then.</summary>
    /// <param name="enableAnimation">Whether it also moves while it is there.</param>
    public static void SetupNaviComponent(this INaviUiElements naviUiElements, bool enableAnimation)
    {
        naviUiElements.Navi = new Navi { EnableAnimation = enableAnimation };
        naviUiElements.Root.Add(naviUiElements.Navi);
    }
}
