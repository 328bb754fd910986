using Coralby.Game.Config;

namespace Coralby.Game.Common;

// Members that only previews or planned features need.
partial class SoundConfigManager
{
    public static void PlayBgm(SoundConfigEnum bgmType) => AABGMusicMgr.Instance.Play(GetSoundName(bgmType));
}
