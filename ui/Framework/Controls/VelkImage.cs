using Ludaro.Engine;

namespace VelkUi;

/// <summary>A picture or a plate.</summary>
public sealed class VelkImage : Component, IVelkGraphic
{
    private static readonly Color LowerEdge = Color.Hex("D8DCE8");

    /// <summary>An <see cref="Image"/> or a <see cref="Panel"/>.</summary>
    public Graphic Raw => field ??= Object.Get<Graphic>() ?? throw new InvalidOperationException($"{Object.FullPath} shows nothing.");

    public RectTransform LayoutRect => Object.Rect;

    [NotCopied]
    public Color Color
    {
        get => Raw.Color;
        set
        {
            // A plate that is darker below stays so in its new colour.
            if (Raw is Panel { LowerColor: { } lower } plate)
                plate.LowerColor = (value.WithAlpha(1) == Raw.Color.WithAlpha(1) ? lower : value * LowerEdge).WithAlpha(value.A);
            Raw.Color = value;
        }
    }

    [NotCopied]
    public Color MultipleColor
    {
        get => Raw.Tint;
        set => Raw.Tint = value;
    }

    [NotCopied]
    public Sprite? Picture
    {
        get => ((Image)Raw).Sprite;
        set => ((Image)Raw).Sprite = value;
    }

    [NotCopied]
    public bool RaycastTarget
    {
        get => Raw.IsTarget;
        set => Raw.IsTarget = value;
    }

    public void SetActive(bool active) => Object.Active = active;
}
