using Coralby.Game.Config;
using Coralby.Game.Player;

namespace Coralby.Game.Screens;

// Opens the window that shows what the player has just received.
partial class GameViewController
{
    /// <summary>Shows rewards that the player has already received. They fly to their counters when the window closes.</summary>
    public void ShowClaimUI(ItemGotSourceType source, List<CommonRewardItemData> rewards, IReadOnlyList<string>? gameNameKeys = null,
        int coinsAlreadyInTotal = 0, int diamondsAlreadyInTotal = 0) => showUIController.Show(GameViewConfigEnum.ClaimUI, new ClaimUIData
    {
        ClaimSourceType = source,
        RewardItems = rewards,
        GameNameKeys = gameNameKeys ?? [],
        CoinsAlreadyInTotal = coinsAlreadyInTotal,
        DiamondsAlreadyInTotal = diamondsAlreadyInTotal,
        FlyCoinAction = FlyCoins,
        FlyDiamondAction = FlyDiamond,
        FlyCardBackOrFaceAction = FlyCardBackOrFace,
        FlyJars = FlyBottleFromClaimUI,
        ClaimClickCallBack = () =>
        {
            showUIController.Close(GameViewConfigEnum.ClaimUI);
            MarkRewardsAsShown();
        },
    });
}
