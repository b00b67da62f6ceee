using System.Globalization;

namespace VelkMultiplay.Ble;

public enum NativeMessageType
{
    /// <summary>Somebody advertises the code in the message.</summary>
    ScanResponse,

    /// <summary>The message is the size of the link: what one write may carry.</summary>
    ConnectResponse,
    WriteResponse,

    /// <summary>The peripheral has sent something, in Base64.</summary>
    ReadResponse,
    DisconnectedFromPeripheral,
    StartPeripheralResult,
    AdvertiseResult,

    /// <summary>The message is the size of the link: what one notification may carry.</summary>
    ConnectedByCentral,

    /// <summary>The central has sent something, in Base64.</summary>
    WrittenByCentral,
    NotifyReady,
    DisconnectedFromCentral,

    /// <summary>The device reaches nobody any more.</summary>
    BluetoothTurnOff,
}

/// <summary>Something has happened on the way to another device.</summary>
/// <param name="Type">What.</param>
/// <param name="Address">The other device.</param>
/// <param name="Error">0 for success.</param>
/// <param name="Message">What belongs to it, or nothing.</param>
public sealed record NativeMessage(NativeMessageType Type, string Address, int Error, string Message)
{
    private const int Fields = 4;

    public bool Success => Error == 0;

    /// <summary>Reads "type,address,error" or "type,address,error,message".</summary>
    public static bool TryParse(string line, out NativeMessage message)
    {
        message = null!;
        var fields = line.Split(',', Fields);
        if (fields.Length < Fields - 1
            || !Enum.TryParse(fields[0], out NativeMessageType type)
            || !int.TryParse(fields[2], NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var error))
            return false;
        message = new NativeMessage(type, fields[1], error, fields.Length == Fields ? fields[3] : "");
        return true;
    }

    /// <summary>The line that <see cref="TryParse"/> reads.</summary>
    public override string ToString() => $"{Type},{Address},{Error},{Message}";
}
