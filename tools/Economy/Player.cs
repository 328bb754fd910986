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
    readonly int[] hours;
    readonly TestPlay play;
    readonly HashSet<int> fishKinds = [], cardLooks;
    List<string> news = [];
    int day, won, videos, earnedCoins, pocketMoney, boughtCount;

    /// <param name="dealsPerDay">How many deals are won each day.</param>
    /// <param name="videosPerDay">How many videos are watched each day, at most.</param>
    public Player(int dealsPerDay, int videosPerDay)
    {
        (this.dealsPerDay, this.videosPerDay) = (dealsPerDay, videosPerDay);
        hours = dealsPerDay switch { < 5 => [20], < 15 => [8, 13, 21], _ => [7, 12, 17, 21] };
        play = new(GameSimulation.StartGame, $"{firstDay:yyyy-MM-dd} 06:00:00");
        play.Step(1);
        cardLooks = [.. OwnedCardLooks];
    }

    /// <summary>Coins earned so far, by source.</summary>
    public Dictionary<string, int> CoinsBySource { get; } = [];

    static GameCtrl Root => GameCtrl.Instance!;

    static AquariumController Sea => Root.AquariumController;

    static PlayerPropertyCtrl Purse => Root.PlayerPropertyCtrl;

    static int Coins => Purse.GetItemCount(ItemConst.GoldID, isAddTemp: true);

    static int Diamonds => Purse.GetItemCount(ItemConst.Diamond, isAddTemp: true);

    static IEnumerable<int> OwnedCardLooks => Purse.GetAllCardBackDatas().Where(static back => back.IsOwn).Select(static back => back.CardBackId)
        .Concat(Purse.GetAllOwnCardDeckDatas().Where(static deck => deck.IsOwn).Select(static deck => deck.CardDeckId));

    public Diary SimulateDays(int days) => new([.. Enumerable.Range(0, days).Select(_ => SimulateDay())]);

    public void Dispose() => play.Dispose();

    static int GetSetting(FeatureConfigEnum key) => FeatureConfigMgr.GetValueByKey<int>(key);

    Day SimulateDay()
    {
        (news, videos, earnedCoins) = ([], 0, 0);
        for (var session = 0; session < hours.Length; session++)
        {
            play.SetClock($"{firstDay.AddDays(day).AddHours(hours[session]):yyyy-MM-dd HH:mm:ss}");
            if (session == 0) RunAndCountCoins("events that ended overnight", Root.EnterNewDay);
            VisitHomeScreen();
            for (var deal = dealsPerDay * session / hours.Length; deal < dealsPerDay * (session + 1) / hours.Length; deal++)
            {
                Win(dealsLeft: dealsPerDay - deal);
                play.Clock.Advance(DealMinutes * 60);
                VisitHomeScreen();
            }
            MakePurchases();
        }
        RunAndCountCoins("free coins", WatchVideoForCoins);
        news.AddRange(OwnedCardLooks.Where(cardLooks.Add).Select(static look => $"cards {look}"));
        var goals = Root.OceanTourCtrl.GetStateDataList().FindAll(static goal => goal.config != null);
        var reached = goals.Count(static goal => goal.state == OceanTourState.eClaimed);
        var toBuy = new[] { FishForCoins, RareFish }.SelectMany(static type => Fish(type, isNew: true, isOpen: false)).Concat(DanceOffers).Count();
        return new(++day, Root.PlayerInfoCtrl.GetPlayerLevel(), earnedCoins, Coins, Diamonds, Sea.GetHistoryMaxFishCount(), fishKinds.Count,
            Sea.GetOwnAquariumCount(), reached, toBuy + goals.Count - reached, FindCheapestNewOffer()?.Price ?? 0, boughtCount, news);
    }

    /// <summary>
    /// Wins one deal, of the weekly challenge if it has any left. Some deals cost a magic wand. Videos are saved for what leads to a fish;
    /// only those left over for the last deals of the day are watched for coins.
    /// </summary>
    void Win(int dealsLeft)
    {
        if (++won % DealsPerHardDeal == 0
            && !Purse.UseItem(ItemConst.MagicStick, 1, ItemUsedSourceType.unknown, SpendCoinTargetType.MagicStick, isCanUseTemp: true))
            Purse.BuyUseItem(ItemConst.MagicStick, 1);
        RunAndCountCoins("deals, treasure hunt and cup", () =>
            GameSimulation.Win(Root.WeeklyChallengeCtrl.IsUnlocked() ? GameSimulation.FindUnfinishedDay(WatchVideo) : null));
        RunAndCountCoins("endless treasure", ClaimTreasureGifts);
        if (videosPerDay - videos >= dealsLeft && Root.AdsCtrl.IsSummaryUIRVUnlock() && WatchVideo())
            RunAndCountCoins("videos after deals", static () =>
                Purse.AddItem(ItemConst.GoldID, (VideoMultiplier - 1) * GetSetting(FeatureConfigEnum.CommonLevel_RewardGold),
                    ItemGotSourceType.rv_main_level_pass, isAddTemp: true));
        RunAndCountCoins("levels", static () => Root.PlayerInfoCtrl.ProcessExpForLevelUp(isOnlyCheckLevelUp: false));
    }

    /// <summary>Watches another video. False if today's are used up.</summary>
    bool WatchVideo() => videos < videosPerDay && ++videos > 0;

    /// <summary>Runs an action and counts the coins that it brings, in all and for this source.</summary>
    void RunAndCountCoins(string source, Action action)
    {
        var before = Coins;
        action();
        Purse.CleanCollectMissionTempProperty();
        var more = Coins - before;
        earnedCoins += more;
        pocketMoney += more / PocketMoneyDivisor;
        CoinsBySource[source] = CoinsBySource.GetValueOrDefault(source) + more;
    }
}
