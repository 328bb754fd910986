using Coralby.Engine;
using Coralby.Game.Screens;
using Coralby.Game.Solitaire;
using Coralby.Game.Table;

namespace Coralby.Game.Player;

// What the start and the end of a deal mean to the rest of the game. The order stands here;
// a feature hears of a deal through the hook that it fills in its own file.
partial class GameCtrl
{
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
    partial void CountForDailyMissions(BaseCompleteData complete);
}
