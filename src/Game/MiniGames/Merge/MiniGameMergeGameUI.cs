/*
 * Shows the merge board and turns touches into calls on MergeCtrl, which holds the sweets, jars
 * and merge count; the window keeps an item per sweet and follows the controller's results.
 * InitExternalData builds the board and can run again on a live window, while Add wires the
 * touches of a new item. Jar drops and box openings run as coroutines that hold isBusy, during
 * which jars, sales and further boxes are refused. After a change in the data, UpdateJarButtons,
 * UpdateProgress and Select bring the controls back in line with it.
 */
using System.Globalization;
using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.MiniGames;

/// <summary>The window of the merge game. The player drags equal sweets onto each other; jars bring more of them.</summary>
public sealed partial class MiniGameMergeGameUI : UIWindowBase<MiniGameMergeGameUIData>
{
    const float MoveTime = .2f, HintDelayAfterMove = 5, HintDelayAfterHint = 3, HintDelayAfterChoice = 3;

    /// <summary>
    /// Has to match the sweets on cellLayer. Add appends to it, and code that destroys an item's
    /// node must also take the item out, since Select visits the whole list.
    /// </summary>
    readonly List<MiniGameMergeCellItem> cellItems = [];
    MiniGameMergeCellItem? selected, dragged;
    Vector2 fingerStart, sweetStart;
    /// <summary>
    /// In World.Time seconds. Using a jar or coming back to the window sets it 5 s ahead; choosing
    /// a sweet can only move it later.
    /// </summary>
    double nextHintTime;
    bool isBusy;

    MiniGameMergeCtrl MergeCtrl => Data.playCtrl;

    protected override void Created()
    {
        // Rebuilds the board from the same Data, so InitExternalData must stay repeatable.
        this.ListenTo(MessageEventName.BD_MINI_GAME_MERGE_CLEAR_MATERIAL, () => InitExternalData(Data));
        this.ListenTo<int>(MessageEventName.GUIDE_FINISH, lesson =>
        {
            if (lesson == (int)GuideEventType.MiniGameMergeProgressBar) RunAfter(.2f, Data.onClickHelp);
        });
    }

    protected override void InitExternalData(MiniGameMergeGameUIData data)
    {
        MiniGameBoard.InitCurrencyBars(this);
        closeBtn.Init(CloseView);
        helpBtn.Init(data.onClickHelp);
        rewardBtn.Init(data.ShowRewardUI);
        startMainGameBtn.Init(data.StartMainGame);
        useMergeJarBtn.Init(() => UseJar(isSuper: false));
        useSuperMergeJarBtn.Init(() => UseJar(isSuper: true));
        saleBtn.Init(SellSelectCellItem);
        progressBar.WithProgressSound = false;
        canMergeEffectTip.Active = isBusy = false;
        // On a rebuild the old items are still on cellLayer; without this step the sweets would
        // appear twice.
        foreach (var old in cellItems) old.Node.Destroy();
        cellItems.Clear();
        foreach (var cell in MergeCtrl.GetAllCellDatas()) Add(cell).Node.Position = GetCellPosition(cell.pos);
        // The last merge reward is the fish, so its ID is looked up in the fish table. If no row
        // matches, the icon gets an empty key.
        var fish = MergeCtrl.GetMergeTimeReward(MiniGameMergeCtrl.MERGE_TIME_REWARD_COUNT - 1).ID;
        prizeBtn.Init(() => data.ShowFishRewardUI(new() { fishId = fish }));
        UIUtil.SetSpriteByKey(fishIcon, ConfigManager.GetFishConfig().Find(row => row.ID == fish)?.FishImg ?? "");
        mergeLessonLayer.Active = false;
        // Comes after the list is rebuilt, because the selection may still point to an item
        // destroyed above.
        Select(null);
        UpdateProgress(withAnim: false);
        UpdateJarButtons();
    }

    public override void AfterOpen()
    {
        base.AfterOpen();
        AABGMusicMgr.Instance.Play(nameof(SoundConfigEnum.bgm_minimerge));
        Run(ShowHints());
        // TryStartGuide runs first, and a lesson that starts suppresses the offer of jars. So does
        // a waiting box, which the call below opens.
        if (!TryStartGuide() && MergeCtrl.GetJarCount(isSuper: false) + MergeCtrl.GetJarCount(isSuper: true) == 0
            && MergeCtrl.GetAutoTipMatchPair() == null
            && !MergeCtrl.CheckMergeTimeReward()) Data.onBuyJarsClick();
        Run(ClaimReachedBoxes());
    }

