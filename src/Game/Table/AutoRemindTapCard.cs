/*
 * Runs a cycle of waiting and hinting on top of the shared interval trigger manager. Init
 * registers the trigger and leaves it stopped; once started, it calls TriggerByInterval, which
 * runs Show if the table is waiting for the player. Show disables the timer, repeats the hint and
 * restarts the timer from zero. A press cuts the hint short and enables the timer again.
 */
using Coralby.Engine;
using Coralby.Game.Config;
using static Coralby.Game.Config.SolitaireArtConfigEnum;

namespace Coralby.Game.Table;

/// <summary>Shows a move to a player who has been idle for a while, unless they have switched such hints off.</summary>
public sealed partial class AutoRemindTapCard : Component, IUpdate, IIntervalTrigger
{
    PlaygroundLayer playground = null!;
    Routine? showRoutine;

    /// <summary>
    /// Must run before the other methods, which all rely on playground or on the registered
    /// trigger.
    /// </summary>
    public void Init(PlaygroundLayer playgroundLayer)
    {
        playground = playgroundLayer;
        IsOn = true;
        IntervalTriggerMgr.Instance.RegisterTrigger(this, Node,
            new(IntervalTriggerType.SimpleRepeat_AAA, FeatureConfigMgr.GetValueByKey<int>(FeatureConfigEnum.AutoRemindTapCard_CDInSecond)), false);
        StopAutoRemindCircle();
    }

    /// <summary>Starts the timer of the next reminder, from zero or from where it stopped.</summary>
    public void StartAutoRemindCircle(bool resetCD)
    {
        // With automatic hints switched off this does nothing, so a timer that was stopped stays
        // stopped.
        if (playground.GameUI.BaseUIData.isAutoHintEnabled) IntervalTriggerMgr.Instance.SetEnable(Node, true, resetCD);
    }

    public void StopAutoRemindCircle()
    {
        StopAutoTip();
        IntervalTriggerMgr.Instance.SetEnable(Node, false, true);
    }

    /// <summary>Removes the reminder from the table.</summary>
    public void StopAutoTip()
    {
        showRoutine?.Stop();
        playground.CardHintLayer.StopAutoRemindTapCard(endResetAnim: true);
    }

    /// <summary>
    /// The key isn't used. A trigger that comes while the table isn't waiting for the player shows
    /// nothing.
    /// </summary>
    public void TriggerByInterval(object key)
    {
        if (playground.IsWaitingForPlayer) showRoutine = Run(Show());
    }

    protected override void Destroyed() => IntervalTriggerMgr.Instance.UnRegisterTriggerListener(this);

    void IUpdate.Update()
    {
        if (!World.Input.AnyPressBegan) return;
        // A routine stopped here never reaches its own restart of the timer, so the next line has
        // to do it.
        StopAutoTip();
        StartAutoRemindCircle(false);
    }

    IEnumerator<Wait> Show()
    {
        // Keeps the timer from firing again while the hint is playing.
        StopAutoRemindCircle();
        if (playground.PlayCtrl.FindHint() is { } step)
        {
            var hints = playground.CardHintLayer;
            var fadeIn = SolitaireArtConfigMgr.GetValueByKey<float>(Common_AutoHintFadeInDuration);
            var fadeOut = SolitaireArtConfigMgr.GetValueByKey<float>(Common_AutoHintFadeOutDuration);
            var pause = SolitaireArtConfigMgr.GetValueByKey<float>(Common_AutoHintFadeInOutInterval);
            hints.DoFadeInArrow();
            var times = FeatureConfigMgr.GetValueByKey<int>(FeatureConfigEnum.AutoRemindTapCard_ShowTimes);
            for (var i = 0; i < times; i++)
            {
                hints.ShowAutoRemindTapCard(step);
                // Waits out a whole pass before the next: with fades of 0.5 seconds each and a
                // pause of 1, three passes take 6 seconds.
                yield return Wait.Seconds(fadeIn + fadeOut + pause);
            }
            hints.DoFadeOutArrow();
        }
        // Also reached when no hint was found, so the search is repeated after another full
        // interval.
        StartAutoRemindCircle(true);
    }
}
