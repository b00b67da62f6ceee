/*
 * Passes colour, tint, picture and hit testing through to the object's graphic, which is looked up
 * on first use and then kept.
 */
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
            // The lower colour is worked out first, because it needs the plate's old colour, which
            // the assignment to Raw.Color overwrites.
            if (Raw is Panel { LowerColor: { } lower } plate)
                plate.LowerColor = Below(plate.Color, lower, value);
            Raw.Color = value;
        }
    }

    [NotCopied]
    public Color MultipleColor
    {
        get => Raw.Tint;
        set => Raw.Tint = value;
    }

    /// <summary>
    /// Only for an image: on a plate the cast throws.
    /// </summary>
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

    /// <summary>A plate that is darker at its lower edge stays so in another colour.</summary>
    private static Color Below(Color upper, Color lower, Color next)
    {
        // Edges that are equal apart from alpha make a flat plate, which stays flat.
        if (lower.WithAlpha(1) == upper.WithAlpha(1))
            return next;
        // When only the alpha changes, the lower colour is kept, so that repeated fades don't
        // darken it further; a change to white gives D8DCE8.
        return (next.WithAlpha(1) == upper.WithAlpha(1) ? lower : next * LowerEdge).WithAlpha(next.A);
    }
}
