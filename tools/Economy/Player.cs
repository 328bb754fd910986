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
    const int HardDeal = 5;

    /// <summary>The average multiplier of a won deal's coins after a video.</summary>
    const int VideoTimes = 3;

    const int DealMinutes = 5;

    static readonly DateTime begins = new(2026, 12, 23);

    readonly int deals, videosADay;
    readonly int[] hours;
    readonly TestPlay play;
    readonly HashSet<int> kinds = [], looks;
    List<string> news = [];
    int day, won, videos, earned, pocketMoney, bought;

    /// <param name="deals">How many deals are won each day.</param>
    /// <param name="videos">How many videos are watched each day, at most.</param>
    public Player(int deals, int videos)
    {
        (this.deals, videosADay) = (deals, videos);
        hours = deals switch { < 5 => [20], < 15 => [8, 13, 21], _ => [7, 12, 17, 21] };
        play = new(Habits.StartGame, $"{begins:yyyy-MM-dd} 06:00:00");
        play.Step(1);
        looks = [.. Looks];
    }

    /// <summary>Coins earned so far, by source.</summary>
    public Dictionary<string, int> Sources { get; } = [];

    static GameCtrl Root => GameCtrl.Instance!;

    static AquariumController Sea => Root.AquariumController;

    static PlayerPropertyCtrl Purse => Root.PlayerPropertyCtrl;

    static int Coins => Purse.GetItemCount(ItemConst.GoldID, isAddTemp: true);

    static int Diamonds => Purse.GetItemCount(ItemConst.Diamond, isAddTemp: true);

    static IEnumerable<int> Looks => Purse.GetAllCardBackDatas().Where(static back => back.IsOwn).Select(static back => back.CardBackId)
        .Concat(Purse.GetAllOwnCardDeckDatas().Where(static deck => deck.IsOwn).Select(static deck => deck.CardDeckId));

    public Diary Live(int days) => new([.. Enumerable.Range(0, days).Select(_ => LiveOneDay())]);

    public void Dispose() => play.Dispose();

    static int Setting(FeatureConfigEnum key) => FeatureConfigMgr.GetValueByKey<int>(key);

    Day LiveOneDay()
    {
        (news, videos, earned) = ([], 0, 0);
        for (var session = 0; session < hours.Length; session++)
        {
            play.SetClock($"{begins.AddDays(day).AddHours(hours[session]):yyyy-MM-dd HH:mm:ss}");
            if (session == 0) Take("events that ended overnight", Root.EnterNewDay);
            ComeHome();
            for (var deal = deals * session / hours.Length; deal < deals * (session + 1) / hours.Length; deal++)
            {
                Win(dealsLeft: deals - deal);
                play.Clock.Advance(DealMinutes * 60);
                ComeHome();
            }
            Spend();
        }
        Take("free coins", WatchForCoins);
        news.AddRange(Looks.Where(looks.Add).Select(static look => $"cards {look}"));
        var goals = Root.OceanTourCtrl.GetStateDataList().FindAll(static goal => goal.config != null);
        var reached = goals.Count(static goal => goal.state == OceanTourState.eClaimed);
        var toBuy = new[] { FishForCoins, RareFish }.SelectMany(static type => Fish(type, isNew: true, isOpen: false)).Concat(Dances).Count();
        return new(++day, Root.PlayerInfoCtrl.GetPlayerLevel(), earned, Coins, Diamonds, Sea.GetHistoryMaxFishCount(), kinds.Count, Sea.GetOwnAquariumCount(),
            reached, toBuy + goals.Count - reached, NextNew()?.Price ?? 0, bought, news);
    }

    /// <summary>
    /// Wins one deal, of the weekly challenge if it has any left. Some deals cost a magic wand. Videos are saved for what leads to a fish;
    /// only those left over for the last deals of the day are watched for coins.
    /// </summary>
    void Win(int dealsLeft)
    {
        if (++won % HardDeal == 0 && !Purse.UseItem(ItemConst.MagicStick, 1, ItemUsedSourceType.unknown, SpendCoinTargetType.MagicStick, isCanUseTemp: true))
            Purse.BuyUseItem(ItemConst.MagicStick, 1);
        Take("deals, treasure hunt and cup", () => Habits.Win(Root.WeeklyChallengeCtrl.IsUnlocked() ? Habits.NextDayOfWeek(Watch) : null));
        Take("endless treasure", LiftTreasure);
        if (videosADay - videos >= dealsLeft && Root.AdsCtrl.IsSummaryUIRVUnlock() && Watch())
            Take("videos after deals", static () => Purse.AddItem(ItemConst.GoldID, (VideoTimes - 1) * Setting(FeatureConfigEnum.CommonLevel_RewardGold),
                ItemGotSourceType.rv_main_level_pass, isAddTemp: true));
        Take("levels", static () => Root.PlayerInfoCtrl.ProcessExpForLevelUp(isOnlyCheckLevelUp: false));
    }

    /// <summary>Watches another video. False if today's are used up.</summary>
    bool Watch() => videos < videosADay && ++videos > 0;

    /// <summary>Runs an action and counts the coins that it brings, in all and for this source.</summary>
    void Take(string source, Action act)
    {
        var before = Coins;
        act();
        Purse.CleanCollectMissionTempProperty();
        var more = Coins - before;
        earned += more;
        pocketMoney += more / PocketMoney;
        Sources[source] = Sources.GetValueOrDefault(source) + more;
    }
}
