using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Aquarium;

/// <summary>The fish shop: one tab has fish for coins, the other has rare ones for diamonds.</summary>
public sealed partial class FishShopMainUI : UIWindowBase<FishShopMainUIData>, IUpdate
{
    /// <summary>The rows of a tab, and the index of the row to scroll to.</summary>
    readonly record struct Shelf(List<FishShopItemData[]> Rows, int ScrollTargetRow);

    const float HelpDelay = 1, FadeTime = .5f;

    Shelf coinFish, diamondFish;
    FishShopState curState;
    bool hasOpened;

    /// <summary>The tabs that have been shown since the page opened.</summary>
    readonly HashSet<FishShopState> shownTabs = [];
    FishShopItemCellView? handTargetCell;

    FishShopItemDelegates Delegates => Data.delegates;

    Shelf Current => curState == FishShopState.diamondFish ? diamondFish : coinFish;

    public override void AfterOpen()
    {
        base.AfterOpen();
        hasOpened = true;
        content.FadeTo(1, FadeTime).Then(HighlightNewFish);
        GameMain.Event.Broadcast(MessageEventName.AQUARIUM_SCENE_STATE_CHANGED, true);
        // Removes old lesson targets, since rows are reused for other fish.
        foreach (var old in scroller.Node.FindAll<GuideReorderItem>()) old.DestroyNow();
        scroller.GetRow<FishShopItemRowView>(0)?.Cells[0].Node.MakeLessonTarget(GuideEventType.EnterFishShopBuyUI);
        Delegates.afterShowCheckGuide();
        PointHandAtRecommendedFish();
        ExplainDiamondFish();
    }

    public override IReadOnlyList<string> ListEventInterests() => [MessageEventName.FISH_MOVE_TO_BAG_OVER];

    /// <summary>Refreshes the list when packed fish arrive, which may be just after the player has opened the shop.</summary>
    public override void HandleEvent(EventData e)
    {
        FillShelves();
        scroller.Show(Current.Rows.Count, static _ => RowHeight, PrepareRow, scroller.ScrollPosition);
    }

    public override void OnReveal()
    {
        base.OnReveal();
        RefreshCounters();
        if (hasOpened) scroller.Refresh();
    }

    protected override void InitExternalData(FishShopMainUIData data)
    {
        (curState, hasOpened) = (FishShopState.eNone, false);
        shownTabs.Clear();
        FillShelves();
        flyCoinBar.Init(Delegates.onClickCoinBar, null);
        flyDiamondBar.Init(Delegates.onClickCoinBar, null);
        helpBtn.Init(Delegates.onDiamondFishHelpBtn);
        PointHandAt(null);
        RefreshCounters();
        diamondRedPoint.ShowRedPoint(Delegates.isDiamondFishNeedShowRedPoint(), null);
        tabs.Bind(tab => SwitchTab(tab == 0 ? FishShopState.normalFish : FishShopState.diamondFish), data.showState == FishShopState.diamondFish ? 1 : 0);
    }

    void RefreshCounters()
    {
        flyCoinBar.RefreshCount(true);
        flyDiamondBar.RefreshCount(true);
    }

    void FillShelves()
    {
        coinFish = BuildShelf(1, static rows => rows.FindIndex(static row => row.Any(static fish => fish.state == FishState.eLocked)));
        diamondFish = BuildShelf(2, static rows => rows.FindLastIndex(static row => row.Any(static fish => fish.state == FishState.eUnlocked)));
    }

    /// <summary>Arranges the fish of a type in rows, including those in the bag that the shop doesn't sell.</summary>
    Shelf BuildShelf(int fishType, Func<List<FishShopItemData[]>, int> target)
    {
        var fish = Data.dataList.FindAll(fish => fish.config.FishType == fishType && fish.config.Order > 0);
        foreach (var one in fish) one.storedNum = Delegates.getBagNum(one.config.ID);
        fish.AddRange(Delegates.getNotInShopStoredFishList(fishType) ?? []);
        var rows = fish.OrderBy(static fish => fish.config.Order).Chunk(FishShopItemRowView.ROW_COUNT).ToList();
        foreach (var row in rows)
            for (var i = 0; i < row.Length; i++) row[i].indexInRow = i;
        return new(rows, Math.Max(0, target(rows)));
    }

