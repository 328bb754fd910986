using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Coralby.Engine;
using SDL;
using static SDL.SDL3;

namespace Coralby.Desktop;

/// <summary>
/// Plays sound on the system's default device, and switches when the player plugs in headphones. If there is no device yet, or its server
/// has ended, looks for one again. Until one is found, and while a device hangs, the sounds continue silently.
/// </summary>
sealed unsafe class SdlSoundDevice : ISoundDevice, IDisposable
{
    /// <summary>About 12 ms. With more, the sound of a click would lag behind the finger.</summary>
    const string BufferFrames = "512";

    /// <summary>
    /// For PulseAudio and servers with its interface. They buffer no more than this, and crackle when the buffer runs empty. That happens more
    /// often on a machine with one or two cores, where the sound waits while the game paints.
    /// </summary>
    static readonly string SoundServerBufferFrames = Environment.ProcessorCount <= 2 ? "2048" : "1024";

    /// <summary>Shortest and longest wait between two attempts to open a device, in milliseconds. The wait doubles after each failure.</summary>
    const long MinRetryDelay = 1000, MaxRetryDelay = 300_000;

    /// <summary>
    /// Maximum amount of sound to discard in one step while there is no device, in milliseconds. After the machine has slept, the rest is ignored.
    /// </summary>
    const long MaxDiscardedSoundMilliseconds = 250;

    /// <summary>Milliseconds that SDL needs to release an unplugged device. If the audio subsystem is shut down sooner, SDL writes into freed memory.</summary>
    const long UnplugGraceMilliseconds = 500;

    /// <summary>Milliseconds after which a device that requests no sound or can't be closed counts as hanging: another program may use it.</summary>
    const int HangTimeout = 1000;

    readonly float[] samples = new float[2 * 512];

    /// <summary>
    /// The devices that were unplugged since the last check. There may be several, and the game may have played on any of them. SDL reports them
    /// on the main thread, while it collects events.
    /// </summary>
    readonly List<SDL_AudioDeviceID> lostDevices = [];

    GCHandle self;
    SDL_AudioStream* stream;
    Action<Span<float>>? fillBuffer;
    Task? closeTask;
    long updatedAt, soundRequestedAt, unpluggedAt, nextTryAt, wait = MinRetryDelay;
    bool wasWindowHidden;

    public SdlSoundDevice()
    {
        self = GCHandle.Alloc(this);
        SDL_AddEventWatch(&OnEvent, GCHandle.ToIntPtr(self));
        Open();
    }

    public bool IsOpen => stream != null;

    /// <summary>Why the last attempt to open a device failed.</summary>
    public string OpeningError { get; private set; } = "";

    /// <summary>
    /// Whether SDL has released all unplugged devices, because it now plays on another one. The audio subsystem must then stay open: if it were
    /// shut down just when the next device is unplugged, SDL would write into freed memory.
    /// </summary>
    bool HasReleasedLostDevices => lostDevices.TrueForAll(static device => SDL_GetAudioDeviceName(device) == null);

    public void Start(Action<Span<float>> fillBuffer)
    {
        this.fillBuffer = fillBuffer;
        if (IsOpen) SDL_ResumeAudioStreamDevice(stream);
    }

    /// <summary>Called in each pass of the main loop. Releases the device while the window is hidden, and opens it again afterwards.</summary>
    public void Update(bool isWindowHidden)
    {
        var now = Environment.TickCount64;
        // The device is only released in the second pass after the window was hidden. In the first one, the last sounds are silenced.
        var staysHidden = isWindowHidden && wasWindowHidden;
        if ((staysHidden || lostDevices.Count > 0) && now - unpluggedAt > UnplugGraceMilliseconds)
        {
            if (isWindowHidden || !HasReleasedLostDevices) Close();
            lostDevices.Clear();
        }
        wasWindowHidden = isWindowHidden;
        if (!IsOpen && TryFinishClosing() && !isWindowHidden && now >= nextTryAt) RetryOpening(now);
        if (!isWindowHidden && (!IsOpen || now - soundRequestedAt > HangTimeout))
            DiscardSound(Math.Min(now - updatedAt, MaxDiscardedSoundMilliseconds));
        updatedAt = now;
    }

    public void Dispose()
    {
        if (!self.IsAllocated) return;
        Close();
        // A device that hangs may still call back when it recovers.
        if (!TryFinishClosing(HangTimeout)) return;
        SDL_RemoveEventWatch(&OnEvent, GCHandle.ToIntPtr(self));
        self.Free();
    }

    void RetryOpening(long now)
    {
        Open();
        if (IsOpen)
        {
            nextTryAt = 0;
            wait = MinRetryDelay;
            if (fillBuffer != null) SDL_ResumeAudioStreamDevice(stream);
        }
        else
        {
            nextTryAt = now + wait;
            wait = Math.Min(2 * wait, MaxRetryDelay);
        }
    }

    void Open()
    {
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            OpeningError = SDL_GetError() ?? "";
            return;
        }
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, SDL_GetCurrentAudioDriver() == "pulseaudio" ? SoundServerBufferFrames : BufferFrames);
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = SoundClip.Rate };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &OnSoundNeeded, GCHandle.ToIntPtr(self));
        soundRequestedAt = Environment.TickCount64;
        if (IsOpen) return;
        OpeningError = SDL_GetError() ?? "";
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    /// <summary>Closes the device on a thread of its own: SDL waits until the device has called back once more, which may never happen.</summary>
    void Close()
    {
        if (!IsOpen) return;
        var old = stream;
        stream = null;
        closeTask = Task.Run(() => SDL_DestroyAudioStream(old));
    }

    /// <summary>
    /// Shuts down SDL's audio subsystem once the device is closed, since there may be another sound server next time. Returns false if the device
    /// isn't closed yet.
    /// </summary>
    bool TryFinishClosing(int maxWaitMilliseconds = 0)
    {
        if (closeTask == null) return true;
        if (!closeTask.Wait(maxWaitMilliseconds) || Environment.TickCount64 - unpluggedAt <= UnplugGraceMilliseconds) return false;
        closeTask = null;
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        return true;
    }

    void DiscardSound(long milliseconds)
    {
        var count = (int)(milliseconds * SoundClip.Rate / 1000) * 2;
        while (count > 0)
        {
            lock (samples) fillBuffer?.Invoke(samples.AsSpan(0, Math.Min(count, samples.Length)));
            count -= samples.Length;
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static SDLBool OnEvent(nint self, SDL_Event* e)
    {
        if (e->Type != SDL_EventType.SDL_EVENT_AUDIO_DEVICE_REMOVED || e->adevice.recording) return true;
        var device = (SdlSoundDevice)GCHandle.FromIntPtr(self).Target!;
        device.lostDevices.Add(e->adevice.which);
        device.unpluggedAt = Environment.TickCount64;
        return true;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void OnSoundNeeded(IntPtr self, SDL_AudioStream* stream, int bytes, int totalBytes) =>
        ((SdlSoundDevice)GCHandle.FromIntPtr(self).Target!).Fill(stream, (bytes + 7) / 8 * 2);

    /// <param name="count">Number of samples, of both channels together.</param>
    void Fill(SDL_AudioStream* stream, int count)
    {
        soundRequestedAt = Environment.TickCount64;
        lock (samples)
        {
            while (count > 0)
            {
                var next = samples.AsSpan(0, Math.Min(count, samples.Length));
                fillBuffer!(next);
                fixed (float* start = next) SDL_PutAudioStreamData(stream, (IntPtr)start, next.Length * sizeof(float));
                count -= next.Length;
            }
        }
    }
}
