using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Screens;

namespace Coralby.Game.Aquarium;

/// <param name="claimClick">Sends the fish from where it is seen to the shop, and closes the popup.</param>
public sealed record FishUnlockFishUIData(FishConfig fishConfig, Action<FishConfig, Node> claimClick);

/// <summary>A fish that can now be bought.</summary>
public sealed partial class FishUnlockClaimUI : UIWindowBase<FishUnlockFishUIData>
{
    BentImage? fish;

    public override void AfterOpen()
    {
        base.AfterOpen();
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_unlock);
    }

    protected override void InitExternalData(FishUnlockFishUIData data)
    {
        titleText.Say(data.fishConfig.FishType == 2 ? "FishsStore_page_unlock_title" : "StarReward_FishUnlock");
        fishName.Say(data.fishConfig.NameKey);
        fish?.Node.Destroy();
        fish = fishParent.BigFish(data.fishConfig.ID, 560, 470);
        claimBtn.Init(Claim);
    }

    /// <summary>The back key does what the button does: the fish may bring coins.</summary>
    protected override void DoAndroidBack()
    {
        if (!CurrentButtonLockState) Claim();
    }

    void Claim()
    {
        LockAllButton();
        Data.claimClick(Data.fishConfig, fishParent);
    }
}
