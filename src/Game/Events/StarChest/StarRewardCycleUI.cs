using System.Globalization;
using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Events;

public sealed class StarRewardCycleUIData
{
    /// <summary>Rewards of the cycle: a fish, or the contents of the chest.</summary>
    public required List<CommonRewardItemData> rewards { get; init; }

    /// <summary>Number of stars needed to complete the cycle.</summary>
    public required int cost { get; init; }

    /// <summary>Stars that the player has collected for the cycle.</summary>
    public required int unClaimedStarCount { get; init; }

    /// <summary>Whether to animate the arrival of the star that was just won and completes the cycle.</summary>
    public bool isAutoOpenOnReward { get; init; }
    public required Action claimAction { get; init; }

    /// <inheritdoc cref="StarChestCtrl.GetCurrentSegment"/>
    public (int Cycle, int Segment) currentSegment { get; init; }

    public bool canClaimReward => unClaimedStarCount >= cost;

    public bool isFinalFishReward => rewards is [var reward] && ItemHelper.GetItemClass(reward.ID) == ItemClass.eFish;
}

/// <summary>The star chest, with the stars that it still needs and its rewards.</summary>
public sealed partial class StarRewardCycleUI : UIWindowBase<StarRewardCycleUIData>
{
    const float PauseBeforeFill = .2f, BarFillTime = .8f, ClaimDelay = .5f, TipDelay = 1, UnlockEffectTime = 1.5f, TipStayTime = 4, FishLength = 200;

    AnimatedSprite? fish;

    public override void AfterOpen()
    {
        base.AfterOpen();
        Run(StartMakeProgress(), "the stars of the chest");
    }

    protected override void InitExternalData(StarRewardCycleUIData data)
    {
        claimBtn.Init(OnClaim);
        claimBtn.buttonInfoLabel!.SetText(data.isFinalFishReward ? "PlayerLevelReward_UnlockBtn" : "PlayerLevelReward_ClaimBtn");
        chestCell.SetTouchAction(_ => ShowRewardTip());
        fishCell.InitWithAction(ShowRewardTip);
        ShowFish(data.isFinalFishReward ? data.rewards[0].ID : 0);
        fishName.Value = data.isFinalFishReward && ConfigManager.GetFishConfig().Find(row => row.ID == data.rewards[0].ID) is { } row
            ? TextConfigManager.GetText(row.NameKey) : "";
        (fishCell.Node.Active, chestCell.Node.Active) = (data.isFinalFishReward, !data.isFinalFishReward);
        var isUnlocked = data.canClaimReward && !data.isAutoOpenOnReward;
        Show(isUnlocked);
        ShowStars(data.unClaimedStarCount - (data.isAutoOpenOnReward ? 1 : 0), withAnim: false);
        var missing = Math.Max(0, data.cost - data.unClaimedStarCount);
        description.SetText(data.isFinalFishReward ? "StarReward_Tip_UnlockFish" : "StarReward_Tip_OpenBox", missing);
        description.Node.Active = missing > 0;
        claimBtn.Node.Active = isUnlocked;
        if (GameBuildSettings.IsDebug) InitDebugInfo();
    }

    void ShowFish(int id)
    {
        fish?.Node.Destroy();
        fish = id > 0 ? fishCell.Node.Fish(id, FishLength) : null;
        fishCell.fishImage.IsOn = false;
    }

    IEnumerator<Wait> StartMakeProgress()
    {
        if (!Data.isAutoOpenOnReward)
        {
            yield return Wait.Seconds(TipDelay);
            ShowRewardTip();
            yield break;
        }
        LockAllButton();
        yield return Wait.Seconds(PauseBeforeFill);
        ShowStars(Data.unClaimedStarCount, withAnim: true);
        yield return Wait.Seconds(BarFillTime);
        if (Data.canClaimReward)
        {
            SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_boxOpen);
            Show(isUnlocked: true);
            chestCell.Node.ShowEffect("Effect_R5_baozha_small", UnlockEffectTime);
            yield return Wait.Seconds(ClaimDelay);
            claimBtn.Node.Active = true;
        }
        UnLockAllButton();
    }

    void Show(bool isUnlocked)
    {
        var state = isUnlocked ? RewardClaimState.Unlock : RewardClaimState.Lock;
        if (Data.isFinalFishReward) fishCell.SetData(Data.cost, Data.rewards[0].ID, state);
        else chestCell.SetData(Data.cost, state);
    }

    void ShowStars(int stars, bool withAnim)
    {
        progressBar.SetAnimTime(BarFillTime);
        progressBar.UpdateProgress(Math.Clamp((float)stars / Data.cost, 0, 1), withAnim);
        progressBar.UpdateDisplayContent(string.Create(CultureInfo.InvariantCulture, $"{Math.Min(stars, Data.cost)}/{Data.cost}"));
    }

    /// <summary>Shows what is in the chest, or how many stars the fish still needs.</summary>
    void ShowRewardTip()
    {
        if (GlobalRewardsTip.Instance is not { } tip || Data.canClaimReward) return;
        // Placed over the fish's name, which the tip repeats. Below the fish it would cover the number of stars.
        if (Data.isFinalFishReward) tip.ShowRewards(fishCell.Node.WorldPosition + new Vector2(0, 22), [new(ItemConst.Star, Data.cost - Data.unClaimedStarCount)],
            fishName.Value, float.PositiveInfinity, TipStayTime);
        // Lets the tip cover the chest itself rather than the number of stars below it.
        else tip.ShowRewards(chestCell.Node.WorldPosition + new Vector2(0, 60), Data.rewards, null, float.NegativeInfinity, TipStayTime);
    }

    void OnClaim()
    {
        LockAllButton();
        Run(Open(), "the star chest opens");
    }

    /// <summary>Opens the lid of the chest before the rewards are shown. A fish has no lid.</summary>
    IEnumerator<Wait> Open()
    {
        if (!Data.isFinalFishReward)
        {
            claimBtn.Node.Active = false;
            chestCell.SetData(Data.cost, RewardClaimState.Opening);
            yield return Wait.Seconds(RewardChest.SecondsUntilLidOpens + ClaimDelay / 2);
        }
        CloseView();
        Data.claimAction();
    }
}
