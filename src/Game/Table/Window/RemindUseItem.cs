using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using static Coralby.Game.Framework.MessageEventName;

namespace Coralby.Game.Table;

/// <summary>Points new players to the hint button when they hesitate.</summary>
public sealed class RemindUseItem : Component, IUpdate, IIntervalTrigger
{
    PlaygroundLayer playground = null!;

    public void Init(PlaygroundLayer playgroundLayer)
    {
        playground = playgroundLayer;
        IntervalTriggerMgr.Instance.RegisterTrigger(this, Node,
            new(IntervalTriggerType.SimpleRepeat_AAA, FeatureConfigMgr.GetValueByKey<int>(FeatureConfigEnum.RemindUseItem_CDInSecond)), false);
    }

    /// <summary>Starts the timer of the next reminder, from zero or from where it stopped.</summary>
    public void StartAutoRemindCircle(bool resetCD) => IntervalTriggerMgr.Instance.SetEnable(Node, true, resetCD);

    public void StopAutoRemindCircle()
    {
        StopAutoTipByUseHint();
        IntervalTriggerMgr.Instance.SetEnable(Node, false, true);
    }

    /// <summary>Returns whether the player has won a few deals, but is still new enough to need the reminder.</summary>
    public static bool CheckAutoTipEnable()
    {
        if (GameCtrl.Instance?.AllFinishedLevelCount is not { } won) return false;
        var first = FeatureConfigMgr.GetValueByKey<int>(FeatureConfigEnum.RemindUseItem_EnableLevel);
        var last = FeatureConfigMgr.GetValueByKey<int>(FeatureConfigEnum.RemindUseItem_ExpiredLevel);
        return won >= first - 1 && won <= last - 1;
    }

    public void TriggerByInterval(object key)
    {
        if (playground.IsWaitingForPlayer && CheckAutoTipEnable() && playground.PlayCtrl.FindHint() != null)
            GameMain.Event.Broadcast(UI_USE_HINT_ITEM_AUTO_TIP_SHOW);
    }

    protected override void Destroyed() => IntervalTriggerMgr.Instance.UnRegisterTriggerListener(this);

    void IUpdate.Update()
    {
        if (!World.Input.AnyPressBegan || playground == null || playground.GameUI.GameLifeState != GameLevelLifeState.InGame) return;
        StopAutoTipByUseHint();
        StartAutoRemindCircle(true);
    }

    static void StopAutoTipByUseHint() => GameMain.Event.Broadcast(UI_USE_HINT_ITEM_AUTO_TIP_HIDE);
}
