using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Screens;

namespace Coralby.Game.Aquarium;

/// <param name="claimClick">Makes the fish fly from its node to the shop, and closes the popup.</param>
public sealed record FishUnlockFishUIData(FishConfig fishConfig, Action<FishConfig, Node> claimClick);

/// <summary>Shows a fish that can now be bought.</summary>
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
        titleText.SetText(data.fishConfig.FishType == 2 ? "FishsStore_page_unlock_title" : "StarReward_FishUnlock");
        fishName.SetText(data.fishConfig.NameKey);
        fish?.Node.Destroy();
        fish = fishParent.BigFish(data.fishConfig.ID, 560, 470);
        claimBtn.Init(Claim);
    }

    /// <summary>The back key claims the fish, too, because it may come with coins.</summary>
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
