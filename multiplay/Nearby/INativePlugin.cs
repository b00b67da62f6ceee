namespace VelkMultiplay.Ble;

/// <summary>How a platform reaches devices nearby. It tells what happens in lines that <see cref="NativeMessage"/> reads.</summary>
internal interface INativePlugin : IDisposable
{
    /// <param name="receiveMessage">Takes a line, on the main thread.</param>
    /// <param name="receiveException">Takes the text of a failure after which nothing goes on.</param>
    bool Initialize(Action<string> receiveMessage, Action<string> receiveException);

    /// <summary>Whether the system lets the program reach others.</summary>
    Task<bool> CheckPermission();

    Task<bool> CheckPowerOn();

    void StartScan();

    void StopScan();

    void ConnectToPeripheral(string address);

    void DisconnectFromPeripheral(string address);

    void WriteToPeripheral(string address, byte[] payload);

    bool NotifyCentral(string address, byte[] payload);

    void StartPeripheral();

    void StopPeripheral();

    void StartAdvertising(string roomCode);

    void StopAdvertising();

    void DisposeConnection();
}
