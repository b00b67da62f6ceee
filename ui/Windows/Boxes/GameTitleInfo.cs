namespace Ui.Window;

/// <summary>How the chosen game's box is shown in the menus.</summary>
public enum GameTitleInfo
{
    /// <summary>Among the others.</summary>
    Front,

    FrontWithMedal,
    BackWithMedal,
    BackZoom,
}

public static class BoxDetail
{
    /// <summary>A menu makes room while a box is looked at closely.</summary>
    public static Task OpenBoxDetailUiAnimation(this UiGroup menu, GameTitleInfo info, CancellationToken cancellationToken) =>
        menu.FadeTo(info == GameTitleInfo.Front ? 1 : 0, 0.2f, Ease.OutQuart, cancellationToken);
}
