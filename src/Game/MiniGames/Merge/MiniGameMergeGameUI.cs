using System.Globalization;
using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Aquarium;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Services;

namespace Coralby.Game.MiniGames;

/// <summary>The board of sweets and the ways on.</summary>
public sealed class MiniGameMergeGameUIData
{
    public required MiniGameMergeCtrl playCtrl { get; init; }
    public required Action ShowRewardUI { get; init; }
    public required Action StartMainGame { get; init; }
    public required Action onClickHelp { get; init; }

    /// <summary>Shows what a box held.</summary>
    public required Action<CommonRewardItemData> ShowClaimUIWithOpenChest { get; init; }

    /// <summary>Start, count, what follows.</summary>
    public required Action<Node?, int, Action?> FlyCoinAction { get; init; }
    public required Action ShowBoardIsFull { get; init; }

    /// <summary>Shows the fish that many merges lead to.</summary>
    public required Action<DailyRewardFishUIData> ShowFishRewardUI { get; init; }

    /// <summary>Tells a player who can do nothing more where jars come from.</summary>
    public required Action onBuyJarsClick { get; init; }

    /// <summary>Begins the lesson that is due; false without one.</summary>
    public required Func<bool> TryShowGuide { get; init; }

    /// <summary>The player did what a lesson asks for, if it is the present one.</summary>
    public required Action<GuideEventType> FinishLesson { get; init; }
}

/// <summary>Sweets that are drawn together two by two. Jars bring more of them.</summary>
public sealed partial class MiniGameMergeGameUI : UIWindowBase<MiniGameMergeGameUIData>
{
    const float MoveTime = .2f, HintAfterMove = 5, HintAfterHint = 3;

    readonly List<MiniGameMergeCellItem> cellItems = [];
    MiniGameMergeCellItem? selected, dragged;
    Vector2 fingerStart, sweetStart;
    double hintTime;
    bool isBusy;

    MiniGameMergeCtrl Merge => Data.playCtrl;

    protected override void Created()
    {
        this.Hears(MessageEventName.BD_MINI_GAME_MERGE_CLEAR_MATERIAL, () => InitExternalData(Data));
        this.Hears<int>(MessageEventName.GUIDE_FINISH, lesson =>
        {
            if (lesson == (int)GuideEventType.MiniGameMergeProgressBar) After(.2f, Data.onClickHelp);
        });
    }

    protected override void InitExternalData(MiniGameMergeGameUIData data)
    {
        GameBoard.ShowRiches(this);
        closeBtn.Init(CloseView);
        helpBtn.Init(data.onClickHelp);
        rewardBtn.Init(data.ShowRewardUI);
        startMainGameBtn.Init(data.StartMainGame);
        useMergeJarBtn.Init(() => UseJar(isSuper: false));
        useSuperMergeJarBtn.Init(() => UseJar(isSuper: true));
        saleBtn.Init(SellSelectCellItem);
        progressBar.WithProgressSound = false;
        canMergeEffectTip.Active = isBusy = false;
        foreach (var old in cellItems) old.Node.Destroy();
        cellItems.Clear();
        foreach (var cell in Merge.GetAllCellDatas()) Add(cell).Node.Position = PlaceOf(cell.pos);
        var fish = Merge.GetMergeTimeReward(MiniGameMergeCtrl.MERGE_TIME_REWARD_COUNT - 1).ID;
        prizeBtn.Init(() => data.ShowFishRewardUI(new() { fishId = fish }));
        UIUtil.SetSpriteByKey(fishIcon, ConfigManager.GetFishConfig().Find(row => row.ID == fish)?.FishImg ?? "");
        pairLayer.Active = false;
        Select(null);
        UpdateProgress(isMoving: false);
        UpdateJarButtons();
    }

    public override void AfterOpen()
    {
        base.AfterOpen();
        Run(ShowHints());
        if (!TryStartGuide() && Merge.GetJarCount(isSuper: false) + Merge.GetJarCount(isSuper: true) == 0 && Merge.GetAutoTipMatchPair() == null
            && !Merge.CheckMergeTimeReward()) Data.onBuyJarsClick();
        Run(ClaimReachedBoxes());
    }

