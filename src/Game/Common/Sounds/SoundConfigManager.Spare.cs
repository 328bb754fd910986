/*
 * Plays music from the sound table; a missing row fades out the current track.
 */
using Coralby.Game.Config;

namespace Coralby.Game.Common;

partial class SoundConfigManager
{
    public static void PlayBgm(SoundConfigEnum bgmType) => AABGMusicMgr.Instance.Play(GetSoundName(bgmType));
}
