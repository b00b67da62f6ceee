using Ludaro.Engine;
using R3;

namespace VelkMultiplay.Realtime;

/// <summary>Owns one client and services it each frame, until nobody holds it any more.</summary>
public sealed class RealtimeNativeConnectionWrapper : DisposableDisposer
{
    private int holders;

    public RealtimeNativeConnectionWrapper(uint uniqueId, IRealtimeAuthentication authentication)
    {
        Client = new RealtimeClient(uniqueId.ToString(), authentication);
        Service(this.CreateCancellationToken()).Detach();
        Disposable.Create(() => Client.Disconnect(DisconnectCause.ClientLogic)).AddTo(this);
    }

    public RealtimeClient Client { get; }

    /// <summary>Keeps the connection until disposed; the last one to go ends it.</summary>
    public IDisposable Hold()
    {
        holders++;
        return Disposable.Create(() =>
        {
            if (--holders == 0)
                Dispose();
        });
    }

    private async Task Service(CancellationToken token)
    {
        while (!token.IsCancellationRequested)
        {
            Client.Service();
            await Frame.Next(token);
        }
    }
}
