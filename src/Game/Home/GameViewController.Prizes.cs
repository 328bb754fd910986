using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Framework;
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

    /// <summary>Players who want to spend coins see all that they own, including prizes that the home screen has yet to tell them of.</summary>
    void CountPrizes()
    {
        GetPlayerPropertyCtrl().CleanCollectMissionTempProperty();
        FinishFlights();
    }

    /// <summary>The same for diamonds. Only where their counter is in sight: those that nobody has seen there still fly in later.</summary>
    void CountDiamonds()
    {
        if (GetGameCtrl().News.CountDiamonds() > 0) GameMain.Event.Broadcast(MessageEventName.DIAMOND_COUNT_CHANGED);
    }

    void ShowPrizes(List<CommonRewardItemData> prizes, IReadOnlyList<string> games)
    {
        var (coins, diamonds) = (CountOf(ItemConst.GoldID), CountOf(ItemConst.Diamond));
        // Their counter comes without those that fly. The others it has shown already, since a look at the rare fish.
        var flying = Math.Min(diamonds, GetGameCtrl().News.CountDiamonds());
        if (flying > 0) (KvUIMgr.Instance!.GetLatestFlyDiamondBar() as FlyCountBar)?.LetGoOf(flying);
        ShowClaimUI(ItemGotSourceType.collect_mission, prizes, games, GetCounted(coins), diamonds - flying);
        Run(LetGoOfAllBut(GetCoinsOfOthers(coins), GameViewConfigEnum.ClaimUI));

        int CountOf(int item) => prizes.Find(prize => prize.ID == item)?.Count ?? 0;
    }

    /// <summary>How many coins of a prize are on the counter already, since a deal, a start or a visit to the shop. Only the others fly there.</summary>
    int GetCounted(int coins)
    {
        if (KvUIMgr.Instance!.GetLatestFlyCoinBar() is not FlyCountBar bar) return 0;
        var own = GetPlayerPropertyCtrl();
        // A counter that has stood there since before a deal lags behind.
        var lag = Math.Max(0, own.GetItemCount(ItemConst.GoldID, isAddTemp: false) - bar.Count);
        return Math.Max(0, coins - own.CoinsOfPrizes - lag);
    }

    /// <summary>How many coins wait for the windows of other prizes than this one.</summary>
    int GetCoinsOfOthers(int coins) => Math.Max(0, GetPlayerPropertyCtrl().CoinsOfPrizes - coins);

    /// <summary>Behind the window the counter lets go of what becomes the player's own, to climb by as many as fly to it.</summary>
    IEnumerator<Wait> LetGoOfAllBut(int others, GameViewConfigEnum window)
    {
        yield return Wait.Until(IsShown, atMost: 2);
        // Both in one moment: the counter never shows them before they land. What it has shown already, since a deal or a start, it keeps: coins that
        // go down look lost.
        var uncounted = GetPlayerPropertyCtrl().CoinsOfPrizes - others;
        GetPlayerPropertyCtrl().CleanCollectMissionTempProperty(others);
        if (uncounted > 0 && IsShown()) (KvUIMgr.Instance!.GetLatestFlyCoinBar() as FlyCountBar)?.LetGoOf(uncounted);

        bool IsShown() => KvUIMgr.Instance?.GetTopShowView() is { ViewLifeState: ViewLifeState.Normal } top && top.GetViewId() == window;
    }
}
