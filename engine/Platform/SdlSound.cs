using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Ludaro.Engine;

/// <summary>Lets the mixer be heard. A computer without a sound device just stays silent.</summary>
internal sealed unsafe class SdlSound : IDisposable
{
    private readonly SoundMixer mixer;
    private readonly float[] buffer = new float[8192];
    private SDL_AudioStream* stream;
    private GCHandle self;

    public SdlSound(SoundMixer mixer)
    {
        this.mixer = mixer;

        // Twice as many as usual, 43 ms: where others keep the processor busy, the music had gaps.
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "2048"u8);
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            return;
        self = GCHandle.Alloc(this);
        Open(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK);
    }

    /// <summary>
    /// Without any device at the start, the first that comes is heard. A moment later the system has made it its own choice, which SDL follows
    /// from one device to the next.
    /// </summary>
    public void Welcome(SDL_AudioDeviceID device) => Frame.Delay(1).GetAwaiter().OnCompleted(() =>
    {
        Open(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK);
        Open(device);
    });

    public void Dispose()
    {
        if (stream != null)
            SDL_DestroyAudioStream(stream);
        mixer.HasDevice = false;
        if (self.IsAllocated)
            self.Free();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(nint user, SDL_AudioStream* stream, int needed, int total)
    {
        var sound = (SdlSound)GCHandle.FromIntPtr(user).Target!;
        fixed (float* samples = sound.buffer)
        {
            for (var left = needed / sizeof(float); left > 0;)
            {
                var count = Math.Min(left, sound.buffer.Length);
                sound.mixer.Read(sound.buffer.AsSpan(0, count));
                SDL_PutAudioStreamData(stream, (nint)samples, count * sizeof(float));
                left -= count;
            }
        }
    }

    private void Open(SDL_AudioDeviceID device)
    {
        if (stream != null || !self.IsAllocated)
            return;
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = SoundMixer.Rate };
        stream = SDL_OpenAudioDeviceStream(device, &format, &Fill, GCHandle.ToIntPtr(self));
        if (stream == null)
            return;
        mixer.HasDevice = true;
        SDL_ResumeAudioStreamDevice(stream);
    }
}
