using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Events;

/// <summary>The home screen's button for the dive, with the player's progress and the remaining time.</summary>
public sealed class HomeUIEnterBetMapBtn : Component
{
    public required EventButtonWithRedPointController Button { get; init; }
    public required Image progressBar { get; init; }
    public required Text progressText { get; init; }
    public required Node newActivityTip { get; init; }

    /// <summary>Adds the button to a column. The component is on the column itself, so that it can also update a hidden button.</summary>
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

    /// <summary>Whether the home screen is open and idle: no lesson, touch lock or reward flight is active.</summary>
    bool IsAtRest => Node.FindInParents<HomeUI>() is { CanContinueWithOneByOne: true } && !World.Input.IsLocked && !GuideCtrl.Instance.IsGuidingNow
        && FlyItemMgr.Instance.FlyState == FlyState.None;

    /// <param name="betProgress">State of the dive event.</param>
    /// <param name="enter">Opens the dive's map.</param>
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
        // This also starts the dive's next cycle when it is due.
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
