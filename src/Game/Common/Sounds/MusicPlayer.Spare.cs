using Coralby.Game.Framework;

namespace Coralby.Game.Common;

// What the game itself doesn't call.
partial class MusicPlayer<T>
{
    Func<bool>? musicState;

    public void Pause() => bgMusicItem?.Pause();

    public void UnPause() => bgMusicItem?.UnPause();

    /// <summary>Has the log tell at each pause whether the player wants music.</summary>
    public void SetPlayerSetting(Func<bool> tempMusicState)
    {
        musicState = tempMusicState;
        ApplicationMgr.Instance.RegisterApplicationPause(OnPause);
    }

    public void OnPause(bool pause) => Debugger.LogDWarningFormat("EnvironmentMgr OnPause. pause:{0}, isMusicOn:{1}", pause, musicState?.Invoke());
}
