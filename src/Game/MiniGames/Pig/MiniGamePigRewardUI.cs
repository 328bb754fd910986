/*
 * Puts the claim data into the row and button made by Build, then plays the sound and, once open,
 * the confetti. Claiming goes through the callback in the data, from the button or the Back key.
 * On closing, the coins fly off from the reward's icon.
 */
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.MiniGames;

/// <summary>The prize window with the coins of the broken pig.</summary>
public sealed partial class MiniGamePigRewardUI : UIWindowBase<ClaimUIData>
{
    protected override void InitExternalData(ClaimUIData data)
    {
        for (var i = 0; i < rewardItems.Length; i++) rewardItems[i].SetData(data.RewardItems[i]);
        claimBtn.Init(data.ClaimClickCallBack);
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_pig_result);
    }

    public override void AfterOpen()
    {
        base.AfterOpen();
        this.ShowConfetti();
    }

    public override void BeforeClose()
    {
        // Gold entries are added up into one flight: 200 and 50 send 250 coins. Other rewards
        // don't count.
        var coins = Data.RewardItems.Where(static reward => reward.ID == ItemConst.GoldID).Sum(static reward => reward.Count);
        if (coins > 0) Data.FlyCoinAction?.Invoke(GetFlyStart(Data.RewardItems[^1]), coins, null);
        base.BeforeClose();
    }

    /// <summary>
    /// Gives null when no row shows this reward, so callers must accept a missing start.
    /// </summary>
    public Node? GetFlyStart(CommonRewardItemData reward) => Array.Find(rewardItems, item => item.DataRefrenceEqual(reward))?.icon.Node;

    protected override void DoAndroidBack()
    {
        // Back claims just as the button does, but not while the buttons are locked.
        if (!CurrentButtonLockState) Data.ClaimClickCallBack?.Invoke();
    }
}
