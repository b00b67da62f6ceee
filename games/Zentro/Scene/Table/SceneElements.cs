namespace GameScene.Zentro;

/// <summary>The places of a table that was set up.</summary>
public sealed class SceneElements(SceneObject root)
{
    public SceneObject Root => root;
    public SceneObject TablePosition { get; } = root.Find("TablePosition");

    /// <summary>Everything that moves lies below it.</summary>
    public SceneObject Cards { get; } = root.Find("Cards");

    public Transform Camera { get; } = root.Find("Main Camera").Transform;

    /// <summary>Where the player of this device holds the cards.</summary>
    public Transform OwnHand { get; } = root.Find("Own Hand").Transform;

    public Transform Pile { get; } = root.Find("Positions/Pile").Transform;
    public Transform UnusedCards { get; } = root.Find("Positions/UnusedCards").Transform;

    /// <summary>Near, left, far and right.</summary>
    public PlayerPositions[] Players { get; } =
        [.. Enumerable.Range(1, 4).Select(number => new PlayerPositions(root.Find($"Positions/Player{number}")))];

    /// <summary>By company, where its chip waits for somebody.</summary>
    public Transform[] InitChip { get; } =
        [.. Constant.Companies.Select(company => root.Find($"InitChip/{ComponentAsset.NameOf(company)}").Transform)];
}

/// <summary>The table itself.</summary>
public sealed class TableElements(SceneObject root)
{
    /// <summary>How many cards the pile has.</summary>
    public TextSign PileNum { get; } = root.Find("PileNum").Get<TextSign>()!;

    /// <summary>By company.</summary>
    public Transform[] Bosses { get; } = [.. Constant.Companies.Select(company => root.Find($"Boss{ComponentAsset.NameOf(company)}").Transform)];

    /// <summary>Where somebody could sit.</summary>
    public SceneObject FreeSeat { get; } = root.Find("Free Seat");

    public TurnMarker TurnMarker { get; } = root.Find("TurnMarker").Get<TurnMarker>()!;
}
