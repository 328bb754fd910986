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
    const float UntilFlightsEnd = 1.2f;

    /// <summary>Shows a fish large, and lets a won one go to its tank.</summary>
    public void ShowFishDetailUI(DailyRewardFishUIData fish) => showUIController.Show(GameViewConfigEnum.DailyRewardFishUI, fish);

    /// <summary>Shows a fish that can be bought from now on. A deal that begins while something still flies puts that off.</summary>
    public void ShowFishUnlockClaimUI(int fishId) => AfterFlights(() =>
    {
        Sea.OnShowDiamondFishUnlockTip(fishId);
        if (Sea.GetFishConfig(fishId) is { } fish)
            showUIController.Show(GameViewConfigEnum.FishUnlockClaimUI, new FishUnlockFishUIData(fish, ClaimUnlockedFish));
    }, UntilFlightsEnd);

    /// <summary>The home screen shows how a fish arrives that was given before.</summary>
    public void ClaimFishByDailyReward(int fishId)
    {
        GameMain.Event.Broadcast(MessageEventName.FISH_GOT_NEW, fishId);
        GameMain.Event.Broadcast(MessageEventName.OCEAN_TOUR_REFRESH, fishId);
        ShowHomeUI();
    }

    /// <summary>The fish swims to the shop, where it waits.</summary>
    void ClaimUnlockedFish(FishConfig fish, Node start)
    {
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
