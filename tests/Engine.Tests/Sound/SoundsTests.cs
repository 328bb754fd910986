namespace Coralby.Engine.Tests.Sound;

public sealed class SoundsTests : IDisposable
{
    readonly TestWorld play = new();

    public SoundsTests() => Sounds.Library = new(["short", "long"], _ => 3, (name, _) => new(new float[SoundClip.Rate * (name == "long" ? 4 : 1)]));

    Sounds Sounds => play.World.Sounds;

    public void Dispose() => play.Dispose();

    [Fact]
    public void Silent_sounds_end_after_their_length_unless_they_loop()
    {
        var once = Sounds.Play("short");
        var round = Sounds.Play("short", loop: true);
        play.Step(29);
        Assert.True(once.IsPlaying);
        play.Step(3);
        Assert.Equal(0.5, once.Length, 3);
        Assert.False(once.IsPlaying);
        Assert.True(round.IsPlaying);
        Assert.Equal(["short", "short"], Sounds.PlayedNames);
    }

    [Fact]
    public void A_sound_resumes_where_it_was_after_a_pause_of_its_own_or_of_the_game()
    {
        var voice = Sounds.Play("short");
        play.Step(10);
        voice.Pause();
        play.Step(60);
        voice.Resume();
        play.World.Lifecycle.SendPause(true);
        play.Step(60);
        play.World.Lifecycle.SendPause(false);
        play.Step(19);
        Assert.True(voice.IsPlaying);
        play.Step(3);
        Assert.False(voice.IsPlaying);
    }

    [Fact]
    public void A_fade_does_not_affect_the_sound_when_it_is_played_again()
    {
        var voice = Sounds.Play("long");
        voice.FadeOut(0.5f);
        play.Step(15);
        Assert.Equal(0.5f, voice.Volume, 2);
        voice.Play();
        Assert.Equal(1, voice.Volume);
        play.Step(60);
        Assert.True(voice.IsPlaying);

        voice.FadeOut(0.5f);
        play.Step(31);
        Assert.False(voice.IsPlaying);
    }

    [Fact]
    public void Fades_follow_game_time()
    {
        var voice = Sounds.Play("long");
        voice.FadeTo(0, 0.5f);
        play.World.TimeScale = 0;
        play.Step(60);
        Assert.Equal(1, voice.Volume);
    }

    [Fact]
    public void Unknown_and_muted_sounds_do_not_start()
    {
        play.ExpectErrors = true;
        Assert.False(Sounds.Play("none").IsPlaying);
        Assert.Contains("none", Assert.Single(play.Errors).Text);

        Sounds.IsMuted = true;
        Assert.False(Sounds.Play("short").IsPlaying);
    }

    [Fact]
    public void Without_a_sound_device_the_game_does_not_wait_for_sounds_to_be_rendered()
    {
        using var gate = new ManualResetEventSlim();
        var isMade = false;
        Sounds.Library = new(["slow"], _ => 1, (_, _) =>
        {
            gate.Wait(60_000);
            isMade = true;
            return new(new float[SoundClip.Rate]);
        });
        play.World.Renderer.PaintsPicturesAhead = true;
        var voice = Sounds.Play("slow");
        play.Step(60);
        Assert.True(voice.IsPlaying && !isMade);
        gate.Set();
        Assert.Equal(0.5, voice.Length, 3);
        play.Step();
        Assert.False(voice.IsPlaying);
    }
}
