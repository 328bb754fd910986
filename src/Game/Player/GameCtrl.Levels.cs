using Coralby.Engine;
using Coralby.Game.Screens;
using Coralby.Game.Solitaire;
using Coralby.Game.Table;
using static Coralby.Game.Config.FeatureConfigEnum;

namespace Coralby.Game.Player;

// What the start and the end of a deal mean to the rest of the game, and what a won deal pays. The order stands here;
// a feature hears of a deal through the hook that it fills in its own file.
partial class GameCtrl
{
    static readonly (string Name, Action<GameCtrl> Run)[] newDay =
    [
        ("the player's day", static root => root.PlayerInfoCtrl.EnterNewDay()),
        ("daily reward", static root => root.RenewDailyReward()),
        ("puzzle of the day", static root => root.RenewPuzzle()),
        ("the day's revenue of videos", static root => root.RenewVideoRevenue()),
        ("saved fish of the day", static root => root.RenewSaveFish()),
        ("events", static root => root.BeginDayOfEvents()),
    ];

    /// <summary>What a won deal brings to the games beside the deals. Paid with the deal's own rewards: a player who leaves now doesn't lose it.</summary>
    static readonly (string Name, Action<GameCtrl> Run)[] fedByWins =
    [
        ("merge game", static root => root.FeedMergeGame()),
        ("puzzle", static root => root.FeedPuzzle()),
        ("ocean pass", static root => root.FeedOceanPass()),
        ("save the fish", static root => root.FeedSaveFish()),
        ("dice", static root => root.FeedDice()),
        ("bingo", static root => root.FeedBingo()),
        ("piggy bank", static root => root.FeedPig()),
        ("endless treasure", static root => root.FeedEndlessTreasure()),
    ];

    /// <summary>Any deal begins. What the mode itself counts follows.</summary>
    public void BeginLevel(BaseGameUIData uiData) => TryStart(
    [
        ("merge game", static root => root.BeginMergeGame()),
        ("collect mission", static root => root.BeginCollectMission()),
        ("tournament", static root => root.BeginStarRank()),
        ("multiplied rewards", root => root.BeginMultipliedRewards(uiData)),
        ("puzzle", static root => root.BeginPuzzle()),
        ("save the fish", static root => root.BeginSaveFish()),
        ("piggy bank", static root => root.BeginPig()),
    ]);

    /// <summary>A new day begins by the player's own clock: whatever is counted by the day starts anew.</summary>
    public void EnterNewDay() => TryStart(newDay);

    public void MainLevelProgressStart(int levelID)
    {
        MainProgressCtrl.PlayGame(levelID);
        PlayerInfoCtrl.OnLevelStart(SolitaireMode.Main, GetMainLevelPlayCtrl().solitaireParam.isDraw3);
        BeginStarChest();
        PlayerPropertyCtrl.OnLevelStart();
    }

    /// <summary>Counts and pays a won main level. The play controller calls this once for each deal.</summary>
    public MainCompleteUIData MainLevelPassLevel(SolitaireParam levelParam, BaseGameUIData uiData, LevelSummaryBaseData summaryData)
    {
        var level = GetMainLevelPlayCtrl().currentLevelID;
        var complete = GameViewController.Instance.FillBaseCompleteData(SolitaireMode.Main,
            new MainCompleteUIData { IsMaxLevel = IsMaxLevel, CurLevelId = MainProgressCtrl.CurLevelId });
        complete.NextLevelId = complete.CurLevelId + 1;
        RecordResult(complete, levelParam.isDraw3, summaryData);
        MainProgressCtrl.FinishLevel(complete.CurLevelId);
        PassLevel(complete, uiData);
        if (level == 1) TopUpCoins();
        Pay(complete, uiData, ItemGotSourceType.main_level_pass_reward);
        TryStart("daily missions", root => root.CountForDailyMissions(complete));
        TurnEvents();
        return complete;
    }

    /// <summary>The player gave a deal up.</summary>
    public void OnLevelFailed(SolitaireMode playMode, bool isDraw3)
    {
        PlayerInfoCtrl.OnLevelFail(playMode, isDraw3);
        TurnEvents();
    }

    /// <summary>By how much a video after this won deal multiplies its coins.</summary>
    public int GetLevelEndRewardTimesByRvAds()
    {
        var times = MainProgressCtrl.levelEndRewardTimesByRvAdsArray;
        return times.Count == 0 ? 1 : times[AllFinishedLevelCount % times.Count];
    }

