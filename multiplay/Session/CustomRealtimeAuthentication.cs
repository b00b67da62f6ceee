using Ludaro.Online;
using VelkMultiplay.Realtime;

namespace Multiplay;

/// <summary>Tells the online service who plays, and proves that this program asks.</summary>
public sealed class CustomRealtimeAuthentication : IRealtimeAuthentication
{
    /// <summary>The same at every attempt: by it the service knows who comes back.</summary>
    private readonly UserId user = UserProfile.Get().UserId;
    private readonly DeviceKey device = DeviceKey.Get();

    public static byte[] Key => OnlineSettings.Current.Key;

    public static byte[] GetToken(long count) => AccessToken.Create(Key, count);

    public RealtimeAuthenticationValues GetAuthValues() => new(user.Value, device.GetSecret(user),
    [
        ("platform", PlatformUtil.GetPlatform().ToString()),
        ("version", ZaboCore.Version.ToInt(ZaboCore.Version.ApplicationVersion()).ToString()),
        ("token", Convert.ToBase64String(GetToken(AccessToken.PeriodOf(DateTimeOffset.UtcNow)))),
    ]);
}
