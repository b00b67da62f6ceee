using R3;

namespace VelkMultiplay.Ble;

/// <summary>
/// Reaches devices nearby. A guest is the peripheral: it advertises the code of the table that it looks for. A host is the central: it
/// scans for its own code and connects to whoever advertises it.
/// </summary>
public interface INativeController : IDisposable
{
    /// <summary>Failures after which nothing goes on.</summary>
    Observable<BleNativeException> ExceptionStream { get; }

    Observable<NativeMessage> MessageStream { get; }

    Task<Result> CheckPermission();

    Task<Result> CheckBluetoothPowerOn();

    Task<Result> CheckLocationEnabled();

    void StartScan();

    void StopScan();

    void ConnectToPeripheral(string address);

    void DisconnectFromPeripheral(string address);

    /// <summary>A <see cref="NativeMessageType.WriteResponse"/> follows. One write to each address at a time.</summary>
    void WriteToPeripheral(string address, byte[] payload);

    /// <summary>False while the last one is still on its way; a <see cref="NativeMessageType.NotifyReady"/> follows.</summary>
    bool NotifyCentral(string address, byte[] payload);

    void StartPeripheral();

    void StopPeripheral();

    void StartAdvertising(string roomCode);

    void StopAdvertising();

    void DisposeConnection();
}

public sealed class BleNativeException(string message) : Exception(message);
