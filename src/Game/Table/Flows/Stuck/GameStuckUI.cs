using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Effects;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Table;

/// <summary>The page that the window shows: the offer of the magic wand, or the losses from giving up.</summary>
public enum GameStuckOperationStep { StuckOption, QuitConfirmOption }

/// <summary>Shown when the deal is lost. The player can use the magic wand, or give up after seeing what they would lose.</summary>
public sealed partial class GameStuckUI : UIWindowBase<GameStuckUIData>
{
    /// <summary>Time for which the buttons are locked after a video was requested, in seconds. The video may start late, or not at all.</summary>
    const float ButtonLockTime = .5f;

    static readonly AnimationCurveForScaleItem
        stuckInfoDisAppearScaleData = new(.14f, 1, .86f, Ease.InQuad),
        loseItemAppearScaleData = new(.24f, .8f, 1, Ease.OutBack);

    GameStuckOperationStep operationStep;

    protected override void InitExternalData(GameStuckUIData data)
    {
        closeBtn.Init(CloseView);
        useItemBtnFree.Init(() => Choose(data.isTutorialLevel ? data.useItemByFree : data.useItemFromInventory));
        useItemBtnByGold.Init(() => Choose(data.useItemByGold));
        useItemBtnByRv.Init(() =>
        {
            Choose(data.useItemByRvAction);
            RunAfter(ButtonLockTime, () => SetOptionsEnabled(true));
        });
        giveUpBtn.Init(GiveUpDeal);
        goldCostText.Value = $"{data.goldCost}";
        ShowCheapestOption(data);
        operationStep = GameStuckOperationStep.StuckOption;
        SetOptionsEnabled(true);
        ShowItemsAtStake(data);
        ShowCurrentPage(withAnim: false);
    }

    /// <summary>Called when the player comes back from the shop, perhaps with coins or a wand.</summary>
    public override void OnReveal()
    {
        base.OnReveal();
        SetOptionsEnabled(true);
        ShowCheapestOption(Data);
    }

    /// <summary>Shows the cheapest way to use the wand: for free, else for a video, else for coins.</summary>
    void ShowCheapestOption(GameStuckUIData data)
    {
        var isFree = data.isTutorialLevel || data.isByInventory;
        useItemBtnFree.Node.Active = isFree;
        useItemBtnByRv.Node.Active = !isFree && data.isRVReady;
        useItemBtnByGold.Node.Active = !isFree && !data.isRVReady;
        // In the first level the wand is free, so the player's own wands aren't shown.
        ownedWandCountRow.Active = !data.isTutorialLevel;
        ownedWandCountText.Value = ItemHelper.GetItemCountWithX(data.GetItemCount(ItemConst.MagicStick));
    }

    void Choose(Action? action)
    {
        SetOptionsEnabled(false);
        action?.Invoke();
    }

    internal void GiveUpDeal()
    {
        if (operationStep == GameStuckOperationStep.StuckOption && Data.needQuitConfirm)
        {
            operationStep = GameStuckOperationStep.QuitConfirmOption;
            ShowCurrentPage(withAnim: true);
            Run(PreventHastyGiveUp(), "losses");
            return;
        }
        SetOptionsEnabled(false);
        CloseView();
        Data.giveUpAction?.Invoke();
    }

    /// <summary>Keeps the button for giving up disabled until the player stops tapping, so that hasty taps don't give up the deal.</summary>
    IEnumerator<Wait> PreventHastyGiveUp()
    {
        giveUpBtn.SetButtonState(false);
        var since = World.RealTime;
        yield return Wait.Until(() => World.RealTime - since > Input.DoubleClickSeconds
            && World.RealTime - Input.LastPressTime > Input.PlayerReactionSeconds);
        giveUpBtn.SetButtonState(true);
    }

    void SetOptionsEnabled(bool isEnabled)
    {
        foreach (var button in new NormalButtonController[] { useItemBtnFree, useItemBtnByGold, useItemBtnByRv }) button.SetButtonState(isEnabled);
    }

    void ShowItemsAtStake(GameStuckUIData data)
    {
        var losses = data.willLoseItemDatas;
        if (losses.Count > willLoseItems.Length)
            Debugger.LogDError($"{losses.Count} things would be lost, and only {willLoseItems.Length} can be shown.");
        for (var i = 0; i < willLoseItems.Length; i++)
        {
            var cell = willLoseItems[i];
            cell.nodeTransform.Active = i < losses.Count;
            if (i >= losses.Count) continue;
            cell.infoText.Value = $"{losses[i].Count}";
            cell.timesText.Value = losses[i].Times < 2
                ? "" : TextConfigManager.GetScoreSpriteText(ItemHelper.GetItemCountWithX(losses[i].Times));
            UIUtil.SetSpriteByKey(cell.icon, losses[i].config.IconName);
        }
        Arrange(Math.Min(losses.Count, willLoseItems.Length));
    }

    /// <summary>Shows the current page. If animated, the old page shrinks away and the new one springs out of it.</summary>
    void ShowCurrentPage(bool withAnim)
    {
        var (offer, losses) = operationStep == GameStuckOperationStep.StuckOption ? (1, 0) : (0, 1);
        var (away, comes) = (stuckInfoDisAppearScaleData, loseItemAppearScaleData);
        if (!withAnim)
        {
            (magicWandLayer.Alpha, loadItemTipLayer.Alpha) = (offer, losses);
            stuckExchangeScaleLayer.Scale = lostItemExchangeScaleLayer.Scale = new(1);
            return;
        }
        magicWandLayer.FadeTo(offer, away.durationTime + comes.durationTime);
        loadItemTipLayer.FadeTo(losses, away.durationTime + comes.durationTime);
        stuckExchangeScaleLayer.Scale = new(away.scaleFrom);
        lostItemExchangeScaleLayer.Scale = new(comes.scaleFrom);
        stuckExchangeScaleLayer.ScaleTo(away.scaleTo, away.durationTime).Ease(away.curveForScale)
            .Then(() => lostItemExchangeScaleLayer.ScaleTo(comes.scaleTo, comes.durationTime).Ease(comes.curveForScale));
    }
}
