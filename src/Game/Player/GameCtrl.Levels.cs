using Coralby.Engine;
using Coralby.Game.Framework;
using Coralby.Game.Solitaire;
using Coralby.Game.Table;

namespace Coralby.Game.Player;

// Updates the rest of the game when a deal begins or ends: statistics, rewards, missions. Events that run for some days, such as the
// tournament, are notified through IGameEvent.
partial class GameCtrl
{
    /// <summary>Called when a deal of any mode begins, before it is counted in the statistics of its mode.</summary>
    public void BeginLevel(BaseGameUIData uiData)
    {
        RunForEachGameEvent("start of a deal", static gameEvent => gameEvent.OnLevelStart());
        RunAndLogErrors("multiplied rewards", root => root.MultiTimesRvInLevelController.OnLevelStart(uiData));
    }

    public void MainLevelProgressStart(int levelID)
    {
        MainProgressCtrl.PlayGame(levelID);
        PlayerInfoCtrl.OnLevelStart(SolitaireMode.Main, GetMainLevelPlayCtrl().solitaireParam.isDraw3);
        StarChestCtrl.CleanStarRewardCache();
        PlayerPropertyCtrl.OnLevelStart();
    }

    /// <summary>Counts a won main level and pays the reward for it. The play controller calls this once for each deal.</summary>
    public MainCompleteUIData MainLevelPassLevel(SolitaireParam levelParam, BaseGameUIData uiData, LevelSummaryBaseData summaryData)
    {
        var level = GetMainLevelPlayCtrl().currentLevelID;
        var winData = new MainCompleteUIData { playMode = SolitaireMode.Main, CurLevelId = MainProgressCtrl.CurLevelId };
        winData.NextLevelId = winData.CurLevelId + 1;
        RecordResult(winData, levelParam.isDraw3, summaryData);
        MainProgressCtrl.FinishLevel(winData.CurLevelId);
        HandleWin(winData, uiData);
        if (level == 1) TopUpCoins();
        PayWinRewards(winData, uiData, ItemGotSourceType.main_level_pass_reward);
        RunAndLogErrors("daily missions", root => root.AddDailyMissionProgress(winData));
        return winData;
    }

    /// <summary>Called when the player gives up a deal.</summary>
    public void OnLevelFailed(SolitaireMode playMode, bool isDraw3)
    {
        PlayerInfoCtrl.OnLevelFail(playMode, isDraw3);
    }

    /// <summary>Adds the result to the statistics. The summary gets the best results from before this deal.</summary>
    void RecordResult(BaseCompleteData winData, bool isDraw3, LevelSummaryBaseData result)
    {
        result.timeStamp = World.Current.Clock.Local.Ticks;
        winData.curLevelSummary = result;
        winData.bestLevelSummary = PlayerInfoCtrl.GetBestResults(isDraw3, onlyToday: false).Clone();
        winData.bestLevelSummaryToday = PlayerInfoCtrl.GetBestResults(isDraw3, onlyToday: true).Clone();
        winData.isDraw3 = isDraw3;
        // After this deal, its own draw mode has a record in any case, so only the other mode is checked.
        winData.hasRecordsOfBothDrawModes = PlayerInfoCtrl.GetHighScore(isDraw1: isDraw3) > 0;
        PlayerInfoCtrl.UpdateBestLevelSummary(isDraw3, result);
        PlayerInfoCtrl.OnLevelPass(winData.playMode, isDraw3);
        winData.winStreakTimes = PlayerInfoCtrl.GetCurWinStreak();
    }

    /// <summary>Called when a deal of any mode is won, after its result is recorded and before the deal's own rewards are paid.</summary>
    void HandleWin(BaseCompleteData winData, BaseGameUIData uiData)
    {
        RunAndLogErrors("collect mission", root => root.AddCollectMissionProgress(uiData));
        RunAndLogErrors("multiplied rewards", static root => root.MultiTimesRvInLevelController.OnLevelPass());
        UpdateScoresOnWin();
        PlayerPropertyCtrl.UseWinAniIdForGame();
        RunAndLogErrors("video after the deal", root => root.OfferVideo(winData));
    }
}