    public override void OnReveal()
    {
        base.OnReveal();
        UpdateJarButtons();
        Run(ClaimReachedBoxes());
    }

    /// <summary>Where new jars fly to.</summary>
    public Node GetFlyBottleTargetTransform(bool isSuper) => (isSuper ? useSuperMergeJarBtn : useMergeJarBtn).Node;

    MiniGameMergeCellItem Add(MiniGameMergeCellData cell)
    {
        var item = World.Build(() => MiniGameMergeCellItem.Build(cellLayer));
        item.UpdateCellData(cell);
        item.SetSelect(false, false);
        var area = item.rectTriggerArea;
        area.PointDownEventHandler = pointer =>
        {
            (fingerStart, sweetStart) = (pointer.In(cellLayer), item.Node.Position);
            hand.Active = false;
        };
        area.PointUpEventHandler = _ => hand.Active = !isBusy;
        area.PointClickEventHandler = _ => TapCellItem(item);
        area.DragBeginEventHandler = _ => BeginDrag(item);
        area.DragEventHandler = pointer => Drag(item, pointer.In(cellLayer));
        area.DragEndEventHandler = _ => EndDrag(item);
        cellItems.Add(item);
        return item;
    }

    void UseJar(bool isSuper)
    {
        if (isBusy) return;
        hintTime = World.Time + HintAfterMove;
        var cells = Merge.UseMergeJar(isSuper, isLesson: GuideCtrl.Instance.CurrentEventType == GuideEventType.MiniGameMergeUserJar);
        Data.FinishLesson(GuideEventType.MiniGameMergeUserJar);
        if (cells.Count == 0) Data.ShowBoardIsFull();
        else Run(DropSweets(cells, isSuper ? useSuperMergeJarBtn.Node : useMergeJarBtn.Node));
    }

