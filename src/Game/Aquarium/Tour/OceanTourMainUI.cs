using System.Globalization;
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Aquarium;

/// <summary>The ocean tour: a route through the water with a prize at each goal. Goals reached since the last visit are replayed.</summary>
public sealed partial class OceanTourMainUI : UIWindowBase<OceanTourMainUIData>, IUpdate
{
    /// <summary>How far the text about a prize overlaps the prize's bubble.</summary>
    const float TipInset = 42;

    /// <summary>The goal that was current at the player's last visit, if it has been reached since; 0 = none.</summary>
    int previousGoalId;
    bool isGuideHandShown;

    int GoalCount => Data.dataList.Count - 1;

    OceanTourConfig? Current => Data.getCurGoal()?.config;

    int ReachedGoalCount => Current is { } goal ? goal.ID - 1 : GoalCount;

    public override void AfterOpen()
    {
        base.AfterOpen();
        GameMain.Event.Broadcast(MessageEventName.AQUARIUM_SCENE_STATE_CHANGED, true);
        Run(ShowProgress());
    }

    public override void AfterClose()
    {
        base.AfterClose();
        Data.afterDoAnim();
    }

    protected override void InitExternalData(OceanTourMainUIData data)
    {
        var old = data.getLastUnlockContext();
        previousGoalId = old.oldGoalID > 0 && old.oldGoalID <= ReachedGoalCount ? old.oldGoalID : 0;
        currentGoalBtn.Init(ShowGoalTip);
        guideHand.Node.Active = isGuideHandShown = false;
        if (previousGoalId > 0) ShowGoalProgress(previousGoalId, old.oldGoalCur, old.oldGoalNeed);
        else if (Current is { } goal) ShowGoalProgress(goal.ID, old.oldGoalID == goal.ID ? old.oldGoalCur : data.getCurrentFishCount(),
            goal.UnlockCurFishNum);
        ShowRoute();
    }

    void ShowRoute()
    {
        topPanel.Active = Current != null || previousGoalId > 0;
        scroller.Node.Fill(0, -40, 0, topPanel.Active ? PanelMargin : TopMargin);
        scroller.Padding = (TopPadding, GetBottomPadding());
        scroller.Show(Data.dataList.Count, GetRowHeight, PrepareRow);
        routeLine.MoveToBack();
        routeLine.Height = scroller.GetRowOffset(GoalCount) + 32;
        reachedRouteLine.Height = GetLineLength(previousGoalId > 0 ? previousGoalId - 1 : ReachedGoalCount);
        var claimable = Data.dataList.FindIndex(static goal => goal.state == OceanTourState.eClaimable);
        ScrollToGoal(Current == null && claimable >= 0 ? claimable : Math.Max(0, ReachedGoalCount - 1));
    }

    /// <summary>Scrolls a goal to about the middle, so that no row is half-hidden behind the progress panel.</summary>
    void ScrollToGoal(int index, float seconds = 0, Action? then = null)
    {
        var first = index;
        while (first > 0 && scroller.GetRowOffset(index) - scroller.GetRowOffset(first) < scroller.Node.Height / 2 - GetRowHeight(index)) first--;
        scroller.ScrollToRow(first, TopPadding / scroller.Node.Height, seconds: seconds, then: then);
    }

    /// <summary>Returns the space below the last row, so that a row can start right below the progress panel even at the end of the list.</summary>
    float GetBottomPadding()
    {
        var free = scroller.Node.Height - TopPadding;
        for (var i = Data.dataList.Count - 1; i >= 0 && free - GetRowHeight(i) >= MinBottomPadding; i--) free -= GetRowHeight(i);
        return free;
    }

    float GetRowHeight(int index) => Data.dataList[index].decoConfig != null ? decHeight : aquaHeight;

    /// <summary>Returns the distance from the beginning of the route to a goal's number.</summary>
    float GetLineLength(int goalId) => goalId <= 0 ? 0 : scroller.GetRowOffset(goalId - 1) + GetRowHeight(goalId - 1) / 2;

