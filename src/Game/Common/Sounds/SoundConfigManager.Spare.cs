using Coralby.Game.Config;

namespace Coralby.Game.Common;

// The game doesn't use these members.
partial class SoundConfigManager
{
    public static void PlayBgm(SoundConfigEnum bgmType) => AABGMusicMgr.Instance.Play(GetSoundName(bgmType));
}
