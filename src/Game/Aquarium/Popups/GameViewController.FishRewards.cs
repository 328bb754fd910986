using Coralby.Engine;
using Coralby.Game.Aquarium;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.Player;

namespace Coralby.Game.Screens;

// Fish that are won anywhere in the game.
partial class GameViewController
{
    const float FishUnlockDelay = 1.2f;

    /// <summary>Shows a fish large, and lets a won one go to its tank.</summary>
    public void ShowFishDetailUI(DailyRewardFishUIData fish) => showUIController.Show(GameViewConfigEnum.DailyRewardFishUI, fish);

    /// <summary>Shows fish that can be bought from now on, once no rewards are flying. If a deal begins meanwhile, they are shown later.</summary>
    public void ShowFishUnlockClaimUI(params int[] fishIds) => RunAfterRewardFlights(() =>
    {
        AquariumController.ClearUnlockTipDiamondFishIDs();
        if (fishIds.Select(AquariumController.GetFishConfig).OfType<FishConfig>().ToList() is { Count: > 0 } fish)
            showUIController.Show(GameViewConfigEnum.FishUnlockClaimUI, new FishUnlockFishUIData(fish, ClaimUnlockedFish));
    }, FishUnlockDelay);

    /// <summary>Goes to the home screen, which shows how a fish arrives that the player already owns.</summary>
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

    /// <summary>Lets the fish fly to the shop, and pays the coins that some of them bring.</summary>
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
