using Coralby.Engine;
using Coralby.Game.Config;
using static Coralby.Game.Config.SolitaireArtConfigEnum;

namespace Coralby.Game.Table;

/// <summary>Shows a move to a player who has paused for a while, if he wants such help.</summary>
public sealed class AutoRemindTapCard : Component, IFrame
{
    PlaygroundLayer playground = null!;
    Routine? showing;
    float idle;
    bool isCounting;

    public void Init(PlaygroundLayer playgroundLayer)
    {
        playground = playgroundLayer;
        On = true;
        StopAutoRemindCircle();
    }

    /// <summary>Waits for a pause, from now on or going on from where it stood.</summary>
    public void StartAutoRemindCircle(bool resetCD)
    {
        isCounting = playground.GameUI.BaseUIData.isAutoHintEnable;
        if (resetCD) idle = 0;
    }

    public void StopAutoRemindCircle()
    {
        StopAutoTip();
        isCounting = false;
        idle = 0;
    }

    /// <summary>Takes the reminder off the table.</summary>
    public void StopAutoTip()
    {
        showing?.Stop();
        playground.CardHintLayer.StopAutoRemindTapCard(endResetAnim: true);
    }

    void IFrame.Frame()
    {
        if (World.Input.AnyDown)
        {
            StopAutoTip();
            StartAutoRemindCircle(false);
        }
        if (!isCounting) return;
        idle += World.FrameTime;
        if (idle < FeatureConfigMgr.GetValueByKey<int>(FeatureConfigEnum.AutoRemindTapCard_CDInSecond)) return;
        idle = 0;
        if (playground.IsWaitingForPlayer) showing = Run(Show());
    }

    IEnumerator<Wait> Show()
    {
        StopAutoRemindCircle();
        if (playground.PlayCtrl.GetHintStepsWithHint() is [var step, ..])
        {
            var hints = playground.CardHintLayer;
            var round = SolitaireArtConfigMgr.GetValueByKey<float>(Common_AutoHintFadeInDuration)
                + SolitaireArtConfigMgr.GetValueByKey<float>(Common_AutoHintFadeOutDuration) + SolitaireArtConfigMgr.GetValueByKey<float>(Common_AutoHintFadeInOutInterval);
            hints.DoFadeInArrow();
            for (var times = FeatureConfigMgr.GetValueByKey<int>(FeatureConfigEnum.AutoRemindTapCard_ShowTimes); times > 0; times--)
            {
                hints.ShowAutoRemindTapCard(step);
                yield return Wait.Seconds(round);
            }
            hints.DoFadeOutArrow();
        }
        StartAutoRemindCircle(true);
    }
}
