namespace GameScene.Morvane;

/// <summary>A seat, with where its explorer is heading and what it carries.</summary>
public sealed class PlayerUiElements : SeatUiElements
{
    public RectTransform ExplorerRoot { get; private set; } = null!;
    public VelkImage Explorer { get; private set; } = null!;
    public OwnedChipUiElements OwnedChip { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        ExplorerRoot = mapper.Get<RectTransform>("Pawn");
        Explorer = mapper.Get<VelkImage>("Pawn/Fill");
        OwnedChip = mapper.Child<OwnedChipUiElements>("Owned Chip");
        OwnedChip.Root.Active = false;
    }

    /// <summary>On the way down.</summary>
    public void Reset() => ExplorerRoot.LocalScale = Vector3.One;

    /// <summary>On the way home.</summary>
    public void Back() => ExplorerRoot.LocalScale = new Vector3(-1, 1, 1);

    /// <summary>Back in the submarine.</summary>
    public void Return() => ExplorerRoot.LocalScale = new Vector3(-0.6f, 0.6f, 0.6f);
}
