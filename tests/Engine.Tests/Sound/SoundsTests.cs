/*
 * Tests the life of a sound as game code sees it: its length, pauses, fades, muting and late
 * rendering. The clips are silent, so the tests rely on stepped game time and on the state of the
 * sound that Play returns. The numbers assume 60 steps a second, and checks lie a step or more on
 * either side of an expected end.
 */
namespace Coralby.Engine.Tests.Sound;

public sealed class SoundsTests : IDisposable
{
    readonly TestWorld fixture = new();

    /// <summary>
    /// A clip of SoundClip.Rate floats holds two channels and so lasts half a second. That makes
    /// "short" 0.5 and "long" 2 seconds long.
    /// </summary>
    public SoundsTests() => Sounds.Library = new(["short", "long"], _ => 3, (name, _) => new(new float[SoundClip.Rate * (name == "long" ? 4 : 1)]));

    Sounds Sounds => fixture.World.Sounds;

    public void Dispose() => fixture.Dispose();

    [Fact]
    public void Silent_sounds_end_after_their_length_unless_they_loop()
    {
        var once = Sounds.Play("short");
        var round = Sounds.Play("short", loop: true);
        // The clip ends at step 30: after 29 steps it still plays, after 32 it is over.
        fixture.Step(29);
        Assert.True(once.IsPlaying);
        fixture.Step(3);
        Assert.Equal(0.5, once.TotalSeconds, 3);
        Assert.False(once.IsPlaying);
        Assert.True(round.IsPlaying);
        Assert.Equal(["short", "short"], Sounds.PlayedSoundNames);
    }

    [Fact]
    public void A_sound_resumes_where_it_was_after_a_pause_of_its_own_or_of_the_game()
    {
        var sound = Sounds.Play("short");
        fixture.Step(10);
        sound.Pause();
        fixture.Step(60);
        sound.Resume();
        fixture.World.Lifecycle.SendPauseState(true);
        fixture.Step(60);
        fixture.World.Lifecycle.SendPauseState(false);
        // Only 10 + 19 = 29 steps count towards the length of 30. If either pause of 60 steps
        // counted, the sound would be over by now.
        fixture.Step(19);
        Assert.True(sound.IsPlaying);
        fixture.Step(3);
        Assert.False(sound.IsPlaying);
    }

    [Fact]
    public void A_fade_does_not_affect_the_sound_when_it_is_played_again()
    {
        var sound = Sounds.Play("long");
        sound.FadeOut(0.5f);
        fixture.Step(15);
        Assert.Equal(0.5f, sound.Volume, 2);
        sound.Play();
        Assert.Equal(1, sound.Volume);
        // These steps run past the end of the old fade at step 30, which would have stopped the
        // sound, but not past the clip's two seconds.
        fixture.Step(60);
        Assert.True(sound.IsPlaying);

        sound.FadeOut(0.5f);
        fixture.Step(31);
        Assert.False(sound.IsPlaying);
    }

    [Fact]
    public void Fades_follow_game_time()
    {
        var sound = Sounds.Play("long");
        sound.FadeTo(0, 0.5f);
        fixture.World.TimeScale = 0;
        fixture.Step(60);
        Assert.Equal(1, sound.Volume);
    }

    [Fact]
    public void Unknown_and_muted_sounds_do_not_start()
    {
        fixture.ExpectErrors = true;
        // Play returns a sound that isn't playing even for an unknown name, so callers needn't
        // check for null.
        Assert.False(Sounds.Play("none").IsPlaying);
        Assert.Contains("none", Assert.Single(fixture.Errors).Text);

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
            // While the gate is closed, a Play or Step that waited for the clip would return only
            // once isMade is set, and the check below would fail.
            gate.Wait(60_000);
            isMade = true;
            return new(new float[SoundClip.Rate]);
        });
        fixture.World.Renderer.PaintsOnWorkerThreads = true;
        var sound = Sounds.Play("slow");
        fixture.Step(60);
        Assert.True(sound.IsPlaying && !isMade);
        gate.Set();
        // The length is known only from the finished clip, so this waits for it. A second of game
        // time has passed by then, so the next step ends the sound.
        Assert.Equal(0.5, sound.TotalSeconds, 3);
        fixture.Step();
        Assert.False(sound.IsPlaying);
    }
}
