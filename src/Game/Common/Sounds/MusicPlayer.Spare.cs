using Coralby.Game.Framework;

namespace Coralby.Game.Common;

partial class MusicPlayer<T>
{
    Func<bool>? musicState;

    public void Pause() => bgMusicItem?.Pause();

    public void UnPause() => bgMusicItem?.UnPause();

    /// <summary>Logs whether the player has the music on, each time the game is paused or resumed.</summary>
    public void SetPlayerSetting(Func<bool> tempMusicState)
    {
        musicState = tempMusicState;
        ApplicationMgr.Instance.RegisterApplicationPause(OnPause);
    }

    public void OnPause(bool pause) => Debugger.LogDWarningFormat("EnvironmentMgr OnPause. pause:{0}, isMusicOn:{1}", pause, musicState?.Invoke());
}