    /// <summary>The sweets leap out of the jar onto their places.</summary>
    IEnumerator<Wait> DropSweets(List<MiniGameMergeCellData> cells, Node jar)
    {
        isBusy = true;
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_minimerge_open_jar);
        UpdateJarButtons();
        foreach (var cell in cells)
        {
            var (item, start, end) = (Add(cell), cellLayer.FromWorld(jar.WorldPosition), PlaceOf(cell.pos));
            item.Node.Position = start;
            item.Node.Clips.Play("Appear");
            item.Node.MoveAlong(new Way([start, new(start.X + .9f * (end.X - start.X), end.Y + 40), end]), .5f).Ease(Ease.OutQuad);
            yield return Wait.Seconds(.05f);
        }
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_minimerge_fly);
        yield return Wait.Seconds(.5f);
        Select(null);
        isBusy = false;
        TryStartGuide();
    }

    /// <summary>Begins the lesson that is due. The one about the first pair waits until there is one.</summary>
    bool TryStartGuide()
    {
        var pair = cellItems.FindAll(static sweet => sweet.Data.pos == MiniGameMergeCtrl.guidePosLeft || sweet.Data.pos == MiniGameMergeCtrl.guidePosRight);
        pairLayer.Active = pair is [var one, var other] && Merge.CheckMerge(one.Data, other.Data);
        var isLesson = Data.TryShowGuide();
        pairLayer.Active &= GuideCtrl.Instance.CurrentEventType == GuideEventType.MiniGameMergeFinishOneMerge;
        if (!pairLayer.Active) return isLesson;
        foreach (var sweet in pair) sweet.Node.MoveTo(pairLayer, Keep.Local);
        hand.ToFront();
        hand.Active = true;
        return isLesson;
    }

    void TapCellItem(MiniGameMergeCellItem item)
    {
        if (isBusy) return;
        if (selected != null && Merge.CheckMerge(selected.Data, item.Data)) Run(MergeSweets(selected, item));
        else Select(item, withAnimation: true);
    }

    void BeginDrag(MiniGameMergeCellItem item)
    {
        if (isBusy) return;
        dragged = item;
        Select(item);
        item.Node.ToFront();
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_minimerge_drag);
    }

    void Drag(MiniGameMergeCellItem item, Vector2 finger)
    {
        if (item != dragged) return;
        item.Node.Position = sweetStart + finger - fingerStart;
        var target = Below(item);
        canMergeEffectTip.Active = target != null;
        if (target != null) canMergeEffectTip.Position = PlaceOf(target.Data.pos);
    }

    void EndDrag(MiniGameMergeCellItem item)
    {
        if (item != dragged) return;
        dragged = null;
        canMergeEffectTip.Active = false;
        if (Below(item) is { } equal)
        {
            Run(MergeSweets(item, equal));
            return;
        }
        var from = item.Data.pos;
        if (GridAt(item.Node.Position) is { } to && to != from && !pairLayer.Active)
        {
            var other = cellItems.Find(sweet => sweet.Data.pos == to);
            Merge.MoveCellToNewPos(item.Data, to);
            other?.Node.MoveTo(PlaceOf(from), MoveTime);
        }
        item.Node.MoveTo(PlaceOf(item.Data.pos), MoveTime);
        hintTime = World.Time + HintAfterHint;
    }

    static GridPos? GridAt(Vector2 place)
    {
        var (x, y) = ((int)MathF.Round(place.X / Cell) + Size / 2, (int)MathF.Round(place.Y / Cell) + Size / 2);
        return x >= 0 && x < Size && y >= 0 && y < Size ? new(x, y) : null;
    }

    /// <summary>The equal sweet that a dragged one is over, or nearly so. In the lesson only its pair counts.</summary>
    MiniGameMergeCellItem? Below(MiniGameMergeCellItem item) => cellItems
        .Where(other => other.Node.Parent == item.Node.Parent && Merge.CheckMerge(item.Data, other.Data) && Vector2.Distance(PlaceOf(other.Data.pos), item.Node.Position) <= .95f * Cell)
        .MinBy(other => Vector2.Distance(PlaceOf(other.Data.pos), item.Node.Position));

    /// <summary>Two become one in the place of the second.</summary>
    IEnumerator<Wait> MergeSweets(MiniGameMergeCellItem from, MiniGameMergeCellItem to)
    {
        if (Merge.MergeCellData(from.Data, to.Data) is not { } merged) yield break;
        isBusy = true;
        hintTime = World.Time + HintAfterMove;
        cellItems.Remove(from);
        hand.Active = false;
        from.Node.ToFront();
        from.Node.MoveTo(to.Node.Position, MoveTime);
        yield return Wait.Seconds(.15f);
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_minimerge_merge_success);
        effectLayer.ShowEffect("Effect_R5_baozha_small", 1, effect => effect?.Position = to.Node.Position);
        UpdateProgress(isMoving: true);
        yield return Wait.Seconds(.05f);
        from.Node.Destroy();
        to.UpdateCellData(merged);
        Select(to);
        to.Node.Clips.Play("Merge");
        isBusy = false;
        GameLogController.MiniMergeMergeSuccess(merged.cellContent);
        UpdateUnlockRewardTipState();
        if (pairLayer.Active)
        {
            to.Node.MoveTo(cellLayer, Keep.Local);
            Data.FinishLesson(GuideEventType.MiniGameMergeFinishOneMerge);
            pairLayer.Active = false;
            After(.5f, () => TryStartGuide());
        }
        yield return Wait.For(ClaimReachedBoxes());
    }

    /// <summary>Opens the next box that the merges have reached. Its reward is paid as it opens.</summary>
    IEnumerator<Wait> ClaimReachedBoxes()
    {
        if (isBusy || !Merge.CheckMergeTimeReward()) yield break;
        isBusy = true;
        var (index, reward) = (Merge.GetCurrentMergeTimeRewardIndex(), (CommonRewardItemData?)null);
        if (index < normalRewardChests.Length) yield return Wait.For(normalRewardChests[index].Open(() => reward = Merge.ClaimMergeTimeReward()));
        else reward = Merge.ClaimMergeTimeReward();
        isBusy = false;
        UpdateProgress(isMoving: false);
        if (reward != null) Data.ShowClaimUIWithOpenChest(reward);
    }

    void Select(MiniGameMergeCellItem? item, bool withAnimation = false)
    {
        selected = item;
        foreach (var sweet in cellItems) sweet.SetSelect(sweet == item, withAnimation);
        saleInfoLayer.Active = item != null;
        noSelectText.Node.Active = item == null;
        if (item == null) return;
        var sweetKind = item.Data.cellContent;
        itemInfoText.Value = TextConfigManager.GetText("MergeSweety_Page_itemTips_title",
            TextConfigManager.GetText(FormattableString.Invariant($"MergeSweety_Page_UpgradeLineName_{sweetKind.lineId}")), sweetKind.level);
        mergeText.Say(sweetKind.level < MiniGameMergeCtrl.LEVEL_MAX ? "MergeSweety_Page_canMerge" : "MergeSweety_Page_maxLevel");
        salePriceText.Value = Merge.GetCellItemSalePrice(item.Data).ToString(CultureInfo.InvariantCulture);
    }

    void SellSelectCellItem()
    {
        if (isBusy || selected is not { } item || !Merge.SellCellItem(item.Data)) return;
        Data.FlyCoinAction(coinFlyPos, Merge.GetCellItemSalePrice(item.Data), null);
        cellItems.Remove(item);
        item.Node.Destroy();
        Select(null);
    }

    void UpdateProgress(bool isMoving)
    {
        var (costs, merges) = (Merge.Config.MergeTimeRewardCosts, Merge.SaveData.mergeTimes);
        progressBar.UpdateProgress(Math.Min(1, merges / (float)costs[^1]), isMoving);
        progressBar.UpdateDisplayContent(FormattableString.Invariant($"{Math.Min(merges, costs[^1])}/{costs[^1]}"));
        for (var i = 0; i < normalRewardChests.Length; i++)
        {
            var (box, reward) = (normalRewardChests[i], Merge.GetMergeTimeReward(i));
            box.Show(i < Merge.SaveData.mergeTimesClaimedRewardCount, costs[i], () => box.Tell([reward], null));
        }
        fishTaken.Node.Active = Merge.SaveData.mergeTimesClaimedRewardCount >= costs.Count;
    }

    void UpdateJarButtons()
    {
        var (normal, super) = (Merge.GetJarCount(isSuper: false), Merge.GetJarCount(isSuper: true));
        useMergeJarBtn.Node.Active = normal > 0;
        useSuperMergeJarBtn.Node.Active = super > 0;
        startMainGameBtn.Node.Active = normal + super == 0;
        jarCount.ShowRedPoint(true, normal);
        superJarCount.ShowRedPoint(true, super);
        UpdateUnlockRewardTipState();
    }

    void UpdateUnlockRewardTipState() => rewardBtnRedPointTip.ShowRedPoint(Merge.CheckUnclaimedUnlockReward(), null);

    /// <summary>After some time without a move a pair stirs, for players who know what pairs are for.</summary>
    IEnumerator<Wait> ShowHints()
    {
        hintTime = World.Time + HintAfterMove;
        while (true)
        {
            yield return Wait.Until(() => World.Time >= hintTime && IsTop && dragged == null && !isBusy
                && (Merge.SaveData.mergeTimes > 0 || GuideCtrl.Instance.CheckFinishedByEventType(GuideEventType.MiniGameMergeFinishOneMerge)));
            hintTime = World.Time + HintAfterHint;
            if (Merge.GetAutoTipMatchPair() is not var (one, other)) continue;
            foreach (var item in cellItems)
                if (item.Data == one || item.Data == other) item.Node.Clips.Play("Tip");
        }
    }
}
