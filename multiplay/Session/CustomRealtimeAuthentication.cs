using Ludaro.Online;
using VelkMultiplay.Realtime;

namespace Multiplay;

/// <summary>Tells the online service who plays, and proves that this program asks.</summary>
public sealed class CustomRealtimeAuthentication : IRealtimeAuthentication
{
    public static byte[] Key => OnlineSettings.Current.Key;

    public static byte[] GetToken(long count) => AccessToken.Create(Key, count);

    public RealtimeAuthenticationValues GetAuthValues() => new(UserProfile.Get().UserId.Value,
    [
        ("platform", PlatformUtil.GetPlatform().ToString()),
        ("version", ZaboCore.Version.ToInt(ZaboCore.Version.ApplicationVersion()).ToString()),
        ("token", Convert.ToBase64String(GetToken(AccessToken.PeriodOf(DateTimeOffset.UtcNow)))),
    ]);
}
