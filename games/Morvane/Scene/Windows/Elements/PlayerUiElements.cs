namespace GameScene.Morvane;

/// <summary>A seat, with where its explorer is heading and what it carries.</summary>
public sealed class PlayerUiElements(UiMapper mapper) : SeatUiElements(mapper)
{
    public RectTransform ExplorerRoot { get; } = mapper.Get<RectTransform>("Pawn");
    public VelkImage Explorer { get; } = mapper.Get<VelkImage>("Pawn/Fill");
    public OwnedChipUiElements OwnedChip { get; } = mapper.Child<OwnedChipUiElements>("Owned Chip").Hidden();

    /// <summary>On the way down.</summary>
    public void Reset() => ExplorerRoot.LocalScale = Vector3.One;

    /// <summary>On the way home.</summary>
    public void Back() => ExplorerRoot.LocalScale = new Vector3(-1, 1, 1);

    /// <summary>Back in the submarine.</summary>
    public void Return() => ExplorerRoot.LocalScale = new Vector3(-0.6f, 0.6f, 0.6f);
}
