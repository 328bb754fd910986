using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.Player;
using static Coralby.Game.Config.FeatureConfigEnum;

namespace Coralby.Game.MiniGames;

/// <summary>Four bingo cards, one by one. Won deals bring balls. A full line pays a reward and brings the next card; the last pays a fish.</summary>
public sealed partial class MiniGameBingoCtrl() : RecurringMiniGameCtrl<MiniGameBingoSaveData>(
    MiniGameBingo_EnableLevel, MiniGameBingo_DisableTemporary, MiniGameBingo_DurationTime, MiniGamePuzzle_CDTime),
    IMiniGameImplement, IMiniGameOneByOneImplement
{
    public const int BingoCardNum = 4, MapSize = 5, MaxBoxCount = 3;

    const int NumbersPerColumn = 15, ManyBallsThreshold = 10;

    List<MiniGameBingoConfig> _allBingoConfigs = [];
    MiniGameBingoConfig? _curBingoConfig;

    /// <summary>Numbers that aren't on the card, for balls that miss it.</summary>
    List<int> EmptyBallNums = [];

    public override string SaveContentKey => SaveModleName.MINI_GAME_BINGO;

    public MiniGameBingoSaveData SaveData => saveData;

    public override void Init(GameCtrl gameController)
    {
        base.Init(gameController);
        _allBingoConfigs = ConfigManager.GetMiniGameBingoConfigs();
        _curBingoConfig = _allBingoConfigs.ElementAtOrDefault(saveData.currentIndex);
        GenEmptyBallList();
        CleanTemp();
    }

    protected override MiniGameBingoSaveData InitRecord()
    {
        var record = base.InitRecord();
        record.bingoBallCount = InitialBallCount;
        return record;
    }

    public bool HasManyBalls => saveData.bingoBallCount + saveData.tempBallCount > ManyBallsThreshold;

    int InitialBallCount => gameCtrl.GetValueByKey<int>(MiniGameBingo_InitBallCount);

    public bool CheckInActivity() => IsRunning;

    public bool ShowBingoBtn() => CheckInActivity();

    public string GetRedPointNum() =>
        saveData.bingoBallCount < 100 ? saveData.bingoBallCount.ToString(System.Globalization.CultureInfo.InvariantCulture) : "99+";

    public bool CheckFinishedForOneByOne() => saveData.miniGameState is MiniGameState.NotStart or MiniGameState.HasFinished;

    public bool CheckWillEnterNewCycle() => gameCtrl.MiniGameOneByOneCtrl.CheckNewMiniGameCycleAvailable(MiniGameOneByOneType.Bingo)
        && IsCooldownOver;

    public bool StartNewMiniGameCycle()
    {
        saveData.ClearEvent(InitialBallCount);
        saveData.currentRoundIndex = saveData.startCount++ % (_allBingoConfigs.Count / BingoCardNum);
        saveData.currentIndex = GetStartIndex();
        saveData.miniGameState = MiniGameState.InProgress;
        StartEventPeriod();
        GenBingoMap(saveData.currentIndex);
        gameCtrl.MiniGameOneByOneCtrl.SetCurMiniGameType(MiniGameOneByOneType.Bingo);
        return true;
    }

    public bool FinishCurMiniGameCycle() => saveData.bingoEnded = true;

    public void TryFinishedCurBingo()
    {
        if (!HasEnded) return;
        FinishCurMiniGameCycle();
        if (IsClaimTimeOver) saveData.miniGameState = MiniGameState.HasFinished;
    }

    /// <summary>Whether the player hasn't been told yet that the round is over.</summary>
    public bool NeedShowEndUI() => !saveData.hasShowEndUI && saveData.startCount > 0 && saveData.bingoEnded;

    public void AfterShowEndUI() => saveData.hasShowEndUI = true;

    /// <summary>Does nothing: newly won balls wait until the home screen has shown how they arrive.</summary>
    void IGameEvent.OnLevelStart() { }

    public void CorrectFutureTimes() => CorrectFutureTimes(saveData.bingoEnded);

    public void OnLevelPass()
    {
        if (!CheckInActivity()) return;
        saveData.tempBallCount += GetLevelBonusNum();
        saveData.levelIndex++;
    }

    /// <summary>Returns the number of balls for the next won deal.</summary>
    public int GetLevelBonusNum()
    {
        var ballPerLevel = FeatureConfigMgr.GetValueListByKey<int>(MiniGameBingo_BallPerLevel);
        return ballPerLevel.Count == 0 ? 0 : ballPerLevel[saveData.levelIndex % ballPerLevel.Count];
    }

    /// <summary>Adds the newly won balls to those that can be drawn.</summary>
    public void CleanTemp()
    {
        if (saveData.tempBallCount <= 0) return;
        saveData.bingoBallCount += saveData.tempBallCount;
        saveData.tempBallCount = 0;
    }

    /// <summary>Returns the 0-based index of the current card within the round.</summary>
    public int GetCurMapIndex() => saveData.currentIndex % BingoCardNum;

    public float GetProgress() => GetCurMapIndex() / (float)BingoCardNum;

    /// <param name="card">1-based number.</param>
    public bool HasGotReward(int card) => GetCurMapIndex() >= card;

    public int GetStartIndex() => saveData.currentRoundIndex * BingoCardNum;

    /// <param name="card">1-based number.</param>
    public List<CommonRewardItemData> GetReward(int card)
    {
        var row = _allBingoConfigs[GetStartIndex() + card - 1];
        return [.. new[] { (row.RewardId1, row.RewardNum1), (row.RewardId2, row.RewardNum2) }.Where(static reward => reward.Item1 > 0)
            .Select(static reward => new CommonRewardItemData(reward.Item1, reward.Item2))];
    }

    public int GetFishID() => _allBingoConfigs[GetStartIndex() + BingoCardNum - 1].RewardId1;

    /// <summary>For debugging and tests only.</summary>
    public void BD_AddBall(int count)
    {
        saveData.bingoBallCount += count;
    }
}
