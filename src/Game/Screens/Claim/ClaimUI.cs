using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Services;

namespace Coralby.Game.Screens;

/// <summary>Shows what the player has just received. When it closes, the rewards fly from their cells to their counters.</summary>
public sealed partial class ClaimUI : UIWindowBase<ClaimUIData>
{
    /// <summary>Seconds from the first movement of a chest until its rewards appear, and until they can be claimed.</summary>
    const float CHEST_OPEN_TIME = 1.67f, REWARD_EFFECT_TIME = 0.5f;

    const float ButtonAppearTime = 0.2f;

    Node? chestStageObject;

    protected override void InitExternalData(ClaimUIData data) => SetUIData();

    public override void AfterOpen()
    {
        base.AfterOpen();
        Run(StartShowRewardAni());
    }

    public override void BeforeClose()
    {
        FlyThingsCallback();
        base.BeforeClose();
    }

    public override void AfterClose()
    {
        ReleaseOpenChestStageObject();
        base.AfterClose();
    }

    /// <summary>Returns the icon of the cell that shows this reward instance; null if there is none.</summary>
    public Node? GetFlyStart(CommonRewardItemData reward) => Array.Find(rewardsUIItem, cell => cell.DataRefrenceEqual(reward))?.icon.Node;

    /// <summary>Claims the rewards when the back key is pressed.</summary>
    protected override void DoAndroidBack()
    {
        if (!CurrentButtonLockState) OnClickCollect();
    }

    int CellCount => Math.Min(Data.RewardItems.Count, rewardsUIItem.Length);

    void SetUIData()
    {
        this.GetHeader().titleLabel.SetText(Data.ClaimSourceType == ItemGotSourceType.iap ? "Claim_Title" : "Claim_Title_Reward");
        SetRewards();
        claimBtn.Init(OnClickCollect);
        claimBtn.Node.Scale = Vector2.Zero;
    }

    void SetRewards()
    {
        HideAllItemsOnInit();
        // Rewards without a cell aren't shown, but the player has received them, and they still fly to their counters.
        for (var i = 0; i < CellCount; i++) rewardsUIItem[i].SetData(Data.RewardItems[i]);
        Arrange();
    }

    void ReleaseOpenChestStageObject()
    {
        if (chestStageObject.Exists()) World.Pool.Return(chestStageObject);
        chestStageObject = null;
    }

    void HideAllItemsOnInit()
    {
        foreach (var cell in rewardsUIItem) cell.Node.Parent!.Active = false;
    }

    void OnClickCollect() => Data.ClaimClickCallBack?.Invoke();

    IEnumerator<Wait> StartShowRewardAni()
    {
        LockAllButton();
        if (Data.withOpenChestAni && openChestLayer != null)
        {
            ShowChest(Data.chestTemplateName);
            yield return Wait.Seconds(CHEST_OPEN_TIME);
        }
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_boxOpen);
        this.ShowConfetti();
        if (CellCount > 0) anim.Play(CommonAnimalName.GetRewardAppearAniNameByCount(CellCount));
        yield return Wait.Seconds(REWARD_EFFECT_TIME - ButtonAppearTime);
        claimBtn.Node.ScaleTo(1, ButtonAppearTime).Ease(Ease.OutBack);
        yield return Wait.Seconds(ButtonAppearTime);
        UnLockAllButton();
    }

    // If the chest can't be loaded, the rewards appear without it.
    void ShowChest(string template) => World.Pool.Take(template, taken =>
    {
        if (taken.Failed) return;
        chestStageObject = taken.Node;
        chestStageObject.SetParent(openChestLayer!, PlacementToKeep.None);
        chestStageObject.Animator.Play("Opening");
    });

    /// <summary>Makes the rewards fly to their counters. Coins and diamonds each fly as one group, from the last cell of their kind.</summary>
    void FlyThingsCallback()
    {
        var data = Data;
        if (data is { FlyCoinAction: null, FlyDiamondAction: null }) Debugger.LogDError("The claim window was opened without flights for coins and diamonds.");
        Fly(ItemConst.GoldID, (start, count) => data.FlyCoinAction?.Invoke(start, count, null));
        Fly(ItemConst.Diamond, (start, count) => data.FlyDiamondAction?.Invoke(start, null, count, null, 0));
        foreach (var reward in data.RewardItems)
        {
            var start = GetFlyStart(reward);
            var kind = ItemHelper.GetItemClass(reward.ID) switch
            {
                ItemClass.eCardBack => FlyItemType.Fly_CardBack,
                ItemClass.eCardDeck => FlyItemType.Fly_CardFace,
                _ => FlyItemType.Fly_None,
            };
            if (kind != FlyItemType.Fly_None) data.FlyCardBackOrFaceAction?.Invoke(reward.ID, start, kind, null);
            if (data.FlyJars == null || !ItemConst.IsMiniGameMergeJar(reward.ID)) continue;
            data.FlyJars(start, reward.ID, static () => GameMain.Event.Broadcast(MessageEventName.MINIGAME_REFRESH_AFTER_BUY));
            GameLogController.MiniMergeBuyJar(reward.ID, reward.Count);
        }

        void Fly(int item, Action<Node?, int> fly)
        {
            var rewards = data.RewardItems.FindAll(reward => reward.ID == item);
            var sum = rewards.Sum(static reward => reward.Count);
            if (sum > 0) fly(GetFlyStart(rewards[^1]) ?? rewardsUIItem[^1].icon.Node, sum);
        }
    }
}
