using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Aquarium;

/// <summary>Fish that wait in bubbles for a home: those for coins, and rare ones for diamonds.</summary>
public sealed partial class FishShopMainUI : UIWindowBase<FishShopMainUIData>, IFrame
{
    /// <summary>What the list shows of a tab, and the row that matters there.</summary>
    readonly record struct Shelf(List<FishShopItemData[]> Rows, int Target);

    const float HelpDelay = 1, FadeTime = .3f;

    Shelf coinFish, diamondFish;
    FishShopState curState;
    bool hasOpened, isHandShown;

    FishShopItemDelegates Delegates => Data.delegates;

    Shelf Current => curState == FishShopState.diamondFish ? diamondFish : coinFish;

    public override void AfterOpen()
    {
        base.AfterOpen();
        hasOpened = true;
        GameMain.Event.Broadcast(MessageEventName.AQUARIUM_SCENE_STATE_CHANGED, true);
        scroller.RowAt<FishShopItemRowView>(0)?.Cells[0].Node.InLesson(GuideEventType.EnterFishShopBuyUI);
        Delegates.afterShowCheckGuide();
        PointOutNewFish();
        ExplainDiamondFish();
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
        coinFish = Sort(1, static rows => rows.FindIndex(static row => row.Any(static fish => fish.state == FishState.eLocked)));
        diamondFish = Sort(2, static rows => rows.FindLastIndex(static row => row.Any(static fish => fish.state == FishState.eUnlocked)));
        flyCoinBar.Init(Delegates.onClickCoinBar, null);
        flyDiamondBar.Init(Delegates.onClickCoinBar, null);
        helpBtn.Init(Delegates.onDiamondFishHelpBtn);
        hand.Node.Active = false;
        RefreshCounters();
        diamondRedPoint.ShowRedPoint(Delegates.isDiamondFishNeedShowRedPoint(), null);
        tabs.Bind(tab => Switch(tab == 0 ? FishShopState.normalFish : FishShopState.diamondFish), data.showState == FishShopState.diamondFish ? 1 : 0);
    }

    void RefreshCounters()
    {
        flyCoinBar.RefreshCount(true);
        flyDiamondBar.RefreshCount(true);
    }

    /// <summary>The fish of a type in rows, with those in the bag that the shop doesn't sell.</summary>
    Shelf Sort(int fishType, Func<List<FishShopItemData[]>, int> target)
    {
        var fish = Data.dataList.FindAll(fish => fish.config.FishType == fishType && fish.config.Order > 0);
        foreach (var one in fish) one.storedNum = Delegates.getBagNum(one.config.ID);
        fish.AddRange(Delegates.getNotInShopStoredFishList(fishType) ?? []);
        var rows = fish.OrderBy(static fish => fish.config.Order).Chunk(FishShopItemRowView.ROW_COUNT).ToList();
        foreach (var row in rows)
            for (var i = 0; i < row.Length; i++) row[i].indexInRow = i;
        return new(rows, Math.Max(0, target(rows)));
    }

    void Switch(FishShopState state)
    {
        if (state == curState) return;
        curState = state;
        var (isRare, isOpen) = (state == FishShopState.diamondFish, state == FishShopState.normalFish || Delegates.checkDiamondEnable());
        flyCoinBar.ShowCoinBar(!isRare, withAni: false);
        flyDiamondBar.ShowDiamondBar(isRare, withAni: false);
        helpBtn.Node.Active = isRare && isOpen;
        diamondLock.Active = !isOpen;
        content.Node.Active = isOpen;
        if (isRare) Delegates.clearUnlockTipDiamondFishIDs();
        if (!isOpen)
        {
            diamondLockText.Say("FishsStore_tab_rare_unlockTips", Data.levelToUnlockDiamondFish);
            return;
        }
        scroller.Show(Current.Rows.Count, static _ => RowHeight, ShowRow);
        scroller.JumpTo(Current.Target, 1, 1);
        content.Alpha = 0;
        content.FadeTo(1, FadeTime);
        if (isRare) diamondRedPoint.ShowRedPoint(false, null);
        if (!hasOpened) return;
        PointOutNewFish();
        ExplainDiamondFish();
    }

    Component ShowRow(int index)
    {
        var row = scroller.Take(FishShopItemRowView.Build);
        row.SetData(Current.Rows[index], Delegates);
        // What scrolls into view later is pointed out there.
        if (hasOpened && row.PlayNewAnim()) SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_unlock);
        return row;
    }

    void PointOutNewFish()
    {
        var isAny = false;
        for (var i = Math.Max(0, scroller.First); i <= scroller.Last; i++) isAny |= scroller.RowAt<FishShopItemRowView>(i)?.PlayNewAnim() == true;
        if (isAny) SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_unlock);
        // A lesson has a hand of its own.
        if (curState == FishShopState.normalFish && KvUIMgr.Instance is { IsGuiding: false } && Delegates.needTipSecondFishBuy()) PointAtSecondFish();
    }

    /// <summary>The hand goes with the first touch.</summary>
    void PointAtSecondFish()
    {
        if (scroller.RowAt<FishShopItemRowView>(0)?.Cells[1] is not { } cell) return;
        (hand.Node.Active, isHandShown) = (true, true);
        hand.Node.WorldPosition = cell.fishPlace.Node.WorldPosition;
        Delegates.afterTipSecondFishBuy();
    }

    void ExplainDiamondFish()
    {
        if (curState != FishShopState.diamondFish || !Delegates.checkDiamondEnable() || !Delegates.isFirstLookAtDiamondFish()) return;
        LockAllButton();
        After(HelpDelay, () =>
        {
            UnLockAllButton();
            Delegates.onDiamondFishHelpBtn?.Invoke();
        });
    }

    void IFrame.Frame()
    {
        if (isHandShown && Input.AnyDown) hand.Node.Active = isHandShown = false;
    }
}
