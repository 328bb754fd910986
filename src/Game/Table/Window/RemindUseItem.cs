using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using static Coralby.Game.Framework.MessageEventName;

namespace Coralby.Game.Table;

/// <summary>In his first deals, a player who is at a loss is shown the hint button.</summary>
public sealed class RemindUseItem : Component, IFrame
{
    PlaygroundLayer playground = null!;
    float idle;
    bool isCounting;

    public void Init(PlaygroundLayer playgroundLayer) => playground = playgroundLayer;

    /// <summary>Waits for a pause, from now on or going on from where it stood.</summary>
    public void StartAutoRemindCircle(bool resetCD)
    {
        isCounting = true;
        if (resetCD) idle = 0;
    }

    public void StopAutoRemindCircle()
    {
        StopAutoTipByUseHint();
        isCounting = false;
        idle = 0;
    }

    /// <summary>Between the first deals and the one from which on he knows the button.</summary>
    public static bool CheckAutoTipEnable() => GameCtrl.Instance?.AllFinishedLevelCount is { } won
        && won >= FeatureConfigMgr.GetValueByKey<int>(FeatureConfigEnum.RemindUseItem_EnableLevel) - 1
        && won <= FeatureConfigMgr.GetValueByKey<int>(FeatureConfigEnum.RemindUseItem_ExpiredLevel) - 1;

    void IFrame.Frame()
    {
        if (!isCounting) return;
        if (World.Input.AnyDown)
        {
            StopAutoTipByUseHint();
            idle = 0;
        }
        idle += World.FrameTime;
        if (idle < FeatureConfigMgr.GetValueByKey<int>(FeatureConfigEnum.RemindUseItem_CDInSecond)) return;
        idle = 0;
        if (playground.IsWaitingForPlayer && CheckAutoTipEnable() && playground.PlayCtrl.GetHintStepsWithHint().Count > 0)
            GameMain.Event.Broadcast(UI_USE_HINT_ITEM_AUTO_TIP_SHOW);
    }

    static void StopAutoTipByUseHint() => GameMain.Event.Broadcast(UI_USE_HINT_ITEM_AUTO_TIP_HIDE);
}
