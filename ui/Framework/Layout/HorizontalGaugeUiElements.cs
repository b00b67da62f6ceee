/*
 * Shows a value as the fill's width, a share of the base's, after the constructor has set both
 * rectangles to be measured from their left edges.
 */
using System.Numerics;
using Ludaro.Engine;

namespace VelkUi;

/// <summary>A bar that fills from the left.</summary>
public sealed class HorizontalGaugeUiElements : IMappedObject
{
    public HorizontalGaugeUiElements(UiMapper mapper)
    {
        (Mapper, Base, Fill) = (mapper, mapper.Get<VelkImage>("Base"), mapper.Get<VelkImage>("Fill"));
        foreach (var rect in new[] { Base.LayoutRect, Fill.LayoutRect })
        {
            // With both horizontal anchors at one point, SizeDelta.X is the width itself, which
            // the setter of Value relies on.
            rect.SetAnchorWithKeepingPosition(0.5f, rect.AnchorMin.Y, 0.5f, rect.AnchorMax.Y);
            rect.SetPivotWithKeepingPosition(0, 0.5f);
        }
        Value = 1;
    }

    public UiMapper Mapper { get; }

    public SceneObject Root => Mapper.Root;

    public VelkImage Base { get; }

    public VelkImage Fill { get; }

    /// <summary>The part of the base that is filled: 1 for all of it.</summary>
    public float Value
    {
        get;
        set
        {
            // Not clamped: with a base 200 wide, 0.25 gives 50 and 1.5 gives 300.
            field = value;
            Fill.LayoutRect.SizeDelta = new Vector2(Base.LayoutRect.SizeDelta.X * value, Fill.LayoutRect.SizeDelta.Y);
        }
    }
}
