/*
 * Lets callers stop the music through SoundConfigManager; AABGMusicMgr does the work.
 */
namespace Coralby.Game.Common;

public static class SoundConfigManagerExtensions
{
    extension(SoundConfigManager)
    {
        public static void StopBgm() => AABGMusicMgr.Instance.Stop();
    }
}
