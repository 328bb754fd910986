using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Services;
using Coralby.Game.Solitaire;
using Coralby.Game.Table;

namespace Coralby.Game.Player;

/// <summary>
/// Runs the current deal, and connects the rules with the card table's window. Subclasses choose the deal and its rewards.
/// </summary>
public abstract partial class BasePlayCtrl : BaseSaveCtrl, IPlayableLevel
{
    /// <summary>The bonus for a win is TimeBonusFactor divided by the seconds played, or by MinTimeBonusDivisor if that is larger.</summary>
    const int TimeBonusFactor = 700_000, MinTimeBonusDivisor = 30;

    const int SecondsPerScoreLoss = 10;

    readonly GameStuckDeskData stuckDeskData = new();
    SolitaireController? sdkPlayCtrl;
    BaseCompleteData? completeData;

    public int currentLevelID { get; private set; }

    public SolitaireParam solitaireParam { get; protected set; } = new();

    public LevelDealGameLogData levelDealLogDataInBase { get; } = new();

    /// <summary>The rules of the deal. Throws if no deal has been started.</summary>
    public IKlondikeSolitaire Rules => sdkPlayCtrl ?? throw new InvalidOperationException("No deal has been started yet.");

    public abstract SolitaireMode GameMode { get; }

    /// <summary>The live score, moves and card table.</summary>
    public SolitaireGameData gameDataSnapshot => Rules.GetGameData();

    public LoadLevelResult StartLevel(int levelID, BaseGameUIData uiData)
    {
        currentLevelID = levelID;
        completeData = null;
        gameCtrl.ComboCtrl.InterruptCombo(GameMode, isReplay: false);
        CreateSDKPlayController(uiData);
        var result = LoadLevelData(levelID);
        OnLoadLevelData(result);
        levelDealLogDataInBase.Clean();
        stuckDeskData.Clean();
        var isNew = GameMode != SolitaireMode.Main || gameCtrl.MaxEnteredLevelId < levelID;
        gameCtrl.BeginLevel(uiData);
        StartLevelProgress(uiData);
        gameCtrl.MainProgressCtrl.SetLastPlayMaxLevelId();
        GameLogController.LevelStartForLog(GameMode, isNew ? LevelBeginType.first_start : LevelBeginType.common_start);
        return result;
    }

    /// <summary>Counts the won deal and pays the reward for it, once. Further calls return the same result.</summary>
    public BaseCompleteData PassLevel(BaseGameUIData uiData)
    {
        if (completeData != null) return completeData;
        if (!IsLevelFinished()) throw new InvalidOperationException("The deal is not won.");
        var seconds = (int)levelDealLogDataInBase.levelDuration;
        completeData = PayWinRewards(uiData, new()
        {
            moves = GetMoveStepCount(),
            score = gameDataSnapshot.score + GetLevelExtraScoreByDuration(seconds),
            timeInSecond = seconds,
        });
        GameLogController.LevelEndForLog(GameMode, LevelEndType.success);
        return completeData;
    }

    public virtual void ExitFromLevel() { }

    /// <summary>Adds playing time, and deducts points for every 10 seconds at the card table.</summary>
    public void AddLevelDuration(float deltaTime, GameLevelLifeState state)
    {
        var log = levelDealLogDataInBase;
        log.levelDuration += deltaTime;
        if (state != GameLevelLifeState.InGame) return;
        var seconds = (int)log.levelDuration;
        if (seconds < 1 || seconds % SecondsPerScoreLoss != 0 || log.levelDurationForScoreLossTime >= seconds) return;
        log.levelDurationForScoreLossTime = seconds + 1;
        Rules.ReduceScoreByLossTime();
    }

    /// <summary>Returns the bonus for a won deal that took this many seconds.</summary>
    public static int GetLevelExtraScoreByDuration(int levelDuration) => TimeBonusFactor / Math.Max(MinTimeBonusDivisor, levelDuration);

    public int GetMoveStepCount() => gameDataSnapshot.move;

    /// <summary>Returns the score needed for 1, 2 or 3 stars.</summary>
    public int GetStarScoreCost(int starCount) =>
        gameCtrl.GetValueByKey<int>(FeatureConfigEnum.GamePlay_ScoreBarValue1 + Math.Clamp(starCount, 1, GamePlayConst.MAX_STAR_IN_LEVEL) - 1);

    /// <summary>Counts boosters, undos and stuck deals.</summary>
    public virtual void AddUpItemForGameLog(GameLogPropDataEnum itemType, int count)
    {
        var log = levelDealLogDataInBase;
        switch (itemType)
        {
            case GameLogPropDataEnum.Hint: log.hintCount += count; break;
            case GameLogPropDataEnum.Shuffle: log.shuffleCount += count; break;
            case GameLogPropDataEnum.GameStuck: log.stuckCount += count; break;
            case GameLogPropDataEnum.MagicStick: log.magicStickCount += count; break;
            case GameLogPropDataEnum.Undo: log.undoCount += count; break;
        }
    }

    /// <summary>
    /// Stores the stuck card table. Returns false if all foundations and columns have as many face-up cards as when the deal last got stuck.
    /// </summary>
    public bool OnLevelStuck()
    {
        var desk = GetDeskData();
        var last = stuckDeskData.stuckDeskData;
        stuckDeskData.stuckDeskData = desk.DeepClone();
        stuckDeskData.stuckTime = World.Current.Clock.Utc;
        if (last == null) return true;
        for (var pos = SolitairePos.Final0; pos <= SolitairePos.Desk6; pos++)
            if (desk.GetCardList(pos, SolitaireVisible.Visible).Count != last.GetCardList(pos, SolitaireVisible.Visible).Count) return true;
        return false;
    }

    /// <summary>Deals the cards and puts the items on them.</summary>
    void CreateSDKPlayController(BaseGameUIData uiData)
    {
        solitaireParam = ChooseDeal(uiData);
        sdkPlayCtrl ??= new SolitaireController { TracksUselessRecycles = false };
        sdkPlayCtrl.Init(solitaireParam);
        sdkPlayCtrl.GenerateSolitaire();
        CreateBonusByMode(uiData);
        UseSeed(solitaireParam.curSeed, solitaireParam.hareLevel, solitaireParam.isDraw3);
    }

    /// <summary>Returns the deal to play next.</summary>
    protected abstract SolitaireParam ChooseDeal(BaseGameUIData uiData);

    /// <summary>Returns where the cards of the level come from.</summary>
    protected abstract LoadLevelResult LoadLevelData(int levelID);

    /// <summary>Called when the cards are dealt, before the rest of the game is notified of the deal.</summary>
    protected virtual void OnLoadLevelData(LoadLevelResult result) { }

    protected abstract BaseCompleteData PayWinRewards(BaseGameUIData uiData, LevelSummaryBaseData summaryData);

    /// <summary>Counts the start of the deal in the statistics of its mode.</summary>
    protected abstract void StartLevelProgress(BaseGameUIData uiData);

    protected virtual void UseSeed(int seed, SolitaireHardLevel hardLevel, bool isDraw3) => gameCtrl.PlayerInfoCtrl.OnNewDealWithSeed();
}
