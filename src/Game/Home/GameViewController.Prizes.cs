using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Home;
using Coralby.Game.Player;

namespace Coralby.Game.Screens;

// What the player has won beside the deals. It is theirs already, and only shown here.
partial class GameViewController
{
    public bool TellPrizes(HomeUI home)
    {
        var news = GetGameCtrl().News;
        if (!news.HasPrizes) return false;
        home.BringPrizes(() =>
        {
            var games = news.GetGames();
            if (news.TakePrizes() is { Count: > 0 } prizes)
            {
                ShowPrizes(prizes, games);
                return;
            }
            var title = news.GetGames(news.NextFish).FirstOrDefault("Claim_Title_Reward");
            ShowFishDetailUI(new() { fishId = news.TakeFish(), strTitle = TextConfigManager.GetText(title), isGetNewFish = true, claimFishReward = static _ => { } });
        });
        return true;
    }

    /// <summary>Who wants to spend sees all that they own, also what the home screen has yet to tell.</summary>
    void CountPrizes()
    {
        GetPlayerPropertyCtrl().CleanCollectMissionTempProperty();
        FinishFlights();
    }

    void ShowPrizes(List<CommonRewardItemData> prizes, IReadOnlyList<string> games)
    {
        ShowClaimUI(ItemGotSourceType.collect_mission, prizes, games);
        Run(LetGoOf(prizes.Find(static prize => prize.ID == ItemConst.GoldID)?.Count ?? 0, GameViewConfigEnum.ClaimUI));
    }

    /// <summary>Behind the window the counter lets go of what becomes the player's own, to climb by as many as fly to it.</summary>
    IEnumerator<Wait> LetGoOf(int coins, GameViewConfigEnum window)
    {
        yield return Wait.Until(IsShown, atMost: 2);
        // Both in one moment: the counter never shows them before they land. What it has shown already, since a deal or a start, it keeps: coins that
        // go down look lost.
        var uncounted = Math.Min(coins, GetPlayerPropertyCtrl().CoinsOfPrizes);
        GetPlayerPropertyCtrl().CleanCollectMissionTempProperty();
        if (uncounted > 0 && IsShown()) (KvUIMgr.Instance!.GetLatestFlyCoinBar() as FlyCountBar)?.LetGoOf(uncounted);

        bool IsShown() => KvUIMgr.Instance?.GetTopShowView() is { ViewLifeState: ViewLifeState.Normal } top && top.GetViewId() == window;
    }
}
