/*
 * Joins two separate element sets, the plate of a seat and the name label, into the one IPlayerUi
 * that the table works with. Most members pass straight through to one of the two; only
 * PanelChipsWidth calculates something. Dispose ends the following and leaves both element sets
 * alone.
 */
using System.Numerics;

namespace GameScene.Morvane.Window;

/// <summary>A seat and the label over its explorer, as the table changes them.</summary>
internal sealed class SeatUi(PlayerUiElements panel, PlayerNameUiElements label, IDisposable following) : IPlayerUi
{
    public VelkText Score => panel.Score;

    public SceneObject Crown => panel.Crown;

    public RectTransform PanelChip => panel.OwnedChip.RectTransform;

    public float PanelChipsWidth
    {
        set
        {
            // ChipRoom is 152 - 39 - 6 = 107, so chips 120 wide push the balloon 13 along, and up
            // to 107 it stays at its base. Starting from the base each time keeps repeated calls
            // from adding up.
            panel.ChatBalloon.LayoutRect.AnchoredPosition =
                panel.ChatBalloonBaseAnchoredPosition + new Vector2(Math.Max(value - SeatLayout.ChipRoom, 0), 0);

            // The tag gives way to the fifth treasure.
            panel.Self.Transform.LocalScale = new Vector3(value > SeatLayout.ChipRoomBesideSelf ? 0 : 1);
        }
    }

    public RectTransform NamePlate => label.RectTransform;

    public VelkText Name => label.Name;

    public float NameInitY => label.NameInitY;

    public RectTransform NameChip => label.OwnedChip.RectTransform;

    public void Reset() => panel.Reset();

    public void Back() => panel.Back();

    public void Return() => panel.Return();

    public void Dispose() => following.Dispose();
}
