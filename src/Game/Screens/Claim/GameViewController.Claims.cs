using Coralby.Game.Config;
using Coralby.Game.Player;

namespace Coralby.Game.Screens;

// Opens the window that shows what the player has just received.
partial class GameViewController
{
    /// <summary>Shows rewards that the player has already received. They fly to their counters when the window closes.</summary>
    public void ShowClaimUI(ItemGotSourceType source, List<CommonRewardItemData> rewards) => showUIController.Show(GameViewConfigEnum.ClaimUI, new ClaimUIData
    {
        ClaimSourceType = source,
        RewardItems = rewards,
        FlyCoinAction = FlyCoins,
        FlyDiamondAction = FlyDiamond,
        FlyCardBackOrFaceAction = FlyCardBackOrFace,
        FlyJars = FlyBottleFromClaimUI,
        ClaimClickCallBack = () =>
        {
            showUIController.Close(GameViewConfigEnum.ClaimUI);
            if (source == ItemGotSourceType.collect_mission) GetPlayerPropertyCtrl().CleanTempPropertyDic(CleanPropertyCacheType.collect_mission_claim);
            else MarkRewardsAsShown();
        },
    });
}
