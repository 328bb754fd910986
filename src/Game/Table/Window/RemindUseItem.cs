using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using static Coralby.Game.Framework.MessageEventName;

namespace Coralby.Game.Table;

/// <summary>In his first deals, a player who is at a loss is shown the hint button.</summary>
public sealed class RemindUseItem : Component, IFrame, IIntervalTrigger
{
    PlaygroundLayer playground = null!;

    public void Init(PlaygroundLayer playgroundLayer)
    {
        playground = playgroundLayer;
        IntervalTriggerMgr.Instance.RegisterTrigger(this, Node,
            new(IntervalTriggerType.SimpleRepeat_AAA, FeatureConfigMgr.GetValueByKey<int>(FeatureConfigEnum.RemindUseItem_CDInSecond)), false);
    }

    /// <summary>Waits for a pause, from now on or going on from where it stood.</summary>
    public void StartAutoRemindCircle(bool resetCD) => IntervalTriggerMgr.Instance.SetEnable(Node, true, resetCD);

    public void StopAutoRemindCircle()
    {
        StopAutoTipByUseHint();
        IntervalTriggerMgr.Instance.SetEnable(Node, false, true);
    }

    /// <summary>Between the first deals and the one from which on he knows the button.</summary>
    public static bool CheckAutoTipEnable() => GameCtrl.Instance?.AllFinishedLevelCount is { } won
        && won >= FeatureConfigMgr.GetValueByKey<int>(FeatureConfigEnum.RemindUseItem_EnableLevel) - 1
        && won <= FeatureConfigMgr.GetValueByKey<int>(FeatureConfigEnum.RemindUseItem_ExpiredLevel) - 1;

    public void TriggerByInterval(object key)
    {
        if (playground.IsWaitingForPlayer && CheckAutoTipEnable() && playground.PlayCtrl.GetHintStepsWithHint().Count > 0)
            GameMain.Event.Broadcast(UI_USE_HINT_ITEM_AUTO_TIP_SHOW);
    }

    protected override void Destroyed() => IntervalTriggerMgr.Instance.UnRegisterTriggerListener(this);

    void IFrame.Frame()
    {
        if (!World.Input.AnyDown || playground == null || playground.GameUI.GameLifeState != GameLevelLifeState.InGame) return;
        StopAutoTipByUseHint();
        StartAutoRemindCircle(true);
    }

    static void StopAutoTipByUseHint() => GameMain.Event.Broadcast(UI_USE_HINT_ITEM_AUTO_TIP_HIDE);
}
