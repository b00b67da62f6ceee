namespace VelkMultiplay.Ble;

internal static class ControllerChecks
{
    /// <summary>Whether others can be reached; the first thing in the way is the failure.</summary>
    public static async Task<Result> CheckAll(this INativeController controller)
    {
        var result = await controller.CheckPermission();
        if (result.IsSuccess)
            result = await controller.CheckBluetoothPowerOn();
        return result.IsSuccess ? await controller.CheckLocationEnabled() : result;
    }

    /// <summary>Ends what an earlier room has left running.</summary>
    public static void StopAll(this INativeController controller)
    {
        controller.StopScan();
        controller.StopAdvertising();
        controller.StopPeripheral();
    }
}
