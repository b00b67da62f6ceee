namespace PlatformEvent;

/// <summary>Keeps an invitation until the player has answered it, and an accepted one until the program can follow it.</summary>
public static class InviteSubscriber
{
    private static readonly ReactiveProperty<Invitation?> Pending = new();
    private static Invitation? accepted;

    public static ReadOnlyReactiveProperty<Invitation?> Receive => Pending;

    /// <summary>An invitation that has started the program is accepted already. From then on the platform is asked every second.</summary>
    public static void Initialize()
    {
        (Pending.Value, accepted) = (null, null);
        SetReceive(FetchFirstOne());
        ProcessReceive(accept: true);
        Watch(Core.Host.Scene.Root.Lifetime).Detach();
    }

    /// <summary>One at a time: further ones are not taken.</summary>
    public static void SetReceive(Invitation? invitation)
    {
        if (Pending.Value == null && accepted == null)
            Pending.Value = invitation;
    }

    public static void SetDebug(Invitation invitation) => SetReceive(invitation);

    public static void ProcessReceive(bool accept)
    {
        if (accept)
            accepted = Pending.Value ?? accepted;
        Pending.Value = null;
    }

    public static bool AcceptedTryPop(out Invitation? invitation)
    {
        (invitation, accepted) = (accepted, null);
        return invitation != null;
    }

    public static Invitation? Fetch() => PlatformServices.FetchInvitation?.Invoke();

    public static Invitation? FetchFirstOne() => Fetch();

    private static async Task Watch(CancellationToken token)
    {
        while (true)
        {
            await Frame.Delay(1, token);
            SetReceive(Fetch());
        }
    }
}
