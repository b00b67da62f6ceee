using System.Globalization;
using System.Text;
using Ludaro.Engine;
using R3;
using VelkCore;
using VelkCore.Repository;

namespace VelkUi;

/// <summary>A text field with a filter and a limit in which wide characters count more than Latin ones.</summary>
public sealed class VelkInputField : VelkSelectable
{
    private readonly Subject<Unit> onSelect = new();
    private readonly Subject<Unit> onEndEdit = new();
    private readonly Subject<Unit> onSubmit = new();
    private readonly Subject<Unit> onCancel = new();
    private readonly ReactiveProperty<string> value = new("");

    public override Observable<Unit> OnSelect => onSelect;

    /// <summary>The writing is over, by whatever means.</summary>
    public Observable<Unit> OnEndEdit => onEndEdit;

    /// <summary>Ended with Enter.</summary>
    public Observable<Unit> OnSubmit => onSubmit;

    /// <summary>Ended with Escape.</summary>
    public Observable<Unit> OnCancel => onCancel;

    public ReadOnlyReactiveProperty<string> OnValueChanged => value;

    public override bool IsActive => !Object.IsDestroyed && Object.ActiveInTree && Raw.Interactable;

    public InputField Raw => field ??= Object.Get<InputField>()
        ?? throw new InvalidOperationException($"{Object.FullPath} takes no text.");

    public RectTransform LayoutRect => Object.Rect;

    public VelkText? TextComponent => Raw.Label?.Object.Get<VelkText>();

    public VelkText? PlaceholderComponent => Raw.Placeholder?.Object.Get<VelkText>();

    [NotCopied]
    public string Text
    {
        get => Raw.Text;
        set => Raw.Text = value;
    }

    public TextValidation Validation { get; set; }

    [NotCopied]
    public bool BestFit
    {
        get => TextComponent is { RichBestFit: true };
        set
        {
            foreach (var text in new[] { TextComponent, PlaceholderComponent })
                text?.RichBestFit = value;
        }
    }

    public bool MultiLine => Raw.MultiLine;

    /// <summary>The longest text, weighed by the two lengths below; 0 for any.</summary>
    public int CharacterSpecialLengthLimit { get; set; }

    public int CharacterAlphabetSpecialLength { get; set; } = 1;

    public int CharacterOtherSpecialLength { get; set; } = 2;

    public void SetActive(bool active) => Object.Active = active;

    /// <summary>Begins the writing.</summary>
    public override void Select()
    {
        if (!IsActive || !IsMeant)
            return;
        Core.Host.Presses.NoteAnswer();
        ShowKeyboard();
    }

    public override void Unselect() => Raw.Deselect();

    public void ShowKeyboard()
    {
        if (Static.Repository.TryLoad(Tag<TextSelectEvent>.Type, out var entry))
            Ask(entry, Object.Lifetime).Detach();
        else
            Raw.Select();
    }

    /// <summary>The character to write after the text for one that was typed, or none.</summary>
    public Rune? OnValidateInput(string text, Rune typed) =>
        IsPlain(typed) && Fits(text + typed) ? Validation.Filter(typed) : null;

    /// <summary>Filters the whole text again: it may have come in one piece.</summary>
    public void OnValidateInputFull()
    {
        var valid = "";
        foreach (var rune in Text.EnumerateRunes())
            valid += OnValidateInput(valid, rune);
        Text = valid;
    }

    protected override void OnCreated()
    {
        (Raw.Events, Raw.Clipboard) = (Core.Host.Ui, Core.Host.Clipboard);
        Raw.Filter = OnValidateInput;
        Raw.Changed += text => value.Value = text;
        Raw.Selected += () => onSelect.OnNext(Unit.Default);
        Raw.EndEdit += () => End(onEndEdit);
        Raw.Submitted += () => End(onSubmit);
        Raw.Cancelled += () => onCancel.OnNext(Unit.Default);
    }

    /// <summary>No marks that join the letter before them, nothing that takes two units, and no Escape.</summary>
    private static bool IsPlain(Rune typed) => typed is { IsBmp: true, Value: not 27 } && Rune.GetUnicodeCategory(typed)
        is not (UnicodeCategory.NonSpacingMark or UnicodeCategory.SpacingCombiningMark or UnicodeCategory.EnclosingMark);

    private bool Fits(string text) => CharacterSpecialLengthLimit < 1
        || text.SpecialCount(CharacterAlphabetSpecialLength, CharacterOtherSpecialLength) <= CharacterSpecialLengthLimit;

    private void End(Subject<Unit> told)
    {
        OnValidateInputFull();
        told.OnNext(Unit.Default);
        Unselect();
    }

    private async Task Ask(TextSelectEvent entry, CancellationToken token)
    {
        var (handled, text) = await entry.Event(this, token);
        token.ThrowIfCancellationRequested();
        if (!handled)
        {
            Raw.Select();
        }
        else if (text != null)
        {
            Text = text;
            OnValidateInputFull();
            onSubmit.OnNext(Unit.Default);
        }
    }
}

/// <summary>Another way to enter a text than the field itself, for players without a keyboard.</summary>
public sealed record TextSelectEvent(Func<VelkInputField, CancellationToken, Task<(bool Handled, string? Text)>> Event)
    : IStorable<TextSelectEvent, VolatileStorage>;
