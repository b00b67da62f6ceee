/*
 * Gathers the scene objects of one seat and turns its small explorer picture to show where the
 * explorer is heading. Initialize looks every object up by its path, so it must run before the
 * properties are read. After that, Reset, Back and Return only set the scale of ExplorerRoot, so
 * the last call decides what is seen.
 */
using System.Numerics;

namespace GameScene.Morvane;

/// <summary>A seat: who plays there, their points, and where their explorer is heading.</summary>
public sealed class PlayerUiElements : ElementSet
{
    public SceneObject Base { get; private set; } = null!;
    public VelkText Name { get; private set; } = null!;
    public UserIconUiElements Icon { get; private set; } = null!;
    public VelkText Score { get; private set; } = null!;
    /// <summary>
    /// The sign of its X scale is the heading. Explorer lies beneath it, so the picture is mirrored
    /// with it: at -1 it is full size and mirrored, at -0.6 mirrored and shrunk to 60 percent.
    /// </summary>
    public RectTransform ExplorerRoot { get; private set; } = null!;
    public VelkImage Explorer { get; private set; } = null!;
    public OwnedChipUiElements OwnedChip { get; private set; } = null!;
    public SceneObject Self { get; private set; } = null!;
    public ChatBalloonUiElements ChatBalloon { get; private set; } = null!;
    public Vector2 ChatBalloonBaseAnchoredPosition { get; private set; }
    public SceneObject Crown { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Base = mapper.Get("Detail/Base");
        Name = mapper.Get<VelkText>("Name");
        Icon = mapper.Child<UserIconUiElements>("Avatar");
        Score = mapper.Get<VelkText>("Score");
        ExplorerRoot = mapper.Get<RectTransform>("Pawn");
        Explorer = mapper.Get<VelkImage>("Pawn/Fill");
        OwnedChip = mapper.Child<OwnedChipUiElements>("Owned Chip");
        OwnedChip.Root.Active = false;
        Self = mapper.Get("Detail/Self");
        ChatBalloon = mapper.Child<ChatBalloonUiElements>("Chat Message");
        ChatBalloon.Pivot = ChatBalloonPivot.Left;
        // Read after the pivot is set to the left, so that it is the resting place which belongs
        // to that pivot.
        ChatBalloonBaseAnchoredPosition = ChatBalloon.LayoutRect.AnchoredPosition;
        Crown = mapper.Get("Rank 1st");
    }

    /// <summary>On the way down.</summary>
    public void Reset() => ExplorerRoot.LocalScale = Vector3.One;

    /// <summary>On the way home.</summary>
    public void Back() => ExplorerRoot.LocalScale = new Vector3(-1, 1, 1);

    /// <summary>Back in the submarine.</summary>
    public void Return() => ExplorerRoot.LocalScale = new Vector3(-0.6f, 0.6f, 0.6f);
}
