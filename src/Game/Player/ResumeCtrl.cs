using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Services;

namespace Coralby.Game.Player;

/// <summary>Tells the game that the player leaves or comes back. After a long absence the game starts afresh.</summary>
/// <param name="restart">Starts the running game afresh.</param>
public sealed class ResumeCtrl(GameCtrl gameCtrl, Action restart)
{
    int resumeRebootCD;
    long lastLoseFocusTime;

    public void Init()
    {
        resumeRebootCD = FeatureConfigMgr.GetValueByKey<int>(FeatureConfigEnum.AppResume_RebootCD);
        ApplicationMgr.Instance.HearsPause(OnPause);
    }

    void OnPause(bool pause)
    {
        // The wall clock may be set meanwhile.
        var now = World.Current.Clock.Milliseconds;
        if (pause)
        {
            lastLoseFocusTime = now;
            GameMain.Event.Broadcast(MessageEventName.APP_PAUSE);
            return;
        }
        Debugger.LogD($"Back after {(now - lastLoseFocusTime) / 1000} s, left for {gameCtrl.FocusLoseType}. The game starts afresh after {resumeRebootCD} s.");
        // Who left for a film or a letter finds the game as it was.
        if (now - lastLoseFocusTime >= resumeRebootCD * 1000L && gameCtrl.FocusLoseType == FocusLoseType.None) restart();
        gameCtrl.SetFocusType(FocusLoseType.None);
        GameMain.Event.Broadcast(MessageEventName.APP_RESUME);
    }
}
