using System.Diagnostics.CodeAnalysis;

namespace VelkCore;

/// <summary>Preferences of those who work on the program. A player's copy has none.</summary>
public static class EditorPreferences
{
    public static bool HasKey<T>() => false;

    public static T Load<T>() => throw new NotSupportedException("Editor Only");

    public static bool TryLoad<T>([MaybeNullWhen(false)] out T result)
    {
        result = HasKey<T>() ? Load<T>() : default;
        return HasKey<T>();
    }
}
