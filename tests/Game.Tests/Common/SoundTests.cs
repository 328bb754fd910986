/*
 * Tests the two families of sound code: AASoundMgr and AABGMusicMgr, mostly reached through
 * SoundConfigManager, and SoundMgr and BGMusicMgr, which take file names. All but the first test
 * open a world of their own with Open, request sounds, let time pass with play.Step and then read
 * play.PlayedSounds, the volume or the sound items under the manager's root. Time passes only in
 * those steps, so the seconds in a test add up exactly and calls without a step between them fall
 * on the same moment.
 */
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Sounds;
using Coralby.Game.Tests.Framework;

namespace Coralby.Game.Tests.Common;

public class SoundTests
{
    [Fact]
    public void Every_sound_in_the_table_of_sounds_exists()
    {
        // The range [1..] leaves out the enum's lowest value, which has no row. Both sides are
        // sorted before they are compared, so the order of the rows is free, but a missing,
        // surplus or duplicate row fails.
        Assert.Equal(Enum.GetValues<SoundConfigEnum>()[1..].Order(),
            ConfigTables.Shipped.GetRows<SoundConfig>().Select(static row => row.AudioName).Order());
        Assert.DoesNotContain(ConfigTables.Shipped.GetRows<SoundConfig>(), static row =>
            !ExtendedSoundCatalogue.Library.Has(SoundConfigManager.GetSoundName(row.AudioName)));
    }

