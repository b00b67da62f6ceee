namespace GameScene.Morvane;

/// <summary>The window over the table, as far as the table fills and moves it.</summary>
public interface IInGameWindow
{
    /// <summary>The seat whose player is asked to place an explorer now.</summary>
    ReadOnlyReactiveProperty<PlayerId?> PutMyExplorerSelecting { get; }

    /// <summary>The number beside the air marker.</summary>
    RectTransform AirRoot { get; }

    /// <summary>The number that was rolled; it shrinks with every step.</summary>
    VelkText DiceText { get; }

    /// <summary>What moves with the number.</summary>
    SceneObject DiceRoot { get; }

    /// <summary>Balloons come out of the explorers instead of the panels.</summary>
    bool ChatFromExplorers { set; }

    /// <summary>Shows a player at the next free panel, and the name over the explorer.</summary>
    /// <param name="color">Of the explorer.</param>
    IPlayerUi SetPlayer(PlayerId id, IPlayer player, Color color, SceneObject explorer);

    void SetAudience();

    void SetAir(int air);

    Task TurnStart(PlayerId turn, CancellationToken cancellationToken, SkipToken skipToken);

    void TurnFinish();

    void RoundFinish();

    /// <summary>Shows everybody which ways the player can go.</summary>
    Task ShowDirections(IReadOnlyBoard board, IReadOnlyPlayer player, CancellationToken cancellationToken, SkipToken skipToken);

    /// <summary>Shows which way the player looks now, and takes the others away.</summary>
    Task ConfirmDirection(IReadOnlyPlayer player, CancellationToken cancellationToken, SkipToken skipToken);

    /// <summary>Shows everybody what the player can do on the space.</summary>
    Task ShowSearches(IReadOnlyBoard board, IReadOnlyPlayer player, CancellationToken cancellationToken, SkipToken skipToken);

    Task ConfirmSearch(IReadOnlyPlayer player, SearchOperation operation, CancellationToken cancellationToken, SkipToken skipToken);

    /// <summary>Done when the result can be read; it stays.</summary>
    Task ShowResult(ShowGameResult result, CancellationToken cancellationToken, SkipToken skipToken);
}

/// <summary>A player's panel and the name over the explorer, until disposed.</summary>
public interface IPlayerUi : IDisposable
{
    VelkText Score { get; }

    SceneObject Crown { get; }

    /// <summary>The template of the carried chips at the panel.</summary>
    RectTransform PanelChip { get; }

    /// <summary>How much room the chips take there; a balloon begins beside them.</summary>
    float PanelChipsWidth { set; }

    RectTransform NamePlate { get; }

    VelkText Name { get; }

    float NameInitY { get; }

    /// <summary>The template of the carried chips at the name.</summary>
    RectTransform NameChip { get; }

    /// <summary>The explorer is on its way down.</summary>
    void Reset();

    /// <summary>It has turned round.</summary>
    void Back();

    /// <summary>It is home.</summary>
    void Return();
}

/// <summary>What lies over every table, as far as this one uses it.</summary>
public interface ICommonInGameWindow
{
    RoundUiElements Round { get; }

    TimeUiElements Time { get; }

    /// <summary>Announces whose turn it is; ends when the banner has gone.</summary>
    Task TurnStart(IPlayer player, TimeUiElements time, CancellationToken cancellationToken, SkipToken skipToken);

    void TurnFinish();
}
