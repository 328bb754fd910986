using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Events;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <summary>A button with a player's name and portrait.</summary>
public sealed class PlayerInfoBtn : EventButtonController
{
    public required Text nickName { get; init; }
    public required Image headIcon { get; init; }

    public void SetInfo(string nickName, int headIcon)
    {
        this.nickName.PlainText = nickName;
        if (ItemConfigMgr.GetItemConfig(headIcon).IconName is { Length: > 0 } icon) this.headIcon.PictureName = icon;
    }
}

/// <summary>The button for the daily reward. Visible until all of it has been claimed.</summary>
public sealed class HomeUIDailyRewardBtn : EventButtonController
{
    public Node? redPoint { get; init; }

    public void Refresh(DailyRewardUIData data)
    {
        var hasRewardLeft = data.dailyRewardClaimState() != DailyRewardClaimProgress.Both;
        Node.Active = hasRewardLeft && data.canShowDailyReward();
        SetTargetObjState(redPoint, hasRewardLeft);
    }
}

/// <summary>The button for the daily missions. Its red dot is visible while a mission is unfinished or a reward can be claimed.</summary>
public sealed class HomeUIDailyMissionBtn : EventButtonController
{
    public Node? redPoint { get; init; }

    public void Refresh(DailyMissionCtrl missions) =>
        SetTargetObjState(redPoint, missions.AnyMissionNoFinish() || missions.GetFinishButNoClaimMissionID() > 0 || missions.AnyBoxClaimable());
}

/// <summary>Animates the home screen as it appears: first the title and the score, then the buttons.</summary>
public sealed class HomeUIShowAnimation : Component
{
    const float SCORE_ANI_TIME = .42f, BTN_BIG_TIME = .48f, ButtonsDelay = .2f;

    public required AlphaGroup logoFadeGroup { get; init; }
    public required AlphaGroup scoreFadeGroup { get; init; }
    public required AlphaGroup levelBtnFadeGroup { get; init; }
    public AlphaGroup? dailyPuzzleBtnFadeGroup { get; init; }

    /// <summary>Whether the title is already on screen, and so doesn't fade in.</summary>
    public bool IsFromLaunch { get; set; }

    public void PlayShowAnimation(Action? finishAnimationAction) => Run(Show(finishAnimationAction), "home appears");

    IEnumerator<Wait> Show(Action? onFinished)
    {
        AlphaGroup?[] buttons = [levelBtnFadeGroup, dailyPuzzleBtnFadeGroup];
        foreach (var button in buttons) Hide(button);
        Hide(scoreFadeGroup);
        logoFadeGroup.Alpha = IsFromLaunch ? 1 : 0;
        if (!IsFromLaunch) logoFadeGroup.FadeTo(1, SCORE_ANI_TIME);
        Grow(scoreFadeGroup, SCORE_ANI_TIME);
        yield return Wait.Seconds(ButtonsDelay);
        foreach (var button in buttons) Grow(button, BTN_BIG_TIME);
        yield return Wait.Seconds(BTN_BIG_TIME);
        onFinished?.Invoke();
    }

    static void Hide(AlphaGroup? group)
    {
        if (group != null) (group.Alpha, group.Node.Scale) = (0, default);
    }

    static void Grow(AlphaGroup? group, float seconds)
    {
        if (group == null) return;
        group.FadeTo(1, seconds);
        group.Node.ScaleTo(1, seconds).Ease(Ease.OutBack);
    }
}

/// <summary>An offer that is valid for a limited time.</summary>
/// <param name="GetTimeRemaining">Returns the local time at which the offer ends, not the time left.</param>
/// <param name="HasGift">Returns whether there is an offer.</param>
/// <param name="ClickGift">Called when the player taps the offer.</param>
public sealed record PromoteItemUIData(Func<DateTime> GetTimeRemaining, Func<bool> HasGift, Action? ClickGift = null);

/// <summary>An offer that slides in while it is valid, and shows the time left.</summary>
public sealed class BasePromote : MoveBaseController, IUpdate
{
    PromoteItemUIData? data;
    bool isCanShow, enalbeGift;

    public Text? remindTimeTxt { get; init; }
    public EventButtonController? btn { get; init; }

    TimeSpan TimeLeft => data is { } offer && offer.HasGift() ? offer.GetTimeRemaining() - World.Clock.Local : default;

    public void Init(PromoteItemUIData promoteItemUIData)
    {
        (data, isCanShow, enalbeGift) = (promoteItemUIData, false, false);
        btn?.Init(promoteItemUIData.ClickGift);
    }

    public void SetCanShowState(bool show) => isCanShow = show;

    public void TryShow() => enalbeGift |= isCanShow && TimeLeft > default(TimeSpan);

    public bool CanShow() => isCanShow && enalbeGift && TimeLeft > default(TimeSpan);

    void IUpdate.Update()
    {
        if (CanShow() != IsShow) SetShowState(!IsShow, playAnimation: true);
        if (IsShow) ShowRemainingTime();
    }

    protected override void Created() => World.LanguageChanged += ShowRemainingTime;

    protected override void Destroyed() => World.LanguageChanged -= ShowRemainingTime;

    void ShowRemainingTime() => remindTimeTxt?.Value = ToolMath.GetCountDownTime(TimeLeft);
}
