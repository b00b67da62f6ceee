using Ludaro.Engine;
using VelkSound;

namespace Ludaro.Devices.Tests;

/// <summary>The program with its sounds; each clip is a soft, even tone of some seconds.</summary>
public class SoundProgram : TestProgram
{
    public const float Loudness = 0.3f;

    private readonly Sounds sounds;

    public SoundProgram()
    {
        Sounds made = null!;
        Host.Loop.Do(() => made = Sounds.Create());
        sounds = made;
    }

    /// <summary>The sources that play or have played, and are still there.</summary>
    public SoundSource[] Sources(string name) =>
        [.. sounds.Object.Children.Where(child => child.Name == name).Select(child => child.Get<SoundSource>()!)];

    public void Provide(string address, double seconds) => Host.Assets.Provide("Sound/" + address, () =>
        Task.FromResult(SoundClip.FromSamples(address, [.. Enumerable.Repeat(Loudness, (int)(seconds * SoundMixer.Rate) * 2)])));

    public T Load<T>(string address, double seconds, Func<string, Task<T>> load)
    {
        Provide(address, seconds);
        return Await(() => load(address[(address.IndexOf('/') + 1)..]));
    }

    public BgmClip LoadBgm(string name) => Load("Bgm/" + name, 5, address => Sounds.Bgm.Load(address, VelkCore.Lifespan.Manage));

    public SeClip LoadSe(string name, double seconds = 0.5) =>
        Load("Se/" + name, seconds, address => Sounds.Se.Load(address, VelkCore.Lifespan.Manage));

    /// <summary>The strongest sample of the next moment.</summary>
    public float Hear(double seconds = 0.02)
    {
        var samples = new float[(int)(seconds * SoundMixer.Rate) * 2];
        Host.Sound.Read(samples);
        return samples.Max(MathF.Abs);
    }
}
