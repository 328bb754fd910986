/*
 * Tests the sound mixer through a device that gives out buffers only on request, so a test decides
 * when sound is rendered. Next steps the world by a sixtieth of a second and then asks for the
 * same span of sound, which keeps game time and sound time together. The buffers hold two
 * interleaved channels, so neighbouring samples of one channel lie two places apart.
 */
namespace Coralby.Engine.Tests.Sound;

public sealed class MixerTests : IDisposable
{
    const int SamplesPerFrame = SoundClip.Rate / 60;

    readonly ManualDevice device = new();
    readonly World world;

    public MixerTests()
    {
        world = new(new() { DataFolder = "", Mixer = new(device) });
        world.Sounds.Library = new(["steady", "ramp"], _ => 1, MakeClip);
        world.Sounds.Library.Preload(["steady", "ramp"]).Wait();
    }

    public void Dispose() => world.Dispose();

    [Fact]
    public void Many_loud_sounds_never_clip_and_one_quiet_sound_is_untouched()
    {
        world.Sounds.Play("steady").Volume = 0.5f;
        Assert.Equal(0.25f, Next().Last(), 4);
        // Unlimited, the sum would be 0.25 + 25 × 0.5 = 12.75, far above the 0.8 that the mixer
        // may put out.
        for (var i = 0; i < 25; i++) world.Sounds.Play("steady");
        for (var i = 0; i < 10; i++) Assert.All(Next(), sample => Assert.InRange(sample, 0, 0.8f));
    }

    [Fact]
    public void A_sound_can_change_volume_pause_resume_and_stop_without_crackling()
    {
        var sound = world.Sounds.Play("ramp");
        var heard = new List<float>(Next());
        sound.Volume = 0.3f;
        heard.AddRange(Next());
        sound.Volume = 1;
        heard.AddRange(Next());

        world.Lifecycle.SendPauseState(true);
        heard.AddRange(Next());
        var before = heard.Max();
        for (var i = 0; i < 100; i++) Assert.All(Next()[^2..], sample => Assert.Equal(0, sample));
        world.Lifecycle.SendPauseState(false);
        heard.AddRange(Next());
        heard.AddRange(Next());
        // The ramp rises by 0.5 a second, or about 0.017 in two frames. A level at or just above
        // the one before the pause shows that the sound went on from there and didn't start over.
        Assert.InRange(heard.Last(), before, before + 0.05f);

        sound.Stop();
        heard.AddRange(Next());
        heard.AddRange(Next());
        Assert.Equal(0, heard.Last());
        for (var i = 2; i < heard.Count; i++) Assert.InRange(heard[i] - heard[i - 2], -0.01f, 0.01f);
    }

    [Fact]
    public void A_looping_sound_can_restart_in_the_middle_of_a_buffer()
    {
        world.Sounds.Play("ramp", loop: true);
        // Seventy frames last longer than the clip of one second, so it starts again within them.
        // The filter keeps one channel, and leading silence is dropped so that index 0 is the
        // start of the clip.
        var heard = Enumerable.Range(0, 70).SelectMany(_ => Next()).Where((_, i) => i % 2 == 0).SkipWhile(sample => sample == 0).ToList();
        var turn = Enumerable.Range(1, heard.Count - 1).First(i => heard[i] < heard[i - 1]);
        Assert.Equal(SoundClip.Rate, turn);
        Assert.Equal(heard[0], heard[turn], 6);
    }

    /// <summary>Advances the game by one frame, and returns the samples that the device gets for it.</summary>
    float[] Next()
    {
        world.Step(1 / 60.0);
        return device.RequestSamples(SamplesPerFrame);
    }

    static SoundClip MakeClip(string name, int variationIndex)
    {
        var samples = new float[SoundClip.Rate * 2];
        // Adding 3 lets the ramp start above zero, or the loop test would drop its first sample as
        // silence. Dividing by 2 gives both channels the same value.
        for (var i = 0; i < samples.Length; i++) samples[i] = name == "steady" ? 0.5f : 0.5f * (i / 2 + 3) / SoundClip.Rate;
        return new(samples);
    }

    sealed class ManualDevice : ISoundDevice
    {
        Action<Span<float>> fillBuffer = null!;

        public void Start(Action<Span<float>> fillBuffer) => this.fillBuffer = fillBuffer;

        public float[] RequestSamples(int samplesPerChannel)
        {
            var samples = new float[samplesPerChannel * 2];
            fillBuffer(samples);
            return samples;
        }
    }
}
