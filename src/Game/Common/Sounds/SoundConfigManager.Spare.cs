using Coralby.Game.Config;

namespace Coralby.Game.Common;

// What the game itself doesn't call.
partial class SoundConfigManager
{
    public static void PlayBgm(SoundConfigEnum bgmType) => AABGMusicMgr.Instance.Play(GetSoundName(bgmType));
}
