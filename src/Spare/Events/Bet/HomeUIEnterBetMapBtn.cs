using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Events;

/// <summary>The button of the dive on the home screen, with the player's progress and the remaining time.</summary>
public sealed class HomeUIEnterBetMapBtn : Component
{
    public required EventButtonWithRedPointController Button { get; init; }
    public required Image progressBar { get; init; }
    public required Text progressText { get; init; }
    public required Node newActivityTip { get; init; }

    /// <summary>Attached to the column, so that it also updates the button while that is hidden.</summary>
    public static HomeUIEnterBetMapBtn Build(Node column)
    {
        var button = column.Event(Icon.Pearl, ColourRole.Theme);
        var isNew = button.Node.Box(84, 34, 18, 50, "New");
        isNew.Picture(PictureLibrary.GetOrAdd("new dive", WidgetArt.Badge(84, 34, Palette.Leaf)));
        isNew.Heading("FishStore_new", 72, size: 21).Tint = SkiaSharp.SKColors.White;
        return column.Attach(new HomeUIEnterBetMapBtn
        {
            Button = button, progressBar = button.AddProgressRing(), newActivityTip = isNew,
            progressText = button.Node.Title("", 96, y: -16, size: 25, colourBehind: Palette.DeepBlue),
        });
    }

    /// <summary>Whether the player is on the home screen and nothing is going on there.</summary>
    bool IsAtRest => Node.FindInParents<HomeUI>() is { CanContinueWithOneByOne: true } && !World.Input.IsLocked && !GuideCtrl.Instance.IsGuidingNow
        && FlyItemMgr.Instance.FlyState == FlyState.None;

    /// <param name="betProgress">The dive.</param>
    /// <param name="enter">Opens its map.</param>
    /// <param name="announceBet">Announces the dive for the first time.</param>
    public void InitData(BetProgressCtrl betProgress, Action enter, Action announceBet)
    {
        Button.Init(enter);
        UpdateContent(betProgress);
        RunEvery(1, () =>
        {
            UpdateContent(betProgress);
            if (betProgress.SaveData is { eventState: BetEventState.InProgress, hasShowEnableTip: false } && IsAtRest) announceBet();
        });
    }

    void UpdateContent(BetProgressCtrl betProgress)
    {
        // Also starts the next cycle when it is due.
        betProgress.EnterNewEventState(betProgress.CheckEventState());
        var record = betProgress.SaveData;
        Button.Node.Active = record.eventState == BetEventState.InProgress && (record.hasShowEnableTip || record.eventCycleId != 1);
        var levels = FeatureConfigMgr.GetValueByKey<int>(FeatureConfigEnum.Bet_LevelCountPerEvent);
        progressBar.FillAmount = (float)record.finishedLevelCount / levels;
        progressText.Value = FormattableString.Invariant($"{record.finishedLevelCount}/{levels}");
        newActivityTip.Active = !record.hasEnterMapUI;
        Button.ShowRedPoint(betProgress.CheckHasUnclaimedReward(), null);
        Button.countDownItem!.text.PlainText = TimeUtil.FormatTimeSpan(TimeSpan.FromSeconds(Math.Max(0, record.eventEndTime - TimeUtil.GetUtcDtSec())));
    }
}
