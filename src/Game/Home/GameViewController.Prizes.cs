using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Effects;
using Coralby.Game.Home;
using Coralby.Game.Player;

namespace Coralby.Game.Screens;

// What the player has won beside the deals. It is theirs already, and only shown here.
partial class GameViewController
{
    void TellPrizes(HomeUI home, ref bool isTold)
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
        GetPlayerPropertyCtrl().CleanCollectMissionTempProperty();
        ShowClaimUI(ItemGotSourceType.collect_mission, prizes);
        if (prizes.Find(static prize => prize.ID == ItemConst.GoldID) is { Count: var coins }) Run(LetGoOf(coins));
    }

    /// <summary>The counter has them already. Behind the window it lets go of them, to climb by as many as fly to it.</summary>
    static IEnumerator<Wait> LetGoOf(int coins)
    {
        yield return Wait.Until(IsShown, atMost: 2);
        if (IsShown()) (KvUIMgr.Instance!.GetLatestFlyCoinBar() as FlyCountBar)?.LetGoOf(coins);

        static bool IsShown() => KvUIMgr.Instance?.GetTopShowView() is ClaimUI { ViewLifeState: ViewLifeState.Normal };
    }
}
