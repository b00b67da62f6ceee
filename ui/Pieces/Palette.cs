using Ludaro.Engine;

namespace Ludaro.Ui.Pieces;

/// <summary>The colours of all windows.</summary>
public static class Palette
{
    public static Color Paper { get; } = Color.Hex("FFFFFF");

    public static Color Ink { get; } = Color.Hex("262A45");

    public static Color Quiet { get; } = Color.Hex("737892");

    /// <summary>What belongs to the player.</summary>
    public static Color Mine { get; } = Color.Hex("FFEB04");

    /// <summary>What can be done now, as a button's upper and lower edge.</summary>
    public static (Color Upper, Color Lower) Blue { get; } = (Color.Hex("63BBF6"), Color.Hex("3A90E0"));

    public static (Color Upper, Color Lower) Orange { get; } = (Color.Hex("FFAB38"), Color.Hex("FF8700"));

    public static Color Number { get; } = Color.Hex("2E95F0");
}
