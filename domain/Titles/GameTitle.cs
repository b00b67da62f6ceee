namespace ZaboCore;

/// <summary>The games; saves and players know them by these numbers.</summary>
public enum GameTitle
{
    Zentro,
    Morvane,
    Tessaly,
    Ruskle,
    Pindle,
    Oskary,
    Ombrel,
    Halvex,
    Ferrow,
    Glimmet,
    Krandel,
    Tumbrix,
}
