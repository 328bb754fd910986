using Coralby.Engine;
using Coralby.Game.Aquarium;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.Player;

namespace Coralby.Game.Screens;

// Popups with fish that the player has won or can now buy.
partial class GameViewController
{
    const float FishUnlockDelay = 1.2f;

    /// <summary>Shows a fish in a popup. A won fish goes to its tank when the popup closes.</summary>
    public void ShowFishDetailUI(DailyRewardFishUIData fish) => showUIController.Show(GameViewConfigEnum.DailyRewardFishUI, fish);

    /// <summary>
    /// Announces fish that can now be bought, once no rewards are flying to their counters. If a deal begins meanwhile, they are announced later.
    /// </summary>
    public void ShowFishUnlockClaimUI(params int[] fishIds) => RunAfterRewardFlights(() =>
    {
        AquariumController.ClearUnlockTipDiamondFishIDs();
        if (fishIds.Select(AquariumController.GetFishConfig).OfType<FishConfig>().ToList() is { Count: > 0 } fish)
            showUIController.Show(GameViewConfigEnum.FishUnlockClaimUI, new FishUnlockFishUIData(fish, ClaimUnlockedFish));
    }, FishUnlockDelay);

    /// <summary>Opens the home screen, where a won fish arrives in the tank. It has already been added to the player's fish.</summary>
    public void ClaimFishByDailyReward(int fishId)
    {
        BroadcastNewFish(fishId);
        ShowHomeUI();
    }

    static void BroadcastNewFish(int fishId)
    {
        GameMain.Event.Broadcast(MessageEventName.FISH_GOT_NEW, fishId);
        GameMain.Event.Broadcast(MessageEventName.OCEAN_TOUR_REFRESH, fishId);
    }

    /// <summary>Makes the fish fly to the shop, and grants the coins that come with some of them.</summary>
    void ClaimUnlockedFish(IReadOnlyList<(FishConfig Fish, Node Start)> unlockedFish)
    {
        Debugger.LogD($"{unlockedFish.Count} new fish swim to the shop.");
        NewbieLogOnUnlockFish();
        foreach (var (fish, start) in unlockedFish)
            FlyFish(start, NavigationBtnType.FishShop, fish.ID, () => GameMain.Event.Broadcast(MessageEventName.FISH_UNLOCK, fish.ID), FlyItemType.Fly_FishSimple);
        if (unlockedFish.Sum(static unlocked => unlocked.Fish.UnlockCoinReward) is > 0 and var coins)
        {
            GetPlayerPropertyCtrl().AddItem(ItemConst.GoldID, coins, ItemGotSourceType.unlock_fish, isAddTemp: false);
            FlyCoins(unlockedFish[0].Start, coins, null);
        }
        showUIController.Close(GameViewConfigEnum.FishUnlockClaimUI);
    }
}
