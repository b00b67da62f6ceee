/*
 * Connects the rooms to one platform plugin and turns its callbacks into streams. Connect claims
 * the single place, starts the plugin, runs the checks and then leaves WatchPower running until
 * disposal. Lines from the plugin are parsed and published as messages, failures as exceptions,
 * and most commands go straight through to the plugin.
 */
using R3;

namespace VelkMultiplay.Ble;

/// <summary>The bridge to the platform's plugin. There is one at a time.</summary>
public sealed class NativeController : DisposableDisposer, INativeController
{
    /// <summary>A cable or an access point may be away for a moment. Links stand it as long as their heartbeats do.</summary>
    internal const int SecondsWithoutPower = 20;

    private static NativeController? started;

    private readonly INativePlugin plugin;
    private readonly Subject<BleNativeException> exceptions = new();
    private readonly Subject<NativeMessage> messages = new();

    private NativeController(INativePlugin plugin)
    {
        this.plugin = plugin;
        // Frees the place, so that Connect can succeed again after disposal.
        Disposable.Create(() => started = null).AddTo(this);
        plugin.AddTo(this);
        exceptions.AddTo(this);
        messages.AddTo(this);
    }

    public Observable<BleNativeException> ExceptionStream => exceptions;

    public Observable<NativeMessage> MessageStream => messages;

    public static Task<Result<INativeController>> Connect() => Connect(new NetworkPlugin());

    internal static async Task<Result<INativeController>> Connect(INativePlugin plugin)
    {
        if (started != null)
            return Result.Failure<INativeController>(new InvalidOperationException("The bridge is already started."));
        // Claimed before the first await, so that a second call made during the checks is refused.
        var controller = started = new NativeController(plugin);
        var ready = await controller.Start();
        if (!ready.IsSuccess)
        {
            // Also clears started, so a failed start, for instance with the power off, can be
            // tried again.
            controller.Dispose();
            return Result.Failure<INativeController>(ready.Exception!);
        }
        // Starts only after the checks have passed, so the watch begins with power that was there
        // a moment ago.
        controller.WatchPower(controller.CreateCancellationToken()).Detach();
        return Result.Success<INativeController>(controller);
    }

    public async Task<Result> CheckPermission() => Check(await plugin.CheckPermission(), ZaboMessageExceptionType.ErrorBleIos);

    public async Task<Result> CheckBluetoothPowerOn() => Check(await plugin.CheckPowerOn(), ZaboMessageExceptionType.ErrorBleEnabled);

    /// <summary>No desktop asks for it.</summary>
    public Task<Result> CheckLocationEnabled() => Task.FromResult(Result.Success());

    public void StartScan() => plugin.StartScan();

    public void StopScan() => plugin.StopScan();

    public void ConnectToPeripheral(string address) => plugin.ConnectToPeripheral(address);

    public void DisconnectFromPeripheral(string address) => plugin.DisconnectFromPeripheral(address);

    public void WriteToPeripheral(string address, byte[] payload) => plugin.WriteToPeripheral(address, payload);

    public bool NotifyCentral(string address, byte[] payload) => plugin.NotifyCentral(address, payload);

    public void StartPeripheral() => plugin.StartPeripheral();

    public void StopPeripheral() => plugin.StopPeripheral();

    public void StartAdvertising(string roomCode) => plugin.StartAdvertising(roomCode);

    public void StopAdvertising() => plugin.StopAdvertising();

    public void DisposeConnection() => plugin.DisposeConnection();

    private async Task<Result> Start()
    {
        try
        {
            return plugin.Initialize(ReceiveMessage, ReceiveException)
                ? await this.CheckAll()
                : Result.Failure(new InvalidOperationException("Failed to initialize"));
        }
        catch (Exception failure)
        {
            // Whatever the plugin throws becomes a failure, so that Connect gets to dispose the
            // controller instead of leaving the place taken.
            return Result.Failure(failure);
        }
    }

    private static Result Check(bool isFine, ZaboMessageExceptionType failure) =>
        isFine ? Result.Success() : Result.Failure(new ZaboMessageException(failure));

    /// <summary>
    /// One line that can't be read is noted; what follows still counts. What the plugin was doing when the bridge ended concerns nobody.
    /// </summary>
    private void ReceiveMessage(string line)
    {
        if (IsDisposed)
            return;
        if (NativeMessage.TryParse(line, out var message))
            messages.OnNext(message);
        else
            MainLoop.Current.Noted($"NativeMessageParseError {line}");
    }

    private void ReceiveException(string message)
    {
        if (!IsDisposed)
            exceptions.OnNext(new BleNativeException(message));
    }

    /// <summary>
    /// Asks about once a second and reports when the power has been away too long. After a good
    /// check the count is 0; the first failed check in a row sees 1 and the twentieth sees 20,
    /// which sends BluetoothTurnOff. It is sent again each round until the power is back, so
    /// receivers have to expect repeats.
    /// </summary>
    private async Task WatchPower(CancellationToken token)
    {
        for (var secondsWithout = 0; ; secondsWithout++)
        {
            if (await plugin.CheckPowerOn())
                secondsWithout = 0;
            // The controller may have been disposed while the plugin was answering; without this
            // the message could go to a subject that is disposed too.
            token.ThrowIfCancellationRequested();
            if (secondsWithout >= SecondsWithoutPower)
                messages.OnNext(new NativeMessage(NativeMessageType.BluetoothTurnOff, "", 0, ""));
            await Frame.Delay(1, token);
        }
    }
}