    /// <summary>The record shows the best results from before this deal.</summary>
    void RecordResult(BaseCompleteData complete, bool isDraw3, LevelSummaryBaseData result)
    {
        result.timeStamp = World.Current.Clock.Local.Ticks;
        complete.curLevelSummary = result;
        complete.bestLevelSummary = PlayerInfoCtrl.GetBestSummary(isDraw3, today: false).Clone();
        complete.bestLevelSummaryToday = PlayerInfoCtrl.GetBestSummary(isDraw3, today: true).Clone();
        PlayerInfoCtrl.UpdateBestLevelSummary(isDraw3, result);
        PlayerInfoCtrl.OnLevelPass(complete.playMode, isDraw3);
        complete.winStreakTimes = PlayerInfoCtrl.GetCurWinStreak();
    }

    /// <summary>Any deal is won and its result is known, but nothing is paid yet.</summary>
    void PassLevel(BaseCompleteData complete, BaseGameUIData uiData)
    {
        TryStart("collect mission", root => root.PassCollectMission(complete, uiData));
        TryStart("multiplied rewards", static root => root.PassMultipliedRewards());
        PassScores();
        PlayerPropertyCtrl.UseWinAniIdForGame();
        TryStart("video after the deal", root => root.OfferVideo(complete));
    }

    /// <summary>After the first won deal a player can always buy a first fish.</summary>
    void TopUpCoins()
    {
        var missing = GetValueByKey<int>(CommonConst_InitCoin) - PlayerPropertyCtrl.GetItemCount(ItemConst.GoldID, isAddTemp: true);
        if (missing > 0) PlayerPropertyCtrl.AddItem(ItemConst.GoldID, missing, ItemGotSourceType.init, isAddTemp: false);
    }

    void Pay(BaseCompleteData complete, BaseGameUIData uiData, ItemGotSourceType source)
    {
        complete.addStarCount = GetValueByKey<int>(CommonLevel_RewardStar);
        complete.addGoldCount = GetValueByKey<int>(CommonLevel_RewardGold);
        complete.addExpCount = GetValueByKey<int>(CommonLevel_RewardExp);
        if (uiData.withDiamondReward)
        {
            complete.diamondRewardTimesByRv = 1;
            complete.addDiamondCount = GetValueByKey<int>(CommonLevel_RewardDiamond);
            MultiplyDiamonds(complete);
        }
        TryStart(
        [
            ("puzzle pieces", root => root.AddPuzzleFragments(complete)),
            ("scissors", root => root.AddScissors(complete)),
            ("bingo balls", root => root.AddBingoBalls(complete)),
        ]);
        complete.rewardTimesByRv = GetLevelEndRewardTimesByRvAds();
        PlayerPropertyCtrl.AddItem(ItemConst.Star, complete.addStarCount, source, isAddTemp: true);
        PlayerPropertyCtrl.AddItem(ItemConst.GoldID, complete.addGoldCount, source, isAddTemp: true);
        PlayerPropertyCtrl.AddItem(ItemConst.Diamond, complete.addDiamondCount, source, isAddTemp: false);
        PlayerInfoCtrl.AddExpOnLevelPass(complete.addExpCount);
        TryStart("star chest", root => root.CountStarsForChest(complete.addStarCount));
        TryStart("tournament", root => root.CountStarsForTournament(complete.addStarCount));
        TryStart(fedByWins);
    }

    partial void RenewDailyReward();
    partial void RenewPuzzle();
    partial void RenewVideoRevenue();
    partial void RenewSaveFish();
    partial void BeginMergeGame();
    partial void BeginCollectMission();
    partial void BeginStarRank();
    partial void BeginMultipliedRewards(BaseGameUIData uiData);
    partial void BeginPuzzle();
    partial void BeginSaveFish();
    partial void BeginPig();
    partial void BeginStarChest();
    partial void PassCollectMission(BaseCompleteData complete, BaseGameUIData uiData);
    partial void PassMultipliedRewards();
    partial void PassScores();
    partial void OfferVideo(BaseCompleteData complete);
    partial void MultiplyDiamonds(BaseCompleteData complete);
    partial void AddPuzzleFragments(BaseCompleteData complete);
    partial void AddScissors(BaseCompleteData complete);
    partial void AddBingoBalls(BaseCompleteData complete);
    partial void CountStarsForChest(int stars);
    partial void CountStarsForTournament(int stars);
    partial void FeedMergeGame();
    partial void FeedPuzzle();
    partial void FeedOceanPass();
    partial void FeedSaveFish();
    partial void FeedDice();
    partial void FeedBingo();
    partial void FeedPig();
    partial void FeedEndlessTreasure();
    partial void CountForDailyMissions(BaseCompleteData complete);
}
