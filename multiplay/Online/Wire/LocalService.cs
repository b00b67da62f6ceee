namespace Ludaro.Online;

/// <summary>What the program and the service agree on when both run on one machine and nothing is set.</summary>
public static class LocalService
{
    public const string ApplicationId = "5e1d0a52-6c0b-4c58-9f0f-3b6c1f1c7a10";

    public const int RoomPort = 7350;

    public const int ConfigurationPort = 7351;

    public static Uri Rooms { get; } = new($"tcp://127.0.0.1:{RoomPort}");

    public static Uri Configuration { get; } = new($"http://127.0.0.1:{ConfigurationPort}");

    /// <summary>Known to everybody, so good for nothing else than this machine.</summary>
    public static byte[] Key { get; } = [.. Enumerable.Range(1, 64).Select(number => (byte)number)];
}
