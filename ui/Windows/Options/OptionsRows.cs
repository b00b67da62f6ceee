namespace Ui.Window;

/// <summary>The kinds of rows that pages of the options have.</summary>
internal static class OptionsRows
{
    /// <summary>A row to press.</summary>
    public static void AddButton(
        this UiList<OptionsElementUiElements>.Editor rows, IModel model, string label, Func<Task> press, Se se = Se.Submit,
        bool current = false, bool newBadge = false) => rows.Add(row =>
        {
            row.Show(OptionsElementType.Button);
            row.Button.Text = label;
            (row.Current.Active, row.NewBadge.Active) = (current, newBadge);
            row.Button.Button.Silent = se == Se.None;
            row.Button.OnClickEvent(model, se, press);
        });

    /// <summary>A row to read.</summary>
    public static void AddText(this UiList<OptionsElementUiElements>.Editor rows, string text) => rows.Add(row =>
    {
        row.Show(OptionsElementType.Text);
        row.Text.Text = text;
    });

    /// <summary>A row with a setting.</summary>
    public static OptionButton AddChoice<T>(
        this UiList<OptionsElementUiElements>.Editor rows, UiText title, (string Text, T Value)[] choices, T current, Func<T, Task> apply,
        bool showTitle = true, bool enableSe = true)
    {
        var button = new ReactiveProperty<TextButtonUiElements?>();
        rows.Add(row =>
        {
            row.Show(OptionsElementType.Button);
            button.Value = row.Button;
            Disposable.Create(() => button.Value = null).AddTo(row);
        });
        return new OptionButton
        {
            Title = title,
            ShowTitle = showTitle,
            Button = button,
            Options = [.. choices.Select(choice => new OptionButtonItem(choice.Text))],
            Current = Array.FindIndex(choices, choice => EqualityComparer<T>.Default.Equals(choice.Value, current)),
            Apply = index => apply(choices[index].Value),
            EnableSe = enableSe,
        };
    }

    /// <summary>A row with a setting that is applied at once.</summary>
    public static OptionButton AddChoice<T>(
        this UiList<OptionsElementUiElements>.Editor rows, UiText title, (string Text, T Value)[] choices, T current, Action<T> set,
        bool showTitle = true) => rows.AddChoice(
            title, choices, current,
            value =>
            {
                set(value);
                return Task.CompletedTask;
            },
            showTitle);

    /// <summary>The choices of a switch.</summary>
    public static (string Text, bool Value)[] OnOff(ICategoryTranslator<UiText> translator) =>
        [(translator.Get(UiText.ConfigEnable), true), (translator.Get(UiText.ConfigDisable), false)];

    /// <summary>Makes a row of this kind, without the marks of the entry that it showed before.</summary>
    public static void Show(this OptionsElementUiElements row, OptionsElementType type)
    {
        row.Type = type;
        row.Current.Active = row.NewBadge.Active = false;
    }
}