    [Fact]
    public void A_restarted_sound_is_not_cut_off_by_the_fade_out_of_its_previous_run()
    {
        using var play = Open();
        SoundConfigManager.PlayLongAudio(SoundConfigEnum.au_game_autoCollect, loop: true);
        SoundConfigManager.StopLongAudio(SoundConfigEnum.au_game_autoCollect, withFade: true);
        // Only .3 seconds pass, so the second start falls into the fade-out of the first run. Both
        // starts must be recorded, which makes two.
        play.Step(.3);
        SoundConfigManager.PlayLongAudio(SoundConfigEnum.au_game_autoCollect, loop: true);
        play.Step(1);
        Assert.Equal(2, play.PlayedSounds.Count);
        // A muted sound must leave no trace in PlayedSounds, so the count stays at 2 after the
        // click.
        AASoundMgr.Instance.IsMute = true;
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_click);
        Assert.Equal(2, play.PlayedSounds.Count);
    }

    [Fact]
    public void A_looping_sound_ends_when_it_has_faded_out()
    {
        using var play = Open();
        SoundConfigManager.PlayLongAudio(SoundConfigEnum.au_game_autoCollect, loop: true);
        play.Step(.1);
        SoundConfigManager.StopLongAudio(SoundConfigEnum.au_game_autoCollect, withFade: true);
        play.Step(1);
        // The item stays under the root after its sound has ended, so Find still returns it and
        // IsPlaying can be read. A fade that only lowered the volume would leave the loop playing
        // and fail here.
        Assert.False(AASoundMgr.Instance.CheckRoot().Find<AASoundItem>()!.IsPlaying);
    }

    [Fact]
    public void A_sound_can_be_kept_from_repeating_for_a_time()
    {
        using var play = Open();
        const string Click = nameof(SoundConfigEnum.au_common_click);
        AASoundMgr.Instance.PlayAudio(Click, intermission: 2);
        // At 1.9 seconds the pause of 2 is not over and the second request is dropped. At 2.1
        // seconds the third one plays. The fourth follows at once and gets through only because
        // the clock was set to another date, which makes three sounds.
        play.Step(1.9);
        AASoundMgr.Instance.PlayAudio(Click, intermission: 2);
        Assert.Single(play.PlayedSounds);
        play.Step(.2);
        AASoundMgr.Instance.PlayAudio(Click, intermission: 2);
        play.SetClock("2020-01-01 00:00:00");
        AASoundMgr.Instance.PlayAudio(Click, intermission: 2);
        Assert.Equal(3, play.PlayedSounds.Count);
    }

    [Fact]
    public void Idle_sound_items_are_reused_and_surplus_ones_return_to_the_pool()
    {
        using var play = Open();
        AASoundMgr.Instance.Init();
        void PlaySounds(int times, SoundConfigEnum sound)
        {
            for (var i = 0; i < times; i++) SoundConfigManager.PlayAudio(sound);
        }

        int CountSoundItems() => AASoundMgr.Instance.CheckRoot().Children.Count;

        PlaySounds(20, SoundConfigEnum.au_common_click);
        // After this second the 20 clicks are over and their items idle. The 10 longer sounds take
        // 10 of them, so the count stays at 20. The next 20 clicks find 10 idle items and need 10
        // new ones, which makes 30. Once all are idle, 10 are kept and 20 go back to the pool.
        play.Step(1);
        PlaySounds(10, SoundConfigEnum.au_LuckyWheel_big);
        Assert.Equal(20, CountSoundItems());
        PlaySounds(20, SoundConfigEnum.au_common_click);
        Assert.Equal(30, CountSoundItems());
        play.Step(5);
        Assert.Equal(10, CountSoundItems());
    }

    [Fact]
    public void Music_can_be_lowered_and_fades_out_before_the_last_requested_track_fades_in()
    {
        using var play = Open();
        var music = AABGMusicMgr.Instance;
        void Check(double seconds, float volume)
        {
            play.Step(seconds);
            Assert.Equal(volume, music.Volume, .03f);
        }

        // Fading in takes one second, so the volume is .5 after half of it. Check moves the time
        // on by its seconds, so each call continues where the last one stopped.
        SoundConfigManager.PlayBgm(SoundConfigEnum.au_clash_bgm);
        Check(.5, .5f);
        Check(1, 1);
        music.SetTempSoundCoefficient();
        Check(.4, .5f);
        Check(.2, .75f);
        // This second call comes .6 seconds after the first, when the volume is already back at
        // .75. It must start the lowering afresh: .5 after .4 seconds again, and full volume .5
        // seconds later.
        music.SetTempSoundCoefficient();
        Check(.4, .5f);
        Check(.5, 1);
        music.Play(nameof(SoundConfigEnum.au_clash_bonus));
        Check(.5, .5f);
        // The first track is still fading out here. The new request replaces the waiting one
        // without restarting that fade, which ends after .5 + .55 seconds. Only then does the last
        // track fade in, and au_clash_bonus never appears in PlayedSounds.
        music.Play(nameof(SoundConfigEnum.au_clash_battle));
        Check(.55, 0);
        Check(.5, .5f);
        Assert.Equal([nameof(SoundConfigEnum.au_clash_bgm), nameof(SoundConfigEnum.au_clash_battle)], play.PlayedSounds);
        Check(.5, 1);
        SoundConfigManager.StopBgm();
        Check(.1, 0);
    }

    [Fact]
    public void Sounds_played_by_file_name_can_be_muted_and_unused_sound_players_are_released()
    {
        using var play = Open();
        const string Click = nameof(SoundConfigEnum.au_common_click), Track = nameof(SoundConfigEnum.au_clash_bgm);
        var player = SoundMgr.Instance;
        player.MuteAudio.Add(Track);
        // Of the three names only the click is recorded: the track is muted in this player and
        // "none" matches no sound. The track in the expected list comes from BGMusicMgr, which the
        // player's MuteAudio doesn't affect.
        foreach (var name in new[] { Click, Track, "none" }) player.PlayAudio(name);
        BGMusicMgr.Instance.Play(Track);
        play.Step(.5);
        Assert.Equal([Click, Track], play.PlayedSounds);
        Assert.Equal(.5f, BGMusicMgr.Instance.Volume, .03f);
        for (var i = 0; i < 25; i++) player.PlayAudio(Click);
        play.Step(1);
        player.AutoReleaseSoundItem();
        play.Step(.1);
        Assert.Single(player.CheckRoot().Children);
    }

    /// <summary>
    /// The caller owns the returned play and must dispose it, which each test does with a using
    /// declaration.
    /// </summary>
    static TestPlay Open() => FrameworkTestWorld.Play(start: static world => world.Sounds.Library = SoundCatalogue.Library);
}
