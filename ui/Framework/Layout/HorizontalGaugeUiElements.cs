using System.Numerics;
using Ludaro.Engine;

namespace VelkUi;

/// <summary>A bar that fills from the left.</summary>
public sealed class HorizontalGaugeUiElements : IMappedObject
{
    private float filled;

    public UiMapper Mapper { get; private set; } = null!;

    public SceneObject Root { get; private set; } = null!;

    public VelkImage Base { get; private set; } = null!;

    public VelkImage Fill { get; private set; } = null!;

    /// <summary>The part of the base that is filled: 1 for all of it.</summary>
    public float Value
    {
        get => filled;
        set
        {
            filled = value;
            Fill.LayoutRect.SizeDelta = new Vector2(Base.LayoutRect.SizeDelta.X * value, Fill.LayoutRect.SizeDelta.Y);
        }
    }

    public void Initialize(UiMapper mapper)
    {
        Mapper = mapper;
        Root = mapper.Root;
        Base = mapper.Get<VelkImage>("Base");
        Fill = mapper.Get<VelkImage>("Fill");
        foreach (var rect in new[] { Base.LayoutRect, Fill.LayoutRect })
        {
            rect.SetAnchorWithKeepingPosition(0.5f, rect.AnchorMin.Y, 0.5f, rect.AnchorMax.Y);
            rect.SetPivotWithKeepingPosition(0, 0.5f);
        }
        Value = 1;
    }
}
