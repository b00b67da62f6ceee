using Ludaro.Engine;
using Zabo.Scene;

namespace Ludaro.Soak;

/// <summary>The whole program, through all menus and into any game and back, with gamepads that are plugged in and out.</summary>
internal sealed class MenusPlace : IPlace
{
    private const double Seconds = 3000;
    private const double LongestStill = 600;
    private const int FramesBetweenLooks = 20;

    private readonly WholeProgram program = new();
    private readonly Random random;
    private readonly Gamepad?[] pads = new Gamepad?[2];
    private int frames;

    public MenusPlace(Random random)
    {
        this.random = random;
        Hand = new RandomHand(program, random, staysAtTable: false);
        Hand.Devices.Add(program.Keyboard);
        for (var i = 0; i < pads.Length; i++)
            Plug(i);
        program.Open(random.Next(3) == 0 ? null
            : new DebugEntrance(DebugEnterMode.OfflineLobby) { Computers = random.Next(3), People = random.Next(1, 4) });
    }

    public RandomHand Hand { get; }

    public bool Step()
    {
        if (random.Next(10_000) == 0)
            Plug(random.Next(pads.Length));
        Hand.Step();
        if (++frames % FramesBetweenLooks == 0 && program.Texts is var texts && Hand.IsStuck(texts, LongestStill))
            throw new TimeoutException($"Nothing happens any more: {texts}");
        return Hand.Time < Seconds;
    }

    public void Dispose() => program.Dispose();

    /// <summary>In, or out if it is in.</summary>
    private void Plug(int number)
    {
        if (pads[number] is { } pad)
        {
            Hand.Devices.Remove(pad);
            program.Do(() => program.Host.Input.Disconnect(pad));
            pads[number] = null;
        }
        else
        {
            pads[number] = pad = new Gamepad(200 + number, $"pad {number + 1}", number == 0 ? GamepadFamily.Xbox : GamepadFamily.PlayStation);
            program.Do(() => program.Host.Input.Connect(pad));
            Hand.Devices.Add(pad);
        }
        Hand.Note($"{pad.Name} {(pads[number] == null ? "out" : "in")}");
    }
}
