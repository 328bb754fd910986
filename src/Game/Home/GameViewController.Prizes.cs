using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.Player;

namespace Coralby.Game.Screens;

// Shows the prizes of missions and mini-games. The player owns them already.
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

    /// <summary>Adds the coins of unseen prizes to the counter, so that players who want to spend coins see all that they own.</summary>
    void AddPrizesToCoinCounter()
    {
        GetPlayerPropertyCtrl().CleanCollectMissionTempProperty();
        CreditFlyingRewards();
    }

    /// <summary>Adds the diamonds of unseen prizes to their counter. Called only while the counter is visible; otherwise they fly in later.</summary>
    void AddDiamondsToCounter()
    {
        if (GetGameCtrl().News.TakeUnshownDiamondCount() > 0) GameMain.Event.Broadcast(MessageEventName.DIAMOND_COUNT_CHANGED);
    }

    void ShowPrizes(List<CommonRewardItemData> prizes, IReadOnlyList<string> gameNameKeys)
    {
        var (coins, diamonds) = (CountOf(ItemConst.GoldID), CountOf(ItemConst.Diamond));
        // The counter leaves out the diamonds that are about to fly in. All others were added when the player looked at the diamond fish.
        var flying = Math.Min(diamonds, GetGameCtrl().News.TakeUnshownDiamondCount());
        if (flying > 0) (KvUIMgr.Instance!.GetLatestFlyDiamondBar() as CurrencyBar)?.HideAmountUntilRewardLands(flying);
        ShowClaimUI(ItemGotSourceType.collect_mission, prizes, gameNameKeys, GetCoinsAlreadyInTotal(coins), diamonds - flying);
        Run(CreditPrizeCoins(GetCoinsOfUnopenedPrizes(coins), GameViewConfigEnum.ClaimUI));

        int CountOf(int item) => prizes.Find(prize => prize.ID == item)?.Count ?? 0;
    }

    /// <summary>Returns how many coins of a prize the counter already includes: a deal, a game start or the shop may have added them.</summary>
    int GetCoinsAlreadyInTotal(int prizeCoins)
    {
        if (KvUIMgr.Instance!.GetLatestFlyCoinBar() is not CurrencyBar bar) return 0;
        var own = GetPlayerPropertyCtrl();
        // A counter that was already open before the last deal shows fewer coins than the player owns.
        var lag = Math.Max(0, own.GetItemCount(ItemConst.GoldID, isAddTemp: false) - bar.Count);
        return Math.Max(0, prizeCoins - own.ReservedPrizeCoins - lag);
    }

    /// <summary>Returns the coins of all other prizes, whose windows haven't opened yet.</summary>
    int GetCoinsOfUnopenedPrizes(int openedPrizeCoins) => Math.Max(0, GetPlayerPropertyCtrl().ReservedPrizeCoins - openedPrizeCoins);

    /// <summary>Credits the coins of a prize once its window is open. The counter leaves them out until they land.</summary>
    /// <param name="excludedCoins">Coins that belong to other prizes and keep waiting.</param>
    IEnumerator<Wait> CreditPrizeCoins(int excludedCoins, GameViewConfigEnum window)
    {
        yield return Wait.Until(IsWindowShown, timeout: 2);
        // The coins are added and hidden in the same frame, so that the counter never shows them before they land. Coins that were already
        // counted aren't hidden: the number would go down, and they would seem lost.
        var uncounted = GetPlayerPropertyCtrl().ReservedPrizeCoins - excludedCoins;
        GetPlayerPropertyCtrl().CleanCollectMissionTempProperty(excludedCoins);
        if (uncounted > 0 && IsWindowShown()) (KvUIMgr.Instance!.GetLatestFlyCoinBar() as CurrencyBar)?.HideAmountUntilRewardLands(uncounted);

        bool IsWindowShown() => KvUIMgr.Instance?.GetTopShowView() is { ViewLifeState: ViewLifeState.Normal } top && top.GetViewId() == window;
    }
}
