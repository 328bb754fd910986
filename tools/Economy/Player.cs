using Coralby.Engine;
using Coralby.Game.Aquarium;
using Coralby.Game.Config;
using Coralby.Game.Player;

namespace Coralby.Economy;

/// <summary>
/// Simulates a player with the game's own logic. They win some deals each day, take part in everything that the game offers, watch a
/// few videos, buy something new as soon as they have the coins, and spend a little before that.
/// </summary>
public sealed partial class Player : IDisposable
{
    /// <summary>One deal in this many can only be won with a magic wand.</summary>
    const int DealsPerHardDeal = 5;

    /// <summary>The average multiplier of a won deal's coins after a video.</summary>
    const int VideoMultiplier = 3;

    const int DealMinutes = 5;

    static readonly DateTime firstDay = new(2026, 12, 23);

    readonly int dealsPerDay, videosPerDay;
    readonly int[] sessionStartHours;
    readonly TestPlay play;
    readonly HashSet<int> collectedFishKinds = [], collectedCardDesignIds;
    List<string> news = [];
    int day, wonDealCount, watchedVideoCount, earnedCoins, extraFishBudget, purchaseCount;

    /// <param name="dealsPerDay">How many deals are won each day.</param>
    /// <param name="videosPerDay">How many videos are watched each day, at most.</param>
    public Player(int dealsPerDay, int videosPerDay)
    {
        (this.dealsPerDay, this.videosPerDay) = (dealsPerDay, videosPerDay);
        sessionStartHours = dealsPerDay switch { < 5 => [20], < 15 => [8, 13, 21], _ => [7, 12, 17, 21] };
        play = new(GameSimulation.StartGame, $"{firstDay:yyyy-MM-dd} 06:00:00");
        play.Step(1);
        collectedCardDesignIds = [.. OwnedCardDesignIds];
    }

    /// <summary>Coins earned so far, by source.</summary>
    public Dictionary<string, int> CoinsBySource { get; } = [];

    static GameCtrl Logic => GameCtrl.Instance!;

    static AquariumController AquariumController => Logic.AquariumController;

    static PlayerPropertyCtrl Inventory => Logic.PlayerPropertyCtrl;

    static int Coins => Inventory.GetItemCount(ItemConst.GoldID, isAddTemp: true);

    static int Diamonds => Inventory.GetItemCount(ItemConst.Diamond, isAddTemp: true);

    static IEnumerable<int> OwnedCardDesignIds =>
        Inventory.GetAllCardBackDatas().Where(static back => back.IsOwn).Select(static back => back.CardBackId)
        .Concat(Inventory.GetAllOwnCardDeckDatas().Where(static deck => deck.IsOwn).Select(static deck => deck.CardDeckId));

    public PlayerHistory SimulateDays(int dayCount) => new([.. Enumerable.Range(0, dayCount).Select(_ => SimulateDay())]);

    public void Dispose() => play.Dispose();

    static int GetSetting(FeatureConfigEnum key) => FeatureConfigMgr.GetValueByKey<int>(key);

    Day SimulateDay()
    {
        (news, watchedVideoCount, earnedCoins) = ([], 0, 0);
        for (var session = 0; session < sessionStartHours.Length; session++)
        {
            play.SetClock($"{firstDay.AddDays(day).AddHours(sessionStartHours[session]):yyyy-MM-dd HH:mm:ss}");
            if (session == 0) RunAndCountCoins("events that ended overnight", Logic.EnterNewDay);
            VisitHomeScreen();
            for (var deal = dealsPerDay * session / sessionStartHours.Length; deal < dealsPerDay * (session + 1) / sessionStartHours.Length; deal++)
            {
                Win(dealsLeftToday: dealsPerDay - deal);
                play.Clock.Advance(DealMinutes * 60);
                VisitHomeScreen();
            }
            MakePurchases();
        }
        RunAndCountCoins("free coins", WatchVideoForCoins);
        news.AddRange(OwnedCardDesignIds.Where(collectedCardDesignIds.Add).Select(static designId => $"cards {designId}"));
        var goals = Logic.OceanTourCtrl.GetStateDataList().FindAll(static goal => goal.config != null);
        var reached = goals.Count(static goal => goal.state == OceanTourState.eClaimed);
        var toBuy = new[] { CoinFishType, RareFishType }.SelectMany(static type =>
            Fish(type, isNew: true, isOpen: false)).Concat(WinDanceOffers).Count();
        return new(++day, Logic.PlayerInfoCtrl.GetPlayerLevel(), earnedCoins, Coins, Diamonds, AquariumController.GetHistoryMaxFishCount(),
            collectedFishKinds.Count, AquariumController.GetOwnAquariumCount(), reached, toBuy + goals.Count - reached,
            FindCheapestNewOffer()?.Price ?? 0, purchaseCount, news);
    }

    /// <summary>
    /// Wins one deal, of the weekly challenge if it has any left. Some deals cost a magic wand. The videos of a day are limited and kept for offers
    /// that lead to a fish. One is watched for coins only if there are at least as many videos left as deals.
    /// </summary>
    void Win(int dealsLeftToday)
    {
        if (++wonDealCount % DealsPerHardDeal == 0
            && !Inventory.UseItem(ItemConst.MagicStick, 1, ItemUsedSourceType.unknown, SpendCoinTargetType.MagicStick, isCanUseTemp: true))
            Inventory.BuyUseItem(ItemConst.MagicStick, 1);
        RunAndCountCoins("deals, treasure hunt and cup", () =>
            GameSimulation.Win(Logic.WeeklyChallengeCtrl.IsUnlocked() ? GameSimulation.FindUnfinishedDay(TryWatchVideo) : null));
        RunAndCountCoins("endless treasure", ClaimTreasureGifts);
        if (videosPerDay - watchedVideoCount >= dealsLeftToday && Logic.AdsCtrl.IsSummaryUIRVUnlock() && TryWatchVideo())
            RunAndCountCoins("videos after deals", static () =>
                Inventory.AddItem(ItemConst.GoldID, (VideoMultiplier - 1) * GetSetting(FeatureConfigEnum.CommonLevel_RewardGold),
                    ItemGotSourceType.rv_main_level_pass, isAddTemp: true));
        RunAndCountCoins("levels", static () => Logic.PlayerInfoCtrl.ProcessExpForLevelUp(isOnlyCheckLevelUp: false));
    }

    /// <summary>Watches another video. Returns false if today's limit is reached.</summary>
    bool TryWatchVideo() => watchedVideoCount < videosPerDay && ++watchedVideoCount > 0;

    /// <summary>Runs an action and counts the coins that it brings, in total and for this source.</summary>
    void RunAndCountCoins(string source, Action action)
    {
        var before = Coins;
        action();
        Inventory.CleanCollectMissionTempProperty();
        var more = Coins - before;
        earnedCoins += more;
        extraFishBudget += more / ExtraFishBudgetDivisor;
        CoinsBySource[source] = CoinsBySource.GetValueOrDefault(source) + more;
    }
}
