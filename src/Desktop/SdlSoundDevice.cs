using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Coralby.Engine;
using SDL;
using static SDL.SDL3;

namespace Coralby.Desktop;

/// <summary>The system's standard sound device. SDL follows when the player plugs in headphones.</summary>
sealed unsafe class SdlSoundDevice : ISoundDevice, IDisposable
{
    /// <summary>About 12 ms: with more, a click is heard after the finger.</summary>
    const string Frames = "512";

    /// <summary>A sound server keeps no more than this in hand, and crackles when it runs dry.</summary>
    const string FramesOfServer = "1024";

    readonly float[] samples = new float[2 * 512];
    readonly SDL_AudioStream* stream;
    GCHandle self;
    Action<Span<float>>? fill;

    /// <exception cref="InvalidOperationException">There is no device; its message tells why.</exception>
    public SdlSoundDevice()
    {
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) throw new InvalidOperationException(SDL_GetError());
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, SDL_GetCurrentAudioDriver() == "pulseaudio" ? FramesOfServer : Frames);
        self = GCHandle.Alloc(this);
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = SoundClip.Rate };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Ask, GCHandle.ToIntPtr(self));
        if (stream != null) return;
        var reason = SDL_GetError();
        Dispose();
        throw new InvalidOperationException(reason);
    }

    public void Start(Action<Span<float>> fill)
    {
        this.fill = fill;
        SDL_ResumeAudioStreamDevice(stream);
    }

    public void Dispose()
    {
        if (!self.IsAllocated) return;
        if (stream != null) SDL_DestroyAudioStream(stream);
        self.Free();
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Ask(IntPtr self, SDL_AudioStream* stream, int bytes, int total) =>
        ((SdlSoundDevice)GCHandle.FromIntPtr(self).Target!).Fill((bytes + 7) / 8 * 2);

    /// <param name="count">Samples of both sides together.</param>
    void Fill(int count)
    {
        while (count > 0)
        {
            var next = samples.AsSpan(0, Math.Min(count, samples.Length));
            fill!(next);
            fixed (float* start = next) SDL_PutAudioStreamData(stream, (IntPtr)start, next.Length * sizeof(float));
            count -= next.Length;
        }
    }
}
