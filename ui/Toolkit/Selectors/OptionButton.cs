using R3;
using Ui.Text;
using Ui.UiElements;

namespace Ui;

/// <summary>One choice of a setting.</summary>
public sealed record OptionButtonItem(string Text, bool NewBadge = false);

/// <summary>A setting on a button: the label shows the present choice.</summary>
public sealed class OptionButton
{
    public required UiText Title { get; init; }

    /// <summary>Shows "title: choice" instead of the choice alone.</summary>
    public bool ShowTitle { get; init; } = true;

    /// <summary>Empty until the window has made it.</summary>
    public required ReadOnlyReactiveProperty<TextButtonUiElements?> Button { get; init; }

    public required OptionButtonItem[] Options { get; init; }

    public int Current { get; set; }

    /// <summary>Makes a new choice count, and keeps it.</summary>
    public required Func<int, Task> Apply { get; init; }

    public bool EnableSe { get; init; } = true;

    /// <summary>Says why the setting can't be changed here.</summary>
    public MessageDialogText? SpecialDialog { get; init; }

    public int CurrentInRange => Math.Clamp(Current, 0, Math.Max(Options.Length - 1, 0));

    public void UpdateText(ICategoryTranslator<UiText> translator)
    {
        if (Button.CurrentValue is not { } button || Options.Length == 0)
            return;
        var choice = Options[CurrentInRange].Text;
        button.Text = ShowTitle ? translator.Get(UiText.LabelAndValue, translator.Get(Title), choice) : choice;
    }
}
