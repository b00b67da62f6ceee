using Ludaro.Stage.Samples.Windows;
using VelkSound;

namespace Ludaro.Testing;

/// <summary>The program with all that its windows need: texts, pictures, controllers and sounds.</summary>
public sealed class MenusProgram : TestProgram
{
    private const int ClipLength = 480;

    private static readonly Se[] AllSounds = [.. AddressableAssets.SeList.Keys];

    private static readonly Dictionary<UiControlInput, PadButton> Buttons = new()
    {
        [UiControlInput.Submit] = PadButton.South,
        [UiControlInput.Cancel] = PadButton.East,
        [UiControlInput.Triangle] = PadButton.North,
        [UiControlInput.Square] = PadButton.West,
        [UiControlInput.L1] = PadButton.LeftShoulder,
        [UiControlInput.R1] = PadButton.RightShoulder,
        [UiControlInput.Up] = PadButton.Up,
        [UiControlInput.Right] = PadButton.Right,
        [UiControlInput.Down] = PadButton.Down,
        [UiControlInput.Left] = PadButton.Left,
        [UiControlInput.Start] = PadButton.Start,
    };

    public MenusProgram()
    {
        Host.Sound.HasDevice = true;
        Do(() => Sounds.Create());
        Static.Repository.Save(new SoundHolder());
        for (var i = 0; i < AllSounds.Length; i++)
            ProvideSound(AddressableAssets.SeList[AllSounds[i]], StrengthOf(i));
        Await(() => SoundHolder.Load(AddressableAssets.SeList));
        Await(() => WindowContent.Prepare(Host));
        Canvas.Add<WindowManager>();
        Host.Input.Connect(Pad);
        Frames();
    }

    /// <summary>The one gamepad that is there from the beginning.</summary>
    public Gamepad Pad { get; } = new(100, "Pad", GamepadFamily.Other);

    /// <summary>Plugs in another gamepad.</summary>
    public Gamepad Connect(int number)
    {
        var pad = new Gamepad(100 + number, $"Pad {number}", GamepadFamily.Other);
        Do(() => Host.Input.Connect(pad));
        Frames();
        return pad;
    }

    public void Disconnect(Gamepad pad) => Do(() => Host.Input.Disconnect(pad));

    /// <summary>Everything below an object, at any depth.</summary>
    public static IEnumerable<SceneObject> Below(SceneObject item) =>
        item.Children.ToArray().SelectMany(child => Below(child).Prepend(child));

    /// <summary>What has begun to sound since this was asked last.</summary>
    public Se[] Heard()
    {
        var samples = new float[ClipLength * 4];
        Host.Sound.Read(samples);
        var sum = samples.Max();
        return [.. AllSounds.Where((_, i) => (int)(sum / StrengthOf(i)) % 2 == 1)];
    }

    public void Press(UiControlInput input, Gamepad? pad = null)
    {
        (pad ?? Pad).Set(Buttons[input], true);
        Frames();
        (pad ?? Pad).Set(Buttons[input], false);
        Frames();
    }

    /// <summary>Each sound has a strength of its own, so that the sum tells which are heard.</summary>
    private static float StrengthOf(int sound) => MathF.ScaleB(1, sound - 23);

    private void ProvideSound(string address, float strength) => Host.Assets.Provide($"Sound/Se/{address}", () =>
        Task.FromResult(SoundClip.FromSamples(address, [.. Enumerable.Repeat(strength, ClipLength)])));
}
