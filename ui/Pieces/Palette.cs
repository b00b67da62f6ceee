using Ludaro.Engine;

namespace Ludaro.Ui.Pieces;

/// <summary>A colour at the upper and at the lower edge.</summary>
public readonly record struct Shade(Color Upper, Color Lower)
{
    public static implicit operator Shade(Color color) => new(color, color);

    public static implicit operator Shade((Color Upper, Color Lower) shade) => new(shade.Upper, shade.Lower);
}

/// <summary>The colours of all windows.</summary>
public static class Palette
{
    public static Color Paper { get; } = Color.Hex("FFFFFF");

    /// <summary>What lies on paper: wells, rows, quiet buttons.</summary>
    public static Color Mist { get; } = Color.Hex("E9EDF6");

    public static Color Ink { get; } = Color.Hex("262A45");

    public static Color Quiet { get; } = Color.Hex("737892");

    /// <summary>What belongs to the player.</summary>
    public static Color Mine { get; } = Color.Hex("FFEB04");

    /// <summary>Every answer.</summary>
    public static Shade Blue { get; } = (Color.Hex("3B8FEA"), Color.Hex("1F69CC"));

    /// <summary>Calls the player whose turn it is, and the winner. Only letters of 16 units and more can be read on it.</summary>
    public static Shade Orange { get; } = (Color.Hex("F58220"), Color.Hex("D95B00"));

    /// <summary>What ends something.</summary>
    public static Shade Red { get; } = (Color.Hex("E5404F"), Color.Hex("C81E33"));

    /// <summary>A ground on which blue and white stand out.</summary>
    public static Shade Night { get; } = (Color.Hex("343A70"), Color.Hex("1C1F42"));

    public static Color Number { get; } = Color.Hex("2E95F0");

    /// <summary>The plate of a title; it is seen on dark ground too.</summary>
    public static Shade Title { get; } = (Color.Hex("444C85"), Color.Hex("2C3160"));

    /// <summary>Lies between a window and the table, so that the window can be read.</summary>
    public static Color Veil { get; } = Color.Hex("131836B8");
}
