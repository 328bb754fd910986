using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Services;

namespace Coralby.Game.Player;

/// <summary>Broadcasts that the player leaves or comes back. After a long absence, restarts the running game.</summary>
/// <param name="restart">Restarts the running game.</param>
public sealed class ResumeCtrl(GameCtrl gameCtrl, Action restart)
{
    int resumeRebootCD;
    long lastLoseFocusTime;

    public void Init()
    {
        resumeRebootCD = FeatureConfigMgr.GetValueByKey<int>(FeatureConfigEnum.AppResume_RebootCD);
        ApplicationMgr.Instance.ListenToPause(OnPause);
    }

    void OnPause(bool pause)
    {
        // The wall clock isn't used, because it may be changed during the pause.
        var now = World.Current.Clock.ElapsedMilliseconds;
        if (pause)
        {
            lastLoseFocusTime = now;
            GameMain.Event.Broadcast(MessageEventName.APP_PAUSE);
            return;
        }
        Debugger.LogD($"Back after {(now - lastLoseFocusTime) / 1000} s, left for {gameCtrl.FocusLoseType}. The game restarts after {resumeRebootCD} s.");
        // A player who left for a video or an e-mail, for example, finds the game as it was.
        if (now - lastLoseFocusTime >= resumeRebootCD * 1000L && gameCtrl.FocusLoseType == FocusLoseType.None) restart();
        gameCtrl.SetFocusType(FocusLoseType.None);
        GameMain.Event.Broadcast(MessageEventName.APP_RESUME);
    }
}