    Component PrepareRow(int index)
    {
        var item = Data.dataList[index];
        if (item.config == null)
        {
            var last = scroller.TakeReusableRow(OceanTourUpcomingItemView.Build);
            last.goalNumberText.Value = FormatNumber(index + 1);
            return last;
        }
        var row = scroller.TakeReusableRow<OceanTourItemCellView>(item.aquariumConfig != null ? OceanTourItemCellView.BuildTankCell
            : OceanTourItemCellView.BuildDecorationCell);
        row.SetData(item, GetGoalState(item), Click);
        return row;
    }

    OceanTourState GetGoalState(OceanTourItemData item)
    {
        if (previousGoalId == 0 || item.state == OceanTourState.eClaimed) return item.state;
        if (item.config!.ID == previousGoalId) return OceanTourState.eCurrent;
        return item.config.ID > previousGoalId ? OceanTourState.eFuture : item.state;
    }

    /// <summary>Shows the progress since the last visit. Touches are locked while reached goals open.</summary>
    IEnumerator<Wait> ShowProgress()
    {
        using (Input.Lock(this))
        {
            yield return Wait.Seconds(.5f);
            var before = Data.getLastUnlockContext().oldGoalCur;
            if (previousGoalId > 0) yield return Wait.For(AnimateReachedGoals());
            else if (Current is { } goal && before < Data.getCurrentFishCount())
                Run(Count(goal.ID, before, Data.getCurrentFishCount(), goal.UnlockCurFishNum));
            // The tip would cover what a lesson points at, so it waits for the next visit.
            else if (Current != null && Data.getCurrentEventType() == GuideEventType.None && Data.needPopBubble())
            {
                ShowGoalTip();
                Data.afterPopBubble();
            }
        }
        // If the player is leaving already, a lesson would look for its target on the home screen, and block it meanwhile.
        if (!IsActive) yield break;
        Data.afterDoAnim();
        ScrollToLessonPrize();
        Data.onCheckGuide();
    }

    /// <summary>Scrolls to the prize that the next lesson is about.</summary>
    void ScrollToLessonPrize()
    {
        var lesson = Data.getCurrentEventType();
        var prize = lesson == GuideEventType.ClickAquariumInOceanTour
            ? AquariumController.DEFAULT_GUIDE_AQUARIUM_ID : AquariumController.DEFAULT_GUIDE_DECO_ID;
        var index = Data.dataList.FindIndex(goal => goal.state == OceanTourState.eClaimable && goal.config?.RewardID == prize);
        if (lesson == GuideEventType.None || index < 0) return;
        ScrollToGoal(index);
        // Removes old lesson targets, since rows are reused for other goals.
        foreach (var old in scroller.Node.FindAll<GuideReorderItem>()) old.DestroyNow();
        if (scroller.GetRow<OceanTourItemCellView>(index) is { } row) row.Node.MakeLessonTarget(lesson, row.claimBtn.Node);
    }

    IEnumerator<Wait> AnimateReachedGoals()
    {
        var old = Data.getLastUnlockContext();
        yield return Wait.For(Count(previousGoalId, old.oldGoalCur, old.oldGoalNeed, old.oldGoalNeed));
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_OceanTour_ProgressBar_full);
        progressBar.Node.ShowEffect("Effect_R5_fishname_jiesuo", 1.5f, static glints => glints?.MoveToFront());
        if (Current is { } next)
        {
            // Counts on while the route grows.
            Run(Count(next.ID, 0, Data.getCurrentFishCount(), next.UnlockCurFishNum));
            currentGoalNumberText.Node.Scale = new(1.6f);
            currentGoalNumberText.Node.ScaleTo(1, .4f);
        }
        else topPanel.FadeTo(0, .3f).Then(() => topPanel.Active = false);
        yield return Wait.Seconds(.5f);

