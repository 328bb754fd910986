using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.Player;

namespace Coralby.Game.Screens;

// Prizes of missions and mini-games. The player owns them already; here they are only shown.
partial class GameViewController
{
    public bool AnnouncePrizes(HomeUI home)
    {
        var news = GetGameCtrl().News;
        if (!news.HasUnshownPrizes) return false;
        home.PresentPrizes(() =>
        {
            var games = news.GetGameNameKeys();
            if (news.TakePrizes() is { Count: > 0 } prizes)
            {
                ShowPrizes(prizes, games);
                return;
            }
            var title = news.GetGameNameKeys(news.NextUnshownFishId).FirstOrDefault("Claim_Title_Reward");
            ShowFishDetailUI(new() { fishId = news.TakeNextUnshownFishId(), strTitle = TextConfigManager.GetText(title), isGetNewFish = true,
                claimFishReward = static _ => { } });
        });
        return true;
    }

    /// <summary>Adds prizes that haven't been shown yet to the counter of coins: players who want to spend coins see all that they own.</summary>
    void AddPrizesToCoinCounter()
    {
        GetPlayerPropertyCtrl().CleanCollectMissionTempProperty();
        CreditFlyingRewards();
    }

    /// <summary>Adds the diamonds of unseen prizes to their counter. Called only when the player sees it: other diamonds fly in later.</summary>
    void AddDiamondsToCounter()
    {
        if (GetGameCtrl().News.TakeUnshownDiamondCount() > 0) GameMain.Event.Broadcast(MessageEventName.DIAMOND_COUNT_CHANGED);
    }

    void ShowPrizes(List<CommonRewardItemData> prizes, IReadOnlyList<string> gameNameKeys)
    {
        var (coins, diamonds) = (CountOf(ItemConst.GoldID), CountOf(ItemConst.Diamond));
        // The counter leaves out the diamonds that are about to fly in. It has shown the others since the player looked at the rare fish.
        var flying = Math.Min(diamonds, GetGameCtrl().News.TakeUnshownDiamondCount());
        if (flying > 0) (KvUIMgr.Instance!.GetLatestFlyDiamondBar() as CurrencyBar)?.HideAmountUntilRewardLands(flying);
        ShowClaimUI(ItemGotSourceType.collect_mission, prizes, gameNameKeys, GetCoinsAlreadyInTotal(coins), diamonds - flying);
        Run(CreditPrizeCoins(GetCoinsOfUnopenedPrizes(coins), GameViewConfigEnum.ClaimUI));

        int CountOf(int item) => prizes.Find(prize => prize.ID == item)?.Count ?? 0;
    }

    /// <summary>How many coins of a prize the counter shows already: a deal, a start or the shop has added them. The others fly there.</summary>
    int GetCoinsAlreadyInTotal(int prizeCoins)
    {
        if (KvUIMgr.Instance!.GetLatestFlyCoinBar() is not CurrencyBar bar) return 0;
        var own = GetPlayerPropertyCtrl();
        // A counter that has been open since before the last deal still shows less than the player owns.
        var lag = Math.Max(0, own.GetItemCount(ItemConst.GoldID, isAddTemp: false) - bar.Count);
        return Math.Max(0, prizeCoins - own.ReservedPrizeCoins - lag);
    }

    /// <summary>How many coins belong to other prizes, whose windows haven't opened yet.</summary>
    int GetCoinsOfUnopenedPrizes(int openedPrizeCoins) => Math.Max(0, GetPlayerPropertyCtrl().ReservedPrizeCoins - openedPrizeCoins);

    /// <summary>Once the window is open, makes the coins of its prize the player's own. The counter leaves them out until they land.</summary>
    /// <param name="excludedCoins">Coins that belong to other prizes and keep waiting.</param>
    IEnumerator<Wait> CreditPrizeCoins(int excludedCoins, GameViewConfigEnum window)
    {
        yield return Wait.Until(IsWindowShown, timeout: 2);
        // The coins are added and hidden in the same frame, so that the counter never shows them before they land. It keeps those that it has
        // already shown since a deal or a start: if the number went down, coins would seem lost.
        var uncounted = GetPlayerPropertyCtrl().ReservedPrizeCoins - excludedCoins;
        GetPlayerPropertyCtrl().CleanCollectMissionTempProperty(excludedCoins);
        if (uncounted > 0 && IsWindowShown()) (KvUIMgr.Instance!.GetLatestFlyCoinBar() as CurrencyBar)?.HideAmountUntilRewardLands(uncounted);

        bool IsWindowShown() => KvUIMgr.Instance?.GetTopShowView() is { ViewLifeState: ViewLifeState.Normal } top && top.GetViewId() == window;
    }
}
