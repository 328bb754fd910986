using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Sounds;
using Coralby.Game.Tests.Framework;

namespace Coralby.Game.Tests.Common;

public class SoundTests
{
    [Fact]
    public void Every_sound_of_the_table_can_be_heard()
    {
        Assert.Equal(Enum.GetValues<SoundConfigEnum>()[1..].Order(), ConfigTables.Shipped.Rows<SoundConfig>().Select(static row => row.AudioName).Order());
        Assert.DoesNotContain(ConfigTables.Shipped.Rows<SoundConfig>(), static row => !SpareSoundBook.Library.Has(SoundConfigManager.GetSoundName(row.AudioName)));
    }

    [Fact]
    public void A_long_sound_that_begins_again_is_not_cut_by_the_fade_of_its_last_run()
    {
        using var play = Open();
        SoundConfigManager.PlayLongAudio(SoundConfigEnum.au_game_autoCollect, loop: true);
        SoundConfigManager.StopLongAudio(SoundConfigEnum.au_game_autoCollect, withFade: true);
        play.Step(.3);
        SoundConfigManager.PlayLongAudio(SoundConfigEnum.au_game_autoCollect, loop: true);
        play.Step(1);
        Assert.Equal(2, play.SoundsPlayed.Count);
        AASoundMgr.Instance.IsMute = true;
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_click);
        Assert.Equal(2, play.SoundsPlayed.Count);
    }

    [Fact]
    public void A_loop_that_has_faded_out_is_over()
    {
        using var play = Open();
        SoundConfigManager.PlayLongAudio(SoundConfigEnum.au_game_autoCollect, loop: true);
        play.Step(.1);
        SoundConfigManager.StopLongAudio(SoundConfigEnum.au_game_autoCollect, withFade: true);
        play.Step(1);
        Assert.False(AASoundMgr.Instance.CheckRoot().Find<AASoundItem>()!.IsPlaying);
    }

    [Fact]
    public void The_same_sound_can_be_held_back_for_a_time()
    {
        using var play = Open();
        const string Click = nameof(SoundConfigEnum.au_common_click);
        AASoundMgr.Instance.PlayAudio(Click, intermission: 2);
        play.Step(1.9);
        AASoundMgr.Instance.PlayAudio(Click, intermission: 2);
        Assert.Single(play.SoundsPlayed);
        play.Step(.2);
        AASoundMgr.Instance.PlayAudio(Click, intermission: 2);
        play.SetClock("2020-01-01 00:00:00");
        AASoundMgr.Instance.PlayAudio(Click, intermission: 2);
        Assert.Equal(3, play.SoundsPlayed.Count);
    }

    [Fact]
    public void Idle_sound_items_are_used_again_and_go_back_after_a_crowd()
    {
        using var play = Open();
        AASoundMgr.Instance.Init();
        void Sound(int times, SoundConfigEnum sound)
        {
            for (var i = 0; i < times; i++) SoundConfigManager.PlayAudio(sound);
        }

        int Items() => AASoundMgr.Instance.CheckRoot().Children.Count;

        Sound(20, SoundConfigEnum.au_common_click);
        play.Step(1);
        Sound(10, SoundConfigEnum.au_LuckyWheel_big);
        Assert.Equal(20, Items());
        Sound(20, SoundConfigEnum.au_common_click);
        Assert.Equal(30, Items());
        play.Step(5);
        Assert.Equal(10, Items());
    }

    [Fact]
    public void Music_fades_in_can_be_lowered_and_fades_out_before_the_track_that_was_requested_last()
    {
        using var play = Open();
        var music = AABGMusicMgr.Instance;
        void Check(double seconds, float volume)
        {
            play.Step(seconds);
            Assert.Equal(volume, music.Volume, .03f);
        }

        SoundConfigManager.PlayBgm(SoundConfigEnum.au_clash_bgm);
        Check(.5, .5f);
        Check(1, 1);
        music.SetTempSoundCoefficient();
        Check(.4, .5f);
        Check(.2, .75f);
        music.SetTempSoundCoefficient();
        Check(.4, .5f);
        Check(.5, 1);
        music.Play(nameof(SoundConfigEnum.au_clash_bonus));
        Check(.5, .5f);
        music.Play(nameof(SoundConfigEnum.au_clash_battle));
        Check(.55, 0);
        Check(.5, .5f);
        Assert.Equal([nameof(SoundConfigEnum.au_clash_bgm), nameof(SoundConfigEnum.au_clash_battle)], play.SoundsPlayed);
        Check(.5, 1);
        music.FadeOut();
        Check(.5, .5f);
        Check(.55, 0);
        music.Play(nameof(SoundConfigEnum.au_clash_bgm));
        Check(.5, .5f);
        SoundConfigManager.StopBgm();
        Check(.1, 0);
    }

    [Fact]
    public void Sounds_of_a_folder_play_by_the_same_rules()
    {
        using var play = Open();
        const string Click = nameof(SoundConfigEnum.au_common_click), Track = nameof(SoundConfigEnum.au_clash_bgm);
        var player = SoundMgr.Instance;
        player.MuteAudio.Add(Track);
        foreach (var name in new[] { Click, Track, "none" }) player.PlayAudio(name);
        BGMusicMgr.Instance.Play(Track);
        play.Step(.5);
        Assert.Equal([Click, Track], play.SoundsPlayed);
        Assert.Equal(.5f, BGMusicMgr.Instance.Volume, .03f);
        for (var i = 0; i < 25; i++) player.PlayAudio(Click);
        play.Step(1);
        player.AutoReleaseSoundItem();
        play.Step(.1);
        Assert.Single(player.CheckRoot().Children);
    }

    static TestPlay Open() => FrameworkWorld.Play(start: static world => world.Sounds.Library = SoundBook.Library);
}
