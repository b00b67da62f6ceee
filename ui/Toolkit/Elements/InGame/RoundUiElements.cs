/*
 * Shows the current round in one of two ways, as a number with the total behind it or as a number
 * alone. The setters write straight to the texts, and HideTotal picks which of them are seen.
 */
namespace Ui.UiElements;

/// <summary>The round that is played, with or without the number of rounds.</summary>
public sealed class RoundUiElements : ElementSet
{
    public RoundUiElements(UiMapper mapper)
        : base(mapper)
    {
        // The texts must be found before the first values are set below, since those setters use
        // them.
        CurrentText = mapper.Get<VelkText>("Current");
        CurrentOnlyText = mapper.Get<VelkText>("Current Only");
        TotalText = mapper.Get<VelkText>("Total");
        Title = mapper.Get<VelkText>("Title");
        (Current, Total, HideTotal) = (0, 0, false);
    }

    public VelkText CurrentText { get; }
    public VelkText CurrentOnlyText { get; }
    public VelkText TotalText { get; }
    public VelkText Title { get; }

    public int Current
    {
        get;
        set
        {
            field = value;
            // Both get the number, so HideTotal can switch at any time without setting it again.
            CurrentOnlyText.Text = CurrentText.Text = $"{value}";
        }
    }

    public int Total
    {
        get;
        set
        {
            field = value;
            // The slash is part of this text: 8 becomes "/8".
            TotalText.Text = $"/{value}";
        }
    }

    public bool HideTotal
    {
        get;
        set
        {
            field = value;
            CurrentText.SetActive(!value);
            TotalText.SetActive(!value);
            CurrentOnlyText.SetActive(value);
        }
    }
}