    void SwitchTab(FishShopState state)
    {
        if (state == curState) return;
        curState = state;
        var isRare = state == FishShopState.diamondFish;
        var isOpen = state == FishShopState.normalFish || Delegates.checkDiamondEnable();
        flyCoinBar.ShowCoinBar(!isRare, withAni: false);
        flyDiamondBar.ShowDiamondBar(isRare, withAni: false);
        helpBtn.Node.Active = isRare && isOpen;
        diamondFishLockedNotice.Active = !isOpen;
        content.Node.Active = isOpen;
        if (isRare) Delegates.clearUnlockTipDiamondFishIDs();
        if (!isOpen)
        {
            diamondFishLockedText.SetText("FishsStore_tab_rare_unlockTips", Data.levelToUnlockDiamondFish);
            return;
        }
        // The fish of a tab fade in the first time, and are there at once later.
        content.Alpha = shownTabs.Add(state) ? 0 : 1;
        scroller.Show(Current.Rows.Count, static _ => RowHeight, PrepareRow);
        // The navigation bar covers the end of the list.
        scroller.ScrollToRow(FindScrollTargetRow(), 1 - scroller.Padding.After / scroller.Node.Height, 1);
        if (isRare) diamondRedPoint.ShowRedPoint(false, null);
        if (!hasOpened) return;
        content.FadeTo(1, FadeTime).Then(HighlightNewFish);
        PointHandAtRecommendedFish();
        ExplainDiamondFish();
    }

    /// <summary>Returns the row to scroll to: that of the fish at which a hand will point, otherwise the tab's default.</summary>
    int FindScrollTargetRow()
    {
        if (curState != FishShopState.normalFish) return diamondFish.ScrollTargetRow;
        if (Delegates.isLessonAboutFirstFish()) return 0;
        return Delegates.needTipSecondFishBuy() ? Math.Max(0, FindRecommendedFish().Row) : coinFish.ScrollTargetRow;
    }

    (int Row, int Cell) FindRecommendedFish()
    {
        var row = coinFish.Rows.FindIndex(static row => row.Any(static fish => fish.config.ID == AquariumController.DEFAULT_GUIDE_SECOND_FISH_ID));
        return (row, row < 0 ? -1 : Array.FindIndex(coinFish.Rows[row], static fish => fish.config.ID == AquariumController.DEFAULT_GUIDE_SECOND_FISH_ID));
    }

    Component PrepareRow(int index)
    {
        var row = scroller.TakeReusableRow(FishShopItemRowView.Build);
        row.SetData(Current.Rows[index], Delegates);
        return row;
    }

    /// <summary>Highlights the new fish that are visible, each only once. The others are highlighted when they are scrolled into view.</summary>
    void HighlightNewFish()
    {
        if (content.Alpha < 1) return;
        var isAny = false;
        for (var i = Math.Max(0, scroller.First); i <= scroller.Last; i++)
            if (IsRowVisible(i)) isAny |= scroller.GetRow<FishShopItemRowView>(i)?.HighlightNewFish() == true;
        if (isAny) SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_unlock);
    }

    bool IsRowVisible(int row)
    {
        var middle = scroller.GetRowOffset(row) + RowHeight / 2 - scroller.View.Offset.Y;
        return middle > 0 && middle < scroller.Node.Height - scroller.Padding.After;
    }

    void PointHandAtRecommendedFish()
    {
        // This hand isn't shown during a lesson, which has its own.
        if (curState != FishShopState.normalFish || KvUIMgr.Instance is not { IsLessonRunning: false } || !Delegates.needTipSecondFishBuy()) return;
        var (row, cell) = FindRecommendedFish();
        if (row < 0 || scroller.GetRow<FishShopItemRowView>(row) is not { } shown) return;
        PointHandAt(shown.Cells[cell]);
        Delegates.afterTipSecondFishBuy();
    }

    void PointHandAt(FishShopItemCellView? cell)
    {
        handTargetCell = cell;
        guideHand.Node.Active = cell != null;
        if (cell != null) guideHand.Node.WorldPosition = cell.fishDisplay.Node.PointToWorld(new(0, 24));
    }

    void ExplainDiamondFish()
    {
        if (curState != FishShopState.diamondFish || !Delegates.checkDiamondEnable() || !Delegates.isFirstLookAtDiamondFish()) return;
        LockAllButton();
        RunAfter(HelpDelay, () =>
        {
            UnLockAllButton();
            Delegates.onDiamondFishHelpBtn?.Invoke();
        });
    }

    void IUpdate.Update()
    {
        // The hand follows its fish, and disappears at the first touch or turn of the wheel.
        if (handTargetCell != null) PointHandAt(Input.AnyPressBegan || Input.HasWheelTurned ? null : handTargetCell);
    }
}
