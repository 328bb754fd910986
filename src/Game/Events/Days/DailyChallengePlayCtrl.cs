/*
 * Runs one deal of the daily or weekly challenge, from choosing its cards to paying for the win.
 * ChooseDeal must come first: it stores the day from the UI data, and the start and win steps read
 * it back through Day. The profile saved here holds the deal log data and a version number, not
 * the day or its solved deals.
 */
using Coralby.Engine;
using Coralby.Game.Debug;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Solitaire;
using Coralby.Game.Table;

namespace Coralby.Game.Events;

/// <summary>Runs the deals of the daily and the weekly challenge. The date determines the cards; the third deal of each day is draw three.</summary>
public sealed class DailyChallengePlayCtrl : BasePlayCtrl
{
    DailyChallengePlaySaveData saveData = new();

    static DailyChallengePlayCtrl() => Json.WarmUp<DailyChallengePlaySaveData>();

    public override string SaveContentKey => SaveModleName.DAILY_CHALLENGE_PLAY;

    public override SolitaireMode GameMode => SolitaireMode.DailyChallenge;

    /// <summary>The day whose deal is on the table.</summary>
    public DailyChallengeDayData? dailyLevelData { get; private set; }

    /// <summary>
    /// Throws until ChooseDeal has stored a day, so a step run too early fails here instead of
    /// working with a null day.
    /// </summary>
    DailyChallengeDayData Day => dailyLevelData ?? throw new InvalidOperationException("No day was chosen for the deal.");

    protected override SolitaireParam ChooseDeal(BaseGameUIData uiData)
    {
        // The cast requires the table to be opened with DailyChallengeGameUIData. This must
        // precede the initializer below, which reads Day for both draw mode and seed.
        dailyLevelData = ((DailyChallengeGameUIData)uiData).dailyLevelData;
        return new()
        {
            hareLevel = SolitaireHardLevel.Medium,
            isLevelConfigSeed = true,
            isDraw3 = Day.enterLevel == DailyChallengeEnterLevel.LevelThree,
            curSeed = gameCtrl.DailyChallengeCtrl.GetLevelSeed(Day),
            debugRapidPass = BackDoorCtrl.Instance.GetIsRapidPass(),
            debugRapidStuck = BackDoorCtrl.Instance.GetIsRapidStuck(),
        };
    }

    /// <summary>
    /// Ignores levelID, as the cards follow from the seed set in ChooseDeal.
    /// </summary>
    protected override LoadLevelResult LoadLevelData(int levelID) => LoadLevelResult.Design;

    protected override void OnLoadLevelData(LoadLevelResult result) => saveData.curDayLevelData.dealGameLogData = levelDealLogDataInBase.Clone();

    protected override void StartLevelProgress(BaseGameUIData uiData) => gameCtrl.DailyChallengeProgressStart(Day);

    protected override BaseCompleteData PayWinRewards(BaseGameUIData uiData, LevelSummaryBaseData summaryData) =>
        gameCtrl.DailyChallengePassLevel(solitaireParam, uiData, summaryData, Day);

    protected override string SaveProfile() => Json.Write(saveData);

    protected override bool LoadProfile(string recordContent)
    {
        var record = recordContent == "" ? new() : Json.Read<DailyChallengePlaySaveData>(recordContent);
        // If the text yields no record, the current data stays and false is returned. Empty text
        // counts as success and gives fresh data.
        saveData = record ?? saveData;
        return record != null;
    }
}

public sealed class DailyChallengePlaySaveData
{
    public DailyChallengeLevelSaveData curDayLevelData = new();
    public int Version = 1;
}

public sealed class DailyChallengeLevelSaveData
{
    /// <summary>Statistics of the previous deal.</summary>
    public LevelDealGameLogData dealGameLogData = new();
}

/// <summary>Data for opening the card table with a deal of the daily or weekly challenge.</summary>
public sealed class DailyChallengeGameUIData : BaseGameUIData
{
    public required DailyChallengePlayCtrl DailyChallengeCtrl { get; init; }
    public required DailyChallengeDayData dailyLevelData { get; init; }

    /// <summary>Called after the deal is won, to show its results.</summary>
    public Action<DailyChallengeCompleteUIData>? ShowDailyCompleteUI { get; init; }

    /// <summary>
    /// Depends on the selected deal, 1 to 3. FinishEnteredLevel resets enterLevel to NotEnter,
    /// after which the last argument is 0.
    /// </summary>
    public int levelID => ToolDateTime.GetDailyChallengeLevelId(dailyLevelData.Year, dailyLevelData.Month, dailyLevelData.Day, (int)dailyLevelData.enterLevel);
}

public sealed class DailyChallengeCompleteUIData : BaseCompleteData
{
    public required DailyChallengeDayData DailyLevelData { get; init; }
}
