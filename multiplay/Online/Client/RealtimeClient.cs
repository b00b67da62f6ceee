using Ludaro.Engine;
using Ludaro.Online;
using R3;

namespace VelkMultiplay.Realtime;

/// <summary>
/// The program's side of the service. All of it belongs to the main thread: <see cref="Service"/> brings in what has arrived and tells
/// the listeners.
/// </summary>
public sealed class RealtimeClient(string nickname, IRealtimeAuthentication authentication)
{
    private const int BeatInterval = 3000;

    /// <summary>A cable may be out for a moment, and the address with it.</summary>
    private const int TimeToComeBack = 8000;

    /// <summary>Tells the service which connections come from this run of the program.</summary>
    private static readonly Guid Run = Guid.NewGuid();

    private Action<INotice>[] listeners = [];
    private ServiceLine? line;
    private RealtimeConnectionSettings? settings;
    private string? wantedRoom;
    private long lastBeat;

    public string Region => settings?.Region ?? "";

    public bool IsConnected { get; private set; }

    /// <summary>The room as it was entered; none outside.</summary>
    public Entered? Room { get; private set; }

    public int RoomsCount { get; private set; }

    /// <summary>Milliseconds of silence after which the service counts as lost.</summary>
    public int DisconnectTimeout { get; set; } = 15000;

    public void Connect(RealtimeConnectionSettings settings)
    {
        this.settings = settings;
        line = new ServiceLine(settings.Servers, CreateLogin());
    }

    /// <summary>Once a frame.</summary>
    public void Service()
    {
        while (line?.TryTake(out var notice) == true)
            MainLoop.Current.Guard(() => Handle(notice));
        if (line == null)
            return;
        var now = Environment.TickCount64;
        if (IsConnected && now - lastBeat > BeatInterval)
        {
            lastBeat = now;
            line.Send(new Ping());
        }
        var silence = now - line.LastHeard;
        if (IsConnected && (silence > DisconnectTimeout || (silence > TimeToComeBack && line.HasMoved)))
            Disconnect(DisconnectCause.Timeout);
    }

    /// <summary>False when there is no connection.</summary>
    public bool Send(IRequest request)
    {
        if (!IsConnected)
            return false;
        wantedRoom = (request as JoinRoom)?.Name ?? wantedRoom;
        line!.Send(request);
        return true;
    }

    /// <summary>Calls the listener for every notice until disposed.</summary>
    public IDisposable Listen(Action<INotice> listener)
    {
        listeners = [.. listeners, listener];
        return Disposable.Create(() => listeners = [.. listeners.Where(other => other != listener)]);
    }

    /// <summary>The listeners hear of it at once.</summary>
    public void Disconnect(DisconnectCause cause, string details = "")
    {
        if (line == null)
            return;
        line.Close();
        (line, IsConnected, Room) = (null, false, null);
        Tell(new ConnectionLost(cause, details));
    }

    private Login CreateLogin()
    {
        var values = authentication.GetAuthValues();
        return new Login(
            settings!.ApplicationId, settings.ApplicationVersion, nickname, values.Secret,
            values.UserId, values.Parameters.ToDictionary(parameter => parameter.Name, parameter => parameter.Value), Run);
    }

    private void Handle(INotice notice)
    {
        switch (notice)
        {
            case Ping:
                return;
            case Welcome when IsConnected:
                line!.Send(new JoinRoom(wantedRoom!));
                return;
            case Welcome welcome:
                (IsConnected, RoomsCount) = (true, welcome.RoomsCount);
                break;
            case Elsewhere other:
                line!.Close();
                line = new ServiceLine([new Uri(other.Server)], CreateLogin());
                return;
            case Entered room:
                Room = room;
                break;
            case RoomList list:
                RoomsCount = list.RoomsCount;
                break;
            case ConnectionLost lost:
                Disconnect(lost.Cause, lost.Details);
                return;
        }
        Tell(notice);
    }

    private void Tell(INotice notice)
    {
        foreach (var listener in listeners)
            MainLoop.Current.Guard(() => listener(notice));
    }
}
