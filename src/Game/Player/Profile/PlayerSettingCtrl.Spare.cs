/*
 * Reads and writes the win animation, vibration and gravity options in saveData, and lets the
 * music option decide whether a track may start.
 */
using Coralby.Game.Common;
using Coralby.Game.Config;

namespace Coralby.Game.Player;

partial class PlayerSettingCtrl
{
    public bool NeedWinAnimation { get => saveData.NeedWinAnimation; set => saveData.NeedWinAnimation = value; }

    public bool MusicState => saveData.MusicState;
    public bool VibrationState => saveData.VibrationState;
    public bool GravityState => saveData.GravityState;

    public void SetVibrationState(bool isEnable) => saveData.VibrationState = isEnable;

    public void SetGravityState(bool isEnable) => saveData.GravityState = isEnable;

    /// <summary>Plays a track if music is turned on.</summary>
    public void SetMusic(SoundConfigEnum soundId)
    {
        // A track refused here isn't remembered, so SetMusicState(true) doesn't start it later.
        if (MusicState) SoundConfigManager.PlayBgm(soundId);
    }
}
