using System.Text;

namespace VelkUi;

/// <summary>What can be written in a text field.</summary>
public enum TextValidation
{
    None,
    AlphanumericOnly,
    UpperAlphanumericOnly,

    /// <summary>Letters that look like digits become those digits.</summary>
    CodeOnly,
}

public static class TextValidationExtension
{
    /// <summary>The character to write for one that was typed, or none.</summary>
    public static Rune? Filter(this TextValidation validation, Rune typed)
    {
        if (validation == TextValidation.None)
            return typed;

        // Japanese and Chinese input methods write wide ones, too.
        if (typed.Value is >= '！' and <= '～')
            typed = new Rune(typed.Value - '！' + '!');
        if (!typed.IsAscii || !Rune.IsLetterOrDigit(typed))
            return null;
        var upper = Rune.ToUpperInvariant(typed);
        return validation switch
        {
            TextValidation.AlphanumericOnly => typed,
            TextValidation.UpperAlphanumericOnly => upper,
            _ => upper.Value switch { 'I' => new Rune('1'), 'O' => new Rune('0'), 'Z' => new Rune('2'), _ => upper },
        };
    }
}