    public override void AfterClose()
    {
        AABGMusicMgr.Instance.Stop();
        base.AfterClose();
    }

    public override void OnReveal()
    {
        base.OnReveal();
        nextHintTime = World.Time + HintDelayAfterMove;
        UpdateJarButtons();
        // ClaimReachedBoxes opens one box per run, so a return to the window can open the next.
        Run(ClaimReachedBoxes());
    }

    /// <summary>Returns the button to which new jars fly.</summary>
    public Node GetFlyBottleTargetTransform(bool isSuper) => (isSuper ? useSuperMergeJarBtn : useMergeJarBtn).Node;

    /// <summary>
    /// Builds the item and wires its touches but doesn't place it: the caller sets its position,
    /// either on its cell or at the jar it jumps from.
    /// </summary>
    MiniGameMergeCellItem Add(MiniGameMergeCellData cell)
    {
        var item = World.Build(() => MiniGameMergeCellItem.Build(cellLayer));
        item.UpdateCellData(cell);
        item.SetSelect(false, false);
        var area = item.rectTriggerArea;
        // The start points are in cellLayer coordinates, like the position passed to Drag, so
        // finger and sweet can be compared directly.
        area.PointDownEventHandler = pointer =>
        {
            (fingerStart, sweetStart) = (pointer.PositionIn(cellLayer), item.Node.Position);
            guideHand.Active = false;
        };
        area.PointUpEventHandler = _ => guideHand.Active = !isBusy;
        area.PointClickEventHandler = _ => TapCellItem(item);
        area.DragBeginEventHandler = _ => BeginDrag(item);
        area.DragEventHandler = pointer => Drag(item, pointer.PositionIn(cellLayer));
        area.DragEndEventHandler = _ => EndDrag(item);
        cellItems.Add(item);
        return item;
    }

    void UseJar(bool isSuper)
    {
        if (isBusy) return;
        nextHintTime = World.Time + HintDelayAfterMove;
        // The controller places the sweets before anything is shown. The lesson flag has to be
        // read before FinishLesson, which ends the current lesson.
        var cells = MergeCtrl.UseMergeJar(isSuper, isLesson: GuideCtrl.Instance.CurrentEventType == GuideEventType.MiniGameMergeUserJar);
        Data.FinishLesson(GuideEventType.MiniGameMergeUserJar);
        if (cells.Count == 0) Data.ShowBoardFullNotice();
        else Run(DropSweets(cells, isSuper ? useSuperMergeJarBtn.Node : useMergeJarBtn.Node));
    }

