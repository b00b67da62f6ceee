using System.Numerics;
using Ludaro.Engine;
using VelkCore;
using VelkCore.Repository;

namespace VelkUi;

/// <summary>
/// A text. Where tags are read (<see cref="VelkTextDefaultSettings"/>), what other people wrote goes through
/// <see cref="RichMarkup.Literal"/> first.
/// </summary>
public sealed class VelkText : Component, IVelkGraphic
{
    public Label Raw => field ??= Object.Get<Label>() ?? throw new InvalidOperationException($"{Object.FullPath} shows no text.");

    public RectTransform LayoutRect => Object.Rect;

    [NotCopied]
    public string Text
    {
        get => Raw.Text;
        set
        {
            Raw.Text = value;
            if (FastBestFit)
                ScaleToFit();
        }
    }

    [NotCopied]
    public Color Color
    {
        get => Raw.Color;
        set => Raw.Color = value;
    }

    [NotCopied]
    public Color MultipleColor
    {
        get => Raw.Tint;
        set => Raw.Tint = value;
    }

    [NotCopied]
    public bool RaycastTarget
    {
        get => Raw.IsTarget;
        set => Raw.IsTarget = value;
    }

    /// <summary>The pictures that can stand in the text; with them tags are read, without them not.</summary>
    [NotCopied]
    public IPictureSheet? SpriteAsset
    {
        get => Raw.Pictures;
        set => (Raw.Pictures, Raw.Markup) = (value, value != null);
    }

    [NotCopied]
    public VerticalAlignment VerticalAlignment
    {
        get => Raw.Vertical;
        set => Raw.Vertical = value;
    }

    [NotCopied]
    public HorizontalAlignment HorizontalAlignment
    {
        get => Raw.Horizontal;
        set => Raw.Horizontal = value;
    }

    [NotCopied]
    public bool Wrapping
    {
        get => Raw.Wrap;
        set => Raw.Wrap = value;
    }

    [NotCopied]
    public float FontSize
    {
        get => Raw.Size;
        set => Raw.Size = value;
    }

    /// <summary>Makes the letters as small as it takes, never larger than they are.</summary>
    [NotCopied]
    public bool RichBestFit
    {
        get => Raw.BestFit;
        set
        {
            Raw.BestFit = value;
            FastBestFit &= !value;
        }
    }

    /// <summary>Scales the whole text down to the width of its box, each time it is set.</summary>
    public bool FastBestFit { get; set; }

    public float PreferredWidth => Measured().PreferredSize.X;

    public float PreferredHeight => Measured().PreferredSize.Y;

    /// <summary>Width and height in which the text is shown.</summary>
    public Vector2 GetRenderedValues() => Raw.ShownSize;

    public void SetActive(bool active) => Object.Active = active;

    protected override void OnCreated()
    {
        if (Static.Repository.TryLoad(Tag<VelkTextDefaultSettings>.Type, out var settings))
            (Raw.Pictures, Raw.Markup) = (settings.SpriteAsset, settings.RichText);
    }

    /// <summary>A text that is measured is one that is shown.</summary>
    private Label Measured()
    {
        if (!Object.ActiveInTree)
            Object.Active = true;
        return Raw;
    }

    private void ScaleToFit()
    {
        var width = PreferredWidth;
        Transform.LocalScale = new Vector3(width <= 0 ? 1 : Math.Clamp(Object.Rect.Size.X / width, 0, 1));
    }
}

/// <summary>The pictures and the reading of tags that all texts begin with.</summary>
public sealed record VelkTextDefaultSettings(IPictureSheet? SpriteAsset, bool RichText) : IStorable<VelkTextDefaultSettings, VolatileStorage>;
