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

    void IFrame.Frame()
    {
        if (World.Input.AnyDown) StopAutoTip();
        if (!isCounting || showing is { HasEnded: false }) return;
        idle += World.FrameTime;
        if (idle < FeatureConfigMgr.GetValueByKey<int>(FeatureConfigEnum.AutoRemindTapCard_CDInSecond)) return;
        idle = 0;
        var window = playground.GameUI;
        if (window.IsTop && window.GameLifeState == GameLevelLifeState.InGame && !playground.IsNormalHinting && !playground.TapDragEventHandler.IsDrag) showing = Run(Show());
    }

    IEnumerator<Wait> Show()
    {
        if (playground.PlayCtrl.GetHintStepsWithHint() is not [var step, ..]) yield break;
        var round = SolitaireArtConfigMgr.GetValueByKey<float>(Common_AutoHintFadeInDuration)
            + SolitaireArtConfigMgr.GetValueByKey<float>(Common_AutoHintFadeOutDuration) + SolitaireArtConfigMgr.GetValueByKey<float>(Common_AutoHintFadeInOutInterval);
        for (var times = FeatureConfigMgr.GetValueByKey<int>(FeatureConfigEnum.AutoRemindTapCard_ShowTimes); times > 0; times--)
        {
            playground.ShowAutoRemindTapCard(step);
            yield return Wait.Seconds(round);
        }
    }

    void StopAutoTip()
    {
        if (showing == null) return;
        showing.Stop();
        showing = null;
        playground.StopAutoRemindTapCard();
    }
}