    /// <summary>Makes the sweets jump out of the jar to their places.</summary>
    IEnumerator<Wait> DropSweets(List<MiniGameMergeCellData> cells, Node jar)
    {
        isBusy = true;
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_minimerge_open_jar);
        // Has to come before the button is hidden below, because it turns startMainGameBtn on when
        // the last jar is gone.
        UpdateJarButtons();
        // Shown once the sweets have landed, so that a double click on the last jar doesn't hit this button.
        startMainGameBtn.Node.Active = false;
        foreach (var cell in cells)
        {
            var item = Add(cell);
            var start = cellLayer.PointFromWorld(jar.WorldPosition);
            var end = GetCellPosition(cell.pos);
            item.Node.Position = start;
            item.Node.Animator.Play("Appear");
            // The middle point lies 90% of the way across and 40 above the target, so the sweet
            // drops in from above: on a flight from x 0 to 200 it is at x 180.
            item.Node.MoveAlong(new MotionPath([start, new(start.X + .9f * (end.X - start.X), end.Y + 40), end]), .5f).Ease(Ease.OutQuad);
            RunAfter(.35f, () => ShowBurst(end));
            yield return Wait.Seconds(.05f);
        }
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_minimerge_fly);
        // The last sweet started .05 s before this wait and flies for .5 s, so it has landed when
        // the wait ends.
        yield return Wait.Seconds(.5f);
        Select(null);
        isBusy = false;
        UpdateJarButtons();
        TryStartGuide();
    }

    void ShowBurst(Vector2 place) => effectLayer.ShowEffect("Effect_R5_baozha_small", 1, effect => effect?.Position = place);

    /// <summary>Opens the next box that the merges have reached. Its reward is paid as it opens.</summary>
    IEnumerator<Wait> ClaimReachedBoxes()
    {
        // Both AfterOpen and OnReveal start this routine; the check keeps a second run from
        // claiming while a box is opening.
        if (isBusy || !MergeCtrl.CheckMergeTimeReward()) yield break;
        isBusy = true;
        var index = MergeCtrl.GetCurrentMergeTimeRewardIndex();
        CommonRewardItemData? reward = null;
        // The chest's callback makes the claim and fills the reward while the routine waits. An
        // index past the chests has no box to open and is claimed directly.
        if (index < normalRewardChests.Length) yield return Wait.For(normalRewardChests[index].Open(() => reward = MergeCtrl.ClaimMergeTimeReward()));
        else reward = MergeCtrl.ClaimMergeTimeReward();
        // Freed before the claim window opens, because the run that OnReveal starts would
        // otherwise stop at the first check.
        isBusy = false;
        UpdateProgress(withAnim: false);
        if (reward != null) Data.ShowClaimUIWithOpenChest(reward);
    }

    void Select(MiniGameMergeCellItem? item, bool withAnimation = false)
    {
        selected = item;
        foreach (var sweet in cellItems) sweet.SetSelect(sweet == item, withAnimation);
        saleInfoLayer.Active = item != null;
        noSelectionText.Node.Active = item == null;
        if (item == null) return;
        // Max keeps the later time. After a jar at 10 s hints wait until 15; a choice at 11 would
        // give 14 and changes nothing, while one at 13 moves the time to 16.
        nextHintTime = Math.Max(nextHintTime, World.Time + HintDelayAfterChoice);
        var sweetKind = item.Data.cellContent;
        itemInfoText.Value = TextConfigManager.GetText("MergeSweety_Page_itemTips_title",
            TextConfigManager.GetText(FormattableString.Invariant($"MergeSweety_Page_UpgradeLineName_{sweetKind.lineId}")), sweetKind.level);
        mergeText.SetText(sweetKind.level < MiniGameMergeCtrl.LEVEL_MAX ? "MergeSweety_Page_canMerge" : "MergeSweety_Page_maxLevel");
        salePriceText.Value = MergeCtrl.GetCellItemSalePrice(item.Data).ToString(CultureInfo.InvariantCulture);
    }

    void SellSelectCellItem()
    {
        if (isBusy || selected is not { } item || !MergeCtrl.SellCellItem(item.Data)) return;
        Data.FlyCoinAction(coinFlyPos, MergeCtrl.GetCellItemSalePrice(item.Data), null);
        // Taken out before Select(null) walks the list, so that the destroyed item isn't touched.
        cellItems.Remove(item);
        item.Node.Destroy();
        Select(null);
    }

    void UpdateProgress(bool withAnim)
    {
        var (requiredCounts, merges) = (MergeCtrl.Config.RequiredMergeCounts, MergeCtrl.SaveData.mergeTimes);
        // The last threshold is the full scale, and the cast avoids integer division. If it is 60,
        // 45 merges give .75, and 70 give a full bar with the text 60/60.
        progressBar.UpdateProgress(Math.Min(1, merges / (float)requiredCounts[^1]), withAnim);
        progressBar.UpdateDisplayContent(FormattableString.Invariant($"{Math.Min(merges, requiredCounts[^1])}/{requiredCounts[^1]}"));
        for (var i = 0; i < normalRewardChests.Length; i++)
        {
            var (box, reward) = (normalRewardChests[i], MergeCtrl.GetMergeTimeReward(i));
            // The claimed count marks the boxes from the first on: with 2 claimed, boxes 0 and 1
            // show as claimed.
            box.Show(i < MergeCtrl.SaveData.mergeTimesClaimedRewardCount, requiredCounts[i], () => box.ShowTip([reward], null));
        }
        fishClaimedMark.Node.Active = MergeCtrl.SaveData.mergeTimesClaimedRewardCount >= requiredCounts.Count;
    }

    /// <summary>
    /// Call this after a change in the jar counts. A jar button shows only while there are jars of
    /// its kind, and the way to the main game only when both kinds are used up.
    /// </summary>
    void UpdateJarButtons()
    {
        var (normal, super) = (MergeCtrl.GetJarCount(isSuper: false), MergeCtrl.GetJarCount(isSuper: true));
        useMergeJarBtn.Node.Active = normal > 0;
        useSuperMergeJarBtn.Node.Active = super > 0;
        startMainGameBtn.Node.Active = normal + super == 0;
        jarCountBadge.ShowRedPoint(true, normal);
        superJarCountBadge.ShowRedPoint(true, super);
        UpdateUnlockRewardTipState();
    }

    void UpdateUnlockRewardTipState() => rewardBtnRedPointTip.ShowRedPoint(MergeCtrl.CheckUnclaimedUnlockReward(), null);
}
