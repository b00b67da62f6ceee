namespace ZaboCore;

/// <summary>Short tunes, for which the music steps back. The games add theirs.</summary>
public enum Jingle
{
    None,
}