        // There may be several goals to replay.
        for (; previousGoalId <= ReachedGoalCount; previousGoalId++)
        {
            ScrollToGoal(previousGoalId - 1, .3f);
            yield return Wait.For(reachedRouteLine.SizeTo(new(LineWidth, GetLineLength(previousGoalId)), 1).Ease(Ease.InOutSine));
            if (scroller.GetRow<OceanTourItemCellView>(previousGoalId - 1) is { } reached) yield return Wait.For(reached.AnimateUnlock());
        }
        previousGoalId = 0;
        if (scroller.GetRow<OceanTourItemCellView>(ReachedGoalCount) is { } current) yield return Wait.For(current.AnimateAsCurrentGoal());
        if (Current == null) ShowRoute();
        else scroller.Refresh();
    }

    /// <summary>Animates the progress bar and its number together.</summary>
    IEnumerator<Wait> Count(int goalId, int from, int to, int requiredCount)
    {
        ShowGoalProgress(goalId, from, requiredCount);
        progressBar.SetAnimTime(1);
        progressBar.UpdateProgress(GetFraction(to, requiredCount), withAnim: true);
        yield return Wait.For(progressBar.Node.Count(from, to, 1, count => progressBar.UpdateDisplayContent($"{count}/{requiredCount}")));
    }

    void ShowGoalProgress(int goalId, int count, int requiredCount)
    {
        currentGoalNumberText.Value = FormatNumber(goalId);
        progressBar.UpdateProgress(GetFraction(count, requiredCount));
        progressBar.UpdateDisplayContent($"{count}/{requiredCount}");
    }

    static float GetFraction(int count, int requiredCount) => requiredCount == 0 ? 1 : (float)count / requiredCount;

    static string FormatNumber(int id) => id.ToString(CultureInfo.InvariantCulture);

    void ShowGoalTip()
    {
        if (Current is { } goal)
            GlobalRewardsTip.Instance?.ShowTextBeside(currentGoalBtn.Node,
                TextConfigManager.GetText("OceanTour_Page_unlockTips_reward", goal.UnlockCurFishNum - Data.getCurrentFishCount()), isAbove: false);
    }

    static void ShowTip(string text, OceanTourItemCellView row, bool isAbove) =>
        GlobalRewardsTip.Instance?.ShowTextBeside(row.thumbnail.Node, text, isAbove, row.bubble.Node.Height / 2 - TipInset);

    void Click(OceanTourItemCellView row)
    {
        var isAbove = row.thumbnail.Node.WorldPosition.Y < 200;
        switch (row.Item.state)
        {
            case OceanTourState.eFuture:
                ShowTip(TextConfigManager.GetText("OceanTour_Page_unlockTips_all"), row, isAbove);
                break;
            case OceanTourState.eCurrent:
                var key = row.Item.aquariumConfig != null ? "OceanTour_Page_unlockTips_aquarium" : "OceanTour_Page_unlockTips_decor";
                var missing = row.Item.config!.UnlockCurFishNum - Data.getCurrentFishCount();
                ShowTip(TextConfigManager.GetText(key, missing), row, isAbove);
                break;
            case OceanTourState.eClaimable when Data.shouldCliamAquariumFirst(row.Item):
                PointHandAtTank(row.Item.decoConfig!.AQuariumID);
                Data.onClickItem();
                break;
            case OceanTourState.eClaimable:
                Run(Claim(row));
                Data.onClickItem();
                break;
        }
    }

    IEnumerator<Wait> Claim(OceanTourItemCellView row)
    {
        var item = row.Item;
        using (Input.Lock(this)) yield return Wait.For(row.AnimateClaim());
        Data.onClaim(item);
        scroller.Refresh();
    }

    /// <summary>Points at the tank that must be claimed before a decoration.</summary>
    void PointHandAtTank(int aquariumId)
    {
        var index = Data.dataList.FindIndex(goal => goal.config?.RewardID == aquariumId);
        if (index < 0) return;
        ScrollToGoal(index, .2f, () =>
        {
            if (scroller.GetRow<OceanTourItemCellView>(index) is not { } row) return;
            ShowTip(TextConfigManager.GetText("OceanTour_claim_aquarium_tips"), row, isAbove: true);
            (guideHand.Node.Active, isGuideHandShown) = (true, true);
            guideHand.Node.WorldPosition = row.claimButtonFrame.WorldPosition;
        });
    }

    void IUpdate.Update()
    {
        // Hides the hand, because it doesn't scroll with the list.
        if (isGuideHandShown && (Input.AnyPressBegan || Input.HasWheelTurned)) guideHand.Node.Active = isGuideHandShown = false;
    }
}
