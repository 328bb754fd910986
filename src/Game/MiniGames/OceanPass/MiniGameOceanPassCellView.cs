/*
 * Shows one tier of the pass as a list row, with its free gift, one or two video gifts and their
 * claim buttons. SetData must come first: it stores the tier and controller that the rest relies
 * on, wires the buttons and calls Refresh. The row keeps no claim state of its own; ShowButtons
 * asks the controller each time. The controller pays a claim, and then ShowClaimedGifts animates
 * it and updates the buttons.
 */
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Services;

namespace Coralby.Game.MiniGames;

/// <summary>A rung of the ladder with its two gifts.</summary>
partial class MiniGameOceanPassCellView
{
    MiniGameOceanPassCtrl passCtrl = null!;
    OceanPassRewardItemData tier = null!;

    int Id => tier.rewardConfig.Id;

    public void SetData(OceanPassRewardItemData data, MiniGameOceanPassCtrl ctrl)
    {
        (tier, passCtrl) = (data, ctrl);
        FreeClaimBtn.Init(ClaimFreeGift);
        VideoClaimBtn.Init(ClaimVideoGifts);
        for (var i = 0; i < TipBtns.Length; i++)
        {
            var button = TipBtns[i];
            var text = i < 2 ? "ocean_pass_page_unlock_tips_rewards" : "ocean_pass_page_unlock_tips_stage";
            button.Init(() => GlobalRewardsTip.Instance?.ShowTextContent(button.Node.WorldPosition, TextConfigManager.GetText(text), null, 110));
        }
        Refresh();
    }

    public void Refresh()
    {
        var row = tier.rewardConfig;
        TierNumberText.Value = FormattableString.Invariant($"{tier.index + 1}");
        Show(FreeGift, row.FreeRewardId, row.FreeRewardNum);
        Show(FirstVideoGift, row.RVRewardId1, row.RVRewardNum1);
        // A second id of 0 or less means a single video gift, which then sits at VideoGiftX in
        // full size.
        SecondVideoGift.Node.Active = row.RVRewardId2 > 0;
        var isPair = row.RVRewardId2 > 0;
        (FirstVideoGift.Container.X, FirstVideoGift.Container.Scale) = isPair ? (FirstOfTwoGiftsX, new(GiftPairScale))
            : (VideoGiftX, System.Numerics.Vector2.One);
        VideoSign.X = isPair ? SecondVideoGift.Container.X + 44 : VideoGiftX + 52;
        if (row.RVRewardId2 > 0) Show(SecondVideoGift, row.RVRewardId2, row.RVRewardNum2);
        var isOpen = passCtrl.ReachedRewardIndex(tier.index);
        ShowButtons(isOpen);
        // With curRewardIndex 3, positions 0 to 2 are open, 3 is current and 4 onwards are closed.
        if (isOpen) Play("NormalOpen");
        else Play(tier.index == passCtrl.CurPassRewardIndex ? "NormalCurrent" : "NormalClose");

        static void Show(TierGift gift, int item, int count) => gift.Show(ItemConfigMgr.GetItemConfig(item).IconName, ItemHelper.GetItemCountWithPlus(count));
    }

    /// <summary>Plays a state: the lock bursts (FinishAnim), the rung becomes the next one (OpenAnim), or its buttons appear (ShowBtn).</summary>
    public void Play(string state)
    {
        // The claim buttons stay hidden during the unlock animations, even if the controller
        // already counts the tier as reached; ShowBtn brings back those not yet claimed.
        if (state is "FinishAnim" or "OpenAnim") ShowButtons(isOpen: false);
        if (state == "ShowBtn") ShowButtons(isOpen: true);
        // Other states set the alpha back to 1, as a reused row may still be dimmed.
        foreach (var gift in new[] { FreeGift, FirstVideoGift, SecondVideoGift }) gift.SetAlpha(state == "NormalClose" ? LockedGiftAlpha : 1);
        Node.Animator.Play(state);
    }

    /// <summary>
    /// isOpen affects just the claim buttons; the marks, the video sign and the tips follow the
    /// controller's state.
    /// </summary>
    void ShowButtons(bool isOpen)
    {
        var (isFreeTaken, isVideoTaken) = (passCtrl.HasGotFreeReward(Id), passCtrl.HasGotRvReward(Id));
        FreeGiftClaimedMark.Active = isFreeTaken;
        FreeClaimBtn.Node.Active = isOpen && !isFreeTaken;
        VideoGiftClaimedMark.Active = isVideoTaken;
        VideoSign.Active = !isVideoTaken;
        VideoClaimBtn.Node.Active = isOpen && !isVideoTaken;
        foreach (var tip in TipBtns) tip.Node.Active = !passCtrl.ReachedRewardIndex(tier.index);
    }

    void ClaimFreeGift()
    {
        if (passCtrl.ClaimFreeReward(Id)) ShowClaimedGifts((FreeGift, tier.rewardConfig.FreeRewardId, tier.rewardConfig.FreeRewardNum));
    }

    void ClaimVideoGifts()
    {
        // By the end of the video, the list may have reused this row for another tier.
        var (asked, row) = (Id, tier.rewardConfig);
        // Checked before the video, so that the player doesn't watch one for gifts that can't be
        // claimed.
        if (!passCtrl.ReachedRewardIndex(tier.index) || passCtrl.HasGotRvReward(asked)) return;
        GameViewController.Instance.ShowRewardVideoAd(RVAdsSourceType.minigame_oceanpass, result =>
        {
            // The order matters: ClaimRvReward runs before the row is checked, so a watched video
            // pays even if the row is gone or shows another tier. Only the animation is skipped
            // then.
            if (result != RewardVideoStatus.Successful || !passCtrl.ClaimRvReward(asked) || !this.Exists() || Id != asked) return;
            ShowClaimedGifts((FirstVideoGift, row.RVRewardId1, row.RVRewardNum1), (SecondVideoGift, row.RVRewardId2, row.RVRewardNum2));
        });
    }

    /// <summary>Shows how claimed gifts leap and fly to their counters.</summary>
    void ShowClaimedGifts(params ReadOnlySpan<(TierGift Gift, int Item, int Count)> gifts)
    {
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_check);
        foreach (var (gift, item, count) in gifts)
        {
            // With a single video gift, the second entry has no item to show.
            if (item <= 0) continue;
            gift.Node.Animator.Play("Appear");
            FlyItemMgr.Instance.FlyAddItem(gift.Node.WorldPosition, new(item, count), null, 0);
        }
        ShowButtons(isOpen: true);
    }
}
