using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Screens;

namespace Coralby.Game.Aquarium;

/// <param name="claimClick">Makes the fish fly from their nodes to the shop, and closes the popup.</param>
public sealed record FishUnlockFishUIData(IReadOnlyList<FishConfig> fish, Action<IReadOnlyList<(FishConfig Fish, Node Start)>> claimClick);

/// <summary>Shows fish that can now be bought: a single large one, or several at once.</summary>
public sealed partial class FishUnlockClaimUI : UIWindowBase<FishUnlockFishUIData>
{
    readonly List<(FishConfig Fish, Node Start)> unlockedFish = [];

    public override void AfterOpen()
    {
        base.AfterOpen();
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_unlock);
    }

    protected override void InitExternalData(FishUnlockFishUIData data)
    {
        var isOne = data.fish.Count == 1;
        var isRare = data.fish[0].FishType == 2;
        if (isRare) titleText.SetText(isOne ? "FishsStore_page_unlock_title" : "FishsStore_page_unlock_title_many");
        else titleText.SetText("StarReward_FishUnlock");
        noteText.SetText(isOne ? "FishUnlock_text" : "FishUnlock_text_many");
        fishName.Node.Active = fishParent.Parent!.Find("Bubble")!.Active = isOne;
        foreach (var (_, old) in unlockedFish) old.Destroy();
        unlockedFish.Clear();
        if (isOne) fishName.SetText(data.fish[0].NameKey);
        for (var i = 0; i < data.fish.Count; i++) unlockedFish.Add((data.fish[i], AddFish(data.fish[i], i, data.fish.Count)));
        claimBtn.Init(Claim);
    }

    /// <summary>The back key claims the fish, too, because they may come with coins.</summary>
    protected override void DoAndroidBack()
    {
        if (!CurrentButtonLockState) Claim();
    }

    void Claim()
    {
        LockAllButton();
        Data.claimClick(unlockedFish);
    }
}
