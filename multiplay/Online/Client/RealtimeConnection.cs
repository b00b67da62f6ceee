using Ludaro.Online;

namespace VelkMultiplay.Realtime;

public static class RealtimeConnection
{
    /// <summary>Connects to the service, and ends with the first outcome.</summary>
    /// <param name="uniqueId">The id of this member in the room that it enters through this connection.</param>
    /// <param name="settings">The service.</param>
    /// <param name="options">What holds once connected.</param>
    /// <param name="authentication">Asked for each server that is spoken to.</param>
    /// <param name="token">Gives up.</param>
    public static async Task<Result<RealtimeLobbyConnection>> Connect(
        uint uniqueId, RealtimeConnectionSettings settings, RealtimeConnectionOptions options, IRealtimeAuthentication authentication,
        CancellationToken token = default)
    {
        var wrapper = new RealtimeNativeConnectionWrapper(uniqueId, authentication);
        using var givingUp = token.Register(() => wrapper.Client.Disconnect(DisconnectCause.ClientLogic));
        var connected = await wrapper.Client.Ask(() => Start(wrapper.Client), notice => notice switch
        {
            Welcome => Result.Success(true),
            Refused refused => Result.Failure<bool>(new RealtimeCustomAuthenticationFailedException(refused.Message)),
            ConnectionLost lost => Result.Failure<bool>(new RealtimeDisconnectException(lost.Cause, lost.Details)),
            _ => null,
        });
        if (connected.IsSuccess)
        {
            wrapper.Client.DisconnectTimeout = options.DisconnectTimeout;
            return Result.Success(new RealtimeLobbyConnection(wrapper));
        }
        wrapper.Dispose();
        return Result.Failure<RealtimeLobbyConnection>(connected.Exception!);

        bool Start(RealtimeClient client)
        {
            client.Connect(settings);
            return true;
        }
    }
}
