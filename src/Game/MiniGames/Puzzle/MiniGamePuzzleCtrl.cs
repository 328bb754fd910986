using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Debug;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Services;
using static Coralby.Game.Config.FeatureConfigEnum;

namespace Coralby.Game.MiniGames;

/// <summary>Won deals bring the 36 pieces of a picture. Three boxes open on the way; the last one holds the fish of the picture.</summary>
public sealed partial class MiniGamePuzzleCtrl() : RecurringMiniGameCtrl<MiniGamePuzzleSaveData>(
    MiniGamePuzzle_EnableLevel, MiniGamePuzzle_DisableTemporary, MiniGamePuzzle_DurationTime, MiniGamePuzzle_CDTime),
    IMiniGameImplement, IMiniGameOneByOneImplement
{
    public const int TOTAL_FRAGMENT_COUNT = 36, TOTAL_REWARD_COUNT = 3;

    readonly MiniGamePuzzleInLevelData curLevelData = new();
    List<MiniGamePuzzleEasyConfig> easyConfigs = [];
    int nInMValueInConfigN, nInMValueInConfigM;

    public override string SaveContentKey => SaveModleName.MINI_GAME_PUZZLE;

    public MiniGamePuzzleSaveData SaveData => saveData;

    bool HasPuzzle => saveData.currentPuzzleId > MiniGamePuzzleId.None;

    public override void Init(GameCtrl gameController)
    {
        LoadConfigData();
        base.Init(gameController);
        saveData.version = gameCtrl.AppService.Version;
        CleanFragmentCache();
    }

    protected override bool LoadProfile(string recordContent)
    {
        if (!base.LoadProfile(recordContent)) return false;
        if (!HasPuzzle || GetCurEasyConfig() != null) return true;
        // A saved picture that the config table no longer has counts as finished, so that the next one can begin.
        saveData.ClearOnNewPuzzle();
        saveData.miniGameState = MiniGameState.HasFinished;
        return true;
    }

    void LoadConfigData()
    {
        if (FeatureConfigMgr.GetValueListByKey<int>(MiniGamePuzzle_NInMInfoFromLevel) is [var n, var m]) (nInMValueInConfigN, nInMValueInConfigM) = (n, m);
        else Debugger.LogDError("The setting for pieces and deals needs two numbers.");
        easyConfigs = ConfigManager.GetMiniGamePuzzleConfigs().ConvertAll(static row => new MiniGamePuzzleEasyConfig(row));
    }

    public MiniGamePuzzleEasyConfig? GetEasyConfig(int id) =>
        id <= 0 ? null : easyConfigs.Find(row => row.config.Id == id) ?? LogAndReturnNull<MiniGamePuzzleEasyConfig>("GetEasyConfig");

    public MiniGamePuzzleEasyConfig? GetCurEasyConfig() =>
        HasPuzzle ? GetEasyConfig((int)saveData.currentPuzzleId) : LogAndReturnNull<MiniGamePuzzleEasyConfig>("GetCurEasyConfig");

    /// <summary>Whether a puzzle is running.</summary>
    /// <param name="activeRequired">If false, an ended puzzle also counts as running while boxes are left to open.</param>
    public bool CheckInActivity(bool activeRequired) =>
        HasPuzzle && (!saveData.hasActivityEnded || !activeRequired && saveData.claimedRewardCount < GetRewardCountWithCache());

    public bool CheckFinishedForOneByOne() => saveData.miniGameState is MiniGameState.NotStart or MiniGameState.HasFinished;

    public bool CheckWillEnterNewPuzzle() => gameCtrl.MiniGameOneByOneCtrl.CheckNewMiniGameCycleAvailable(MiniGameOneByOneType.Puzzle)
        && IsCooldownOver;

    public bool StartNewMiniGameCycle()
    {
        if (HasPuzzle) saveData.endedPuzzleCount++;
        saveData.ClearOnNewPuzzle();
        saveData.currentPuzzleId = MiniGamePuzzleId.FirstPuzzle;
        saveData.miniGameState = MiniGameState.InProgress;
        StartEventPeriod();
        if (ToolMath.ShuffleArray<int>([.. GetCurEasyConfig()!.keyAreaIds]) is not [var first, var last, ..])
            throw new InvalidOperationException("A picture needs two pieces to begin and end with.");
        var others = ToolMath.ShuffleArray(Enumerable.Range(1, TOTAL_FRAGMENT_COUNT).ToList()).Where(pieceNumber => pieceNumber != first
            && pieceNumber != last);
        saveData.fragmentIdOrderList = [first, .. others, last];
        GameLogController.MiniGamePuzzleStart();
        gameCtrl.MiniGameOneByOneCtrl.SetCurMiniGameType(MiniGameOneByOneType.Puzzle);
        return true;
    }

    /// <summary>Ends the puzzle when its time is over or the picture is complete.</summary>
    public void TryFinishedCurPuzzle()
    {
        if (!HasPuzzle) return;
        if (IsTimeEnd())
        {
            FinishCurMiniGameCycle();
            if (saveData.miniGameState != MiniGameState.HasFinished && IsCooldownOver)
            {
                saveData.gotFragmentCount = saveData.gotFragmentCountCache = saveData.claimedRewardCount = 0;
                saveData.miniGameState = MiniGameState.HasFinished;
            }
        }
        if (saveData.TotalFragmentCount < TOTAL_FRAGMENT_COUNT) return;
        if (saveData.endTime > Now) EndEventPeriod();
        FinishCurMiniGameCycle();
    }

    public bool FinishCurMiniGameCycle()
    {
        if (saveData.hasActivityEnded) return true;
        GameLogController.MiniGamePuzzleEnd();
        saveData.hasActivityEnded = true;
        return true;
    }

    public int GetFragmentCount(bool addCache) => addCache ? saveData.TotalFragmentCount : saveData.gotFragmentCount;

    public int GetFragmentCountOnlyCache() => saveData.gotFragmentCountCache;

    /// <summary>Returns the number, from 1 to 36, of the piece that is won at the given place in the order.</summary>
    public int GetFragmentItemIdByOrderIndex(int orderIndex)
    {
        if (orderIndex >= 0 && orderIndex < saveData.fragmentIdOrderList.Count) return saveData.fragmentIdOrderList[orderIndex];
        Debugger.LogDError($"The puzzle has no piece at index {orderIndex} of its order.");
        return saveData.fragmentIdOrderList.FirstOrDefault(1);
    }

    /// <summary>Adds the newly won pieces to the total. Returns false if there were none.</summary>
    public bool CleanFragmentCache()
    {
        if (saveData.gotFragmentCountCache <= 0) return false;
        saveData.gotFragmentCount += saveData.gotFragmentCountCache;
        saveData.gotFragmentCountCache = 0;
        return true;
    }

    /// <summary>Whether the deal that is starting carries a piece. N of every M won deals do; both numbers come from the config.</summary>
    public bool CheckHasFragmentOnEnterLevel()
    {
        if (BackDoorCtrl.Instance.IsRapidPuzzleInLevel) return true;
        if (saveData.TotalFragmentCount >= TOTAL_FRAGMENT_COUNT) return false;
        if (saveData.passLevelCount <= 1) return true;
        var window = saveData.nInMData;
        if (window.x >= nInMValueInConfigN) return false;
        return window.y - window.x >= nInMValueInConfigM - nInMValueInConfigN || ToolMath.GetRandom(0, 2) > 0;
    }

    /// <summary>Counts a puzzle piece that the player picked up with a card.</summary>
    public void AddFragmentInLevel() => curLevelData.baseCount++;

    public void OnLevelStart()
    {
        CleanFragmentCache();
        curLevelData.baseCount = 0;
    }

    /// <summary>Returns the number of pieces that the current deal brings if it is won.</summary>
    public int GetPieceCountInDeal(int times) =>
        Math.Clamp(curLevelData.baseCount * times, 0, TOTAL_FRAGMENT_COUNT - saveData.TotalFragmentCount);

    public void CorrectFutureTimes() => CorrectFutureTimes(saveData.hasActivityEnded);

    public void OnLevelPass()
    {
        if (CheckInActivity(activeRequired: false)) OnLevelPass(gameCtrl.PuzzlePieceMultiplier);
    }

    /// <param name="times">Factor by which a video multiplies the pieces of this deal.</param>
    public void OnLevelPass(int times)
    {
        CleanFragmentCache();
        var window = saveData.nInMData;
        window.y++;
        if (curLevelData.baseCount > 0)
        {
            saveData.gotFragmentCountCache += GetPieceCountInDeal(times);
            window.x++;
        }
        curLevelData.baseCount = 0;
        if (window.y >= nInMValueInConfigM) saveData.nInMData = new();
        saveData.passLevelCount++;
    }

    public void OnEnterNewLocalDay()
    {
        saveData.hasMultiTimesToday = false;
    }

    void IGameEvent.OnNewDay() => OnEnterNewLocalDay();

    static T? LogAndReturnNull<T>(string callerName) where T : class
    {
        Debugger.LogDError($"{callerName}: there is no puzzle now.");
        return null;
    }
}
