/*
 * Stands in for Bluetooth between devices in one process, so that multiplayer code can run against
 * INativeController without radio. Air keeps the devices and the size limit; a Device acts as
 * host, guest or both and finds the others by address. Calls change the links and the scanning or
 * advertising state at once, but what a device hears is posted to the main loop and arrives
 * through MessageStream afterwards. A test can make notifications fail for a while or read the raw
 * bytes in Received.
 */
using Ludaro.Engine;
using R3;
using VelkCore;
using VelkMultiplay.Ble;

namespace Ludaro.Multiplay.Tests;

/// <summary>Devices that reach each other in memory, with links of one size.</summary>
internal sealed class Air(int mtu)
{
    private readonly List<Device> devices = [];

    /// <summary>What one message on a link may carry.</summary>
    private int Mtu => mtu;

    /// <summary>
    /// Addresses must differ, because a lookup by address fails when it finds two devices or none.
    /// </summary>
    public Device Add(string address)
    {
        var device = new Device(this, address);
        devices.Add(device);
        return device;
    }

    /// <summary>One of them, which takes part by the rules or does what a test says.</summary>
    internal sealed class Device(Air air, string address) : INativeController
    {
        private readonly Subject<BleNativeException> exceptions = new();
        private readonly Subject<NativeMessage> messages = new();
        /// <summary>
        /// Kept on both sides: a link counts as long as each device has the other in its set.
        /// </summary>
        private readonly HashSet<Device> links = [];
        /// <summary>
        /// The advertised room code; null while the device is not advertising.
        /// </summary>
        private string? code;
        private bool isScanning;

        public Observable<BleNativeException> ExceptionStream => exceptions;

        public Observable<NativeMessage> MessageStream => messages;

        public string Address => address;

        /// <summary>The next notifications that find the link busy.</summary>
        public int Refusals { get; set; }

        /// <summary>What was written here or notified, as it came.</summary>
        public List<byte[]> Received { get; } = [];

        public Task<Result> CheckPermission() => Task.FromResult(Result.Success());

        public Task<Result> CheckBluetoothPowerOn() => Task.FromResult(Result.Success());

        public Task<Result> CheckLocationEnabled() => Task.FromResult(Result.Success());

        /// <summary>
        /// Reports those already advertising, while StartAdvertising tells those already scanning,
        /// so the two sides find each other in either order.
        /// </summary>
        public void StartScan()
        {
            isScanning = true;
            foreach (var device in air.devices.Where(device => device.code != null))
                Hear(NativeMessageType.ScanResponse, device, device.code!);
        }

        public void StopScan() => isScanning = false;

        public void ConnectToPeripheral(string address)
        {
            var guest = Find(address);
            links.Add(guest);
            guest.links.Add(this);
            // Both ends learn the link's size as text, such as "20" for an Air of 20.
            guest.Hear(NativeMessageType.ConnectedByCentral, this, $"{air.Mtu}");
            Hear(NativeMessageType.ConnectResponse, guest, $"{air.Mtu}");
        }

        public void DisconnectFromPeripheral(string address) => Cut(Find(address), NativeMessageType.DisconnectedFromCentral);

        public void WriteToPeripheral(string address, byte[] payload)
        {
            // A payload that is empty or larger than the link fails the test here, at the sender,
            // instead of being cut or split.
            Assert.InRange(payload.Length, 1, air.Mtu);
            Find(address).Receive(NativeMessageType.WrittenByCentral, this, payload);
            Hear(NativeMessageType.WriteResponse, Find(address));
        }

        public bool NotifyCentral(string address, byte[] payload)
        {
            Assert.InRange(payload.Length, 1, air.Mtu);
            // With Refusals at 1, the first notification returns false and delivers nothing,
            // NotifyReady follows later, and the next attempt goes through.
            if (Refusals > 0)
            {
                Refusals--;
                MainLoop.Current.Post(_ => Hear(NativeMessageType.NotifyReady, Find(address)), null);
                return false;
            }
            Find(address).Receive(NativeMessageType.ReadResponse, this, payload);
            return true;
        }

        public void StartPeripheral() => Hear(NativeMessageType.StartPeripheralResult, this);

        public void StopPeripheral()
        {
            // Goes over a copy, because Cut takes devices out of the set on the way.
            foreach (var host in links.ToArray())
                Cut(host, NativeMessageType.DisconnectedFromPeripheral);
        }

        public void StartAdvertising(string roomCode)
        {
            code = roomCode;
            Hear(NativeMessageType.AdvertiseResult, this);
            foreach (var host in air.devices.Where(device => device.isScanning))
                host.Hear(NativeMessageType.ScanResponse, this, roomCode);
        }

        /// <summary>
        /// Only hides the room from later scans; existing links stay.
        /// </summary>
        public void StopAdvertising() => code = null;

        public void DisposeConnection()
        {
        }

        public void Dispose()
        {
        }

        /// <summary>Later in this frame, as from a real device.</summary>
        public void Hear(NativeMessageType type, Device from, string message = "") => MainLoop.Current.Post(
            _ => messages.OnNext(new NativeMessage(type, from.Address, 0, message)), null);

        /// <summary>
        /// Drops what comes from a device without a link. Otherwise the bytes are in Received at
        /// once, while the message with their Base64 text follows through the main loop.
        /// </summary>
        private void Receive(NativeMessageType type, Device from, byte[] payload)
        {
            if (!links.Contains(from))
                return;
            Received.Add(payload);
            Hear(type, from, Convert.ToBase64String(payload));
        }

        /// <summary>
        /// Takes the link out on both sides and tells only the other end. A second cut finds
        /// nothing to remove and so sends no second message.
        /// </summary>
        private void Cut(Device other, NativeMessageType ended)
        {
            if (links.Remove(other) && other.links.Remove(this))
                other.Hear(ended, this);
        }

        private Device Find(string address) => air.devices.Single(device => device.Address == address);
    }
}
