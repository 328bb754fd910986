namespace Coralby.Game.Common;

public static class SpareSoundConfigManager
{
    extension(SoundConfigManager)
    {
        public static void StopBgm() => AABGMusicMgr.Instance.Stop();
    }
}
