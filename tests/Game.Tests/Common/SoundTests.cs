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
        Assert.DoesNotContain(ConfigTables.Shipped.Rows<SoundConfig>(), static row => !SoundBook.Library.Has(SoundConfigManager.GetSoundName(row.AudioName)));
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
        AASoundMgr.IsMute = true;
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_click);
        Assert.Equal(2, play.SoundsPlayed.Count);
    }

    [Fact]
    public void Music_fades_in_bows_and_fades_out_before_the_last_track_asked_for()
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
        SoundConfigManager.StopBgm();
        Check(.1, 0);
    }

    static TestPlay Open() => FrameworkWorld.Play(start: static world => world.Sounds.Library = SoundBook.Library);
}
