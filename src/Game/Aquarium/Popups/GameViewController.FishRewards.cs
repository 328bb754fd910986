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

    /// <summary>Announces a fish that can now be bought, a moment later if rewards are flying. If a deal begins meanwhile, it does so later.</summary>
    public void ShowFishUnlockClaimUI(int fishId) => RunAfterRewardFlights(() =>
    {
        AquariumController.OnShowDiamondFishUnlockTip(fishId);
        if (AquariumController.GetFishConfig(fishId) is { } fish)
            showUIController.Show(GameViewConfigEnum.FishUnlockClaimUI, new FishUnlockFishUIData(fish, ClaimUnlockedFish));
    }, FishUnlockDelay);

    /// <summary>Opens the home screen, where a won fish arrives in the tank. It has already been added to the player's fish.</summary>
    public void ClaimFishByDailyReward(int fishId)
    {
        BroadcastNewFish(fishId);
        if (!isRestarting) ShowHomeUI();
    }

    static void BroadcastNewFish(int fishId)
    {
        GameMain.Event.Broadcast(MessageEventName.FISH_GOT_NEW, fishId);
        GameMain.Event.Broadcast(MessageEventName.OCEAN_TOUR_REFRESH, fishId);
    }

    /// <summary>Makes the fish fly to the shop, and grants the coins that may come with it.</summary>
    void ClaimUnlockedFish(FishConfig fish, Node start)
    {
        Debugger.LogD("A new fish swims to the shop.");
        DelayShopLesson();
        NewbieLogOnUnlockFish();
        FlyFish(start, NavigationBtnType.FishShop, fish.ID, () => GameMain.Event.Broadcast(MessageEventName.FISH_UNLOCK, fish.ID), FlyItemType.Fly_FishSimple);
        if (fish.UnlockCoinReward > 0)
        {
            GetPlayerPropertyCtrl().AddItem(ItemConst.GoldID, fish.UnlockCoinReward, ItemGotSourceType.unlock_fish, isAddTemp: false);
            FlyCoins(start, fish.UnlockCoinReward, null);
        }
        showUIController.Close(GameViewConfigEnum.FishUnlockClaimUI);
    }
}
