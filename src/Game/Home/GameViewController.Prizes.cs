using Coralby.Game.Common;
using Coralby.Game.Effects;
using Coralby.Game.Home;
using Coralby.Game.Player;

namespace Coralby.Game.Screens;

// What the player has won beside the deals. It is theirs already, and only shown here.
partial class GameViewController
{
    partial void TellPrizes(HomeUI home, ref bool isTold)
    {
        var news = GetGameCtrl().News;
        if (isTold = news.HasPrizes) home.BringPrizes(() =>
        {
            if (news.TakePrizes() is { Count: > 0 } prizes) ShowPrizes(prizes);
            else ShowFishDetailUI(new()
            {
                fishId = news.TakeFish(), strTitle = TextConfigManager.GetText("Claim_Title_Reward"), isGetNewFish = true, claimFishReward = static _ => { },
            });
        });
    }

    void ShowPrizes(List<CommonRewardItemData> prizes)
    {
        // All are counted from now on. The counter lets go of them, to climb by as many as fly to it.
        GetPlayerPropertyCtrl().CleanCollectMissionTempProperty();
        if (prizes.Find(static prize => prize.ID == ItemConst.GoldID) is { Count: var coins })
            (KvUIMgr.Instance!.GetLatestFlyCoinBar() as FlyCountBar)?.LetGoOf(coins);
        ShowClaimUI(ItemGotSourceType.collect_mission, prizes);
    }
}
