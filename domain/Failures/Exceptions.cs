namespace ZaboCore;

/// <summary>The online service did not accept the player; the message is its reason.</summary>
public sealed class CustomAuthenticationFailedException(string message) : Exception(message);

public sealed class ZaboRequireUpdateException(string requireVersion, string currentVersion) : Exception
{
    public string RequireVersion { get; } = requireVersion;

    public string CurrentVersion { get; } = currentVersion;
}

public enum ZaboMessageExceptionType
{
    ErrorBleAndroid11,
    ErrorBleAndroid12,
    ErrorBleIos,
    ErrorBleEnabled,
    ErrorBleAndroidLocationEnabled,
}

/// <summary>A failure for which there is a text of the same name.</summary>
public sealed class ZaboMessageException(ZaboMessageExceptionType type) : Exception
{
    public ZaboMessageExceptionType Type { get; } = type;
}

/// <summary>Ends the program after the player was told why.</summary>
public sealed class ZaboForceFinishException(string message) : Exception(message);
