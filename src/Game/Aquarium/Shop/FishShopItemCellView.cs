/*
 * Shows one fish of the shop and decides what a tap on it does. SetData stores the item and the
 * shared callbacks, wires the cell and its price button to the same handler, and lets Refresh
 * derive every visible part from the fish's state, the number bought and the number stored. Click
 * tests the same conditions again when tapped, then either passes the item on or explains how to
 * unlock it. HighlightIfNew relies on the callbacks, so SetData must come first.
 */
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Screens;
using SkiaSharp;

namespace Coralby.Game.Aquarium;

/// <summary>A fish of the shop in its bubble: for sale, still locked, sold out or waiting in the bag.</summary>
public sealed partial class FishShopItemCellView : Component
{
    const float FishScale = .88f, MaxYForHintAbove = 200, HintDistance = 45;
    const byte LockedAlpha = 158;

    FishShopItemDelegates delegates = null!;

    public FishShopItemData Item { get; private set; } = null!;

    bool IsStored => Item.storedNum > 0;

    bool IsSoldOut => delegates.getBoughtNum(Item.config.ID) >= Item.config.MaxNum;

    public void SetData(FishShopItemData item, FishShopItemDelegates delegates)
    {
        (Item, this.delegates) = (item, delegates);
        Node.Get<EventButtonController>()!.Init(Click);
        priceBtn.Init(Click);
        Refresh();
    }

    /// <summary>Highlights the fish if it is new in the shop. Returns whether it was. Each fish is highlighted only once.</summary>
    public bool HighlightIfNew()
    {
        if (!delegates.isNeedStressFish(Item.config.ID)) return false;
        newTag.Active = true;
        newTag.Scale = new(.2f);
        newTag.ScaleTo(1, .5f).Ease(Ease.OutElastic);
        floatingContent.ShowEffect("Effect_R5_fishname_qipao", 2);
        delegates.onAfterStressFish(Item.config.ID);
        return true;
    }

    void Refresh()
    {
        var row = Item.config;
        var isRare = row.FishType == 2;
        var isOpen = Item.state == FishState.eUnlocked;
        var bought = delegates.getBoughtNum(row.ID);
        // A stored fish counts as available even while its state is locked: with storedNum 1 it
        // swims in an opaque bubble, with 0 it is a still picture in a faded one.
        var isLater = !isOpen && !IsStored;
        fishName.SetText(row.NameKey);
        (coinFishBubble.Active, diamondFishBubble.Active) = (!isRare, isRare);
        var bubble = (isRare ? diamondFishBubble : coinFishBubble).Get<Image>()!;
        bubble.Tint = SKColors.White.WithAlpha(isLater ? LockedAlpha : byte.MaxValue);

        lockedFrame.Active = isLater && !isRare;
        if (lockedFrame.Active) lockedLevelText.SetText("FishStore_fish_unlock_level", delegates.getFishUnlockLv(row.ID));
        tankRequiredFrame.Active = isLater && isRare;
        if (tankRequiredFrame.Active && delegates.getAquariumConfig(row.UnlockAquarium) is { } tank) requiredTankImage.PictureName = tank.FishTankImg;
        storedCountFrame.Active = IsStored;
        if (IsStored) storedCountText.SetText("FishStore_fish_stored", Item.storedNum);
        soldOutFrame.Active = !IsStored && IsSoldOut;
        priceBtn.Node.Active = isOpen && !IsStored && !IsSoldOut;
        if (priceBtn.Node.Active) priceBtn.RefreshText($"{Item.GetCurPrice(bought)}");
        priceBtn.Node.Get<ButtonFace>()!.IconName = isRare ? Icon.Diamond : Icon.Coin;
        // Stays hidden while the fish still awaits its highlight, because HighlightIfNew makes the
        // tag pop up itself.
        newTag.Active = isOpen && bought == 0 && row.Order > 0 && !delegates.isNeedStressFish(row.ID);

        fishPicture.Node.Active = isLater;
        if (isLater)
        {
            fishPicture.PictureName = row.FishImg;
            // Removes the swimming fish that an earlier refresh may have left, which would
            // otherwise show together with the still picture.
            fishDisplay.Clear();
        }
        else fishDisplay.Show(row, FishScale, facesLeft: Item.indexInRow == 2);
    }

    void Click()
    {
        // A stored fish can be tapped whatever its state, even when sold out. A fish that is
        // unlocked, sold out and not stored matches neither branch, so the tap does nothing.
        if (IsStored || Item.state == FishState.eUnlocked && !IsSoldOut) delegates.onClick(Item);
        else if (Item.state == FishState.eLocked) ShowUnlockHint();
    }

    /// <summary>Shows how to unlock the fish. The text is above the fish, or below it near the top of the screen.</summary>
    void ShowUnlockHint()
    {
        var row = Item.config;
        var text = row.FishType == 2 ? GetTankHint() : GetLevelHint();
        // Y grows upwards here: a fish at 150 gets its text above, one at 600 below.
        GlobalRewardsTip.Instance?.ShowTextBeside(floatingContent, text, isAbove: floatingContent.WorldPosition.Y < MaxYForHintAbove, HintDistance);

        string GetTankHint()
        {
            var tank = delegates.getAquariumConfig(row.UnlockAquarium)?.AquariumsName ?? "";
            return TextConfigManager.GetText("FishStore_uniqueFish_unlockTips", TextConfigManager.GetText(tank));
        }

        string GetLevelHint()
        {
            // The text names the levels still missing: an unlock level of 12 and current progress
            // of 9 give 3.
            var missing = delegates.getFishUnlockLv(row.ID) - delegates.getNextFishUnlockInfo().current;
            return TextConfigManager.GetText("FishStore_fish_unlockTips", missing);
        }
    }
}
