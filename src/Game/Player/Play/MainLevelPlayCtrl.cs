using Coralby.Engine;
using Coralby.Game.Framework;
using Coralby.Game.Solitaire;
using Coralby.Game.Table;

namespace Coralby.Game.Player;

/// <summary>Plays the main levels: chooses each deal, remembers the last ones, and reports wins.</summary>
public sealed partial class MainLevelPlayCtrl : BasePlayCtrl
{
    /// <summary>Format version of the saved data.</summary>
    public const int CURRENT_VERSION = 1;

    MainPlaySaveData saveData = new();

    public override SolitaireMode GameMode => SolitaireMode.Main;

    static MainLevelPlayCtrl() => Json.WarmUp<MainPlaySaveData>();

    public override string SaveContentKey => SaveModleName.MAIN_PLAY;

    /// <summary>Whether a deal of the newest level was started and not won yet.</summary>
    public bool HasCurrentSeed => saveData.topLevelData.curSeed > 0;

    public override void AddUpItemForGameLog(GameLogPropDataEnum itemType, int count)
    {
        base.AddUpItemForGameLog(itemType, count);
        if (itemType != GameLogPropDataEnum.GameStuck) return;
        saveData.topLevelData.OnLevelStuck();
    }

    protected override LoadLevelResult LoadLevelData(int levelID) => LoadLevelResult.Design;

    protected override void OnLoadLevelData(LoadLevelResult result) => SyncSaveDataToSaveData();

    protected override void StartLevelProgress(BaseGameUIData uiData) => gameCtrl.MainLevelProgressStart(currentLevelID);

    protected override BaseCompleteData PayWinRewards(BaseGameUIData uiData, LevelSummaryBaseData summaryData)
    {
        var completeData = gameCtrl.MainLevelPassLevel(solitaireParam, uiData, summaryData);
        saveData.topLevelData.CleanOnPassLevel();
        return completeData;
    }

    /// <summary>Saves the statistics of the deal. When a deal begins, these are still the numbers of the previous one.</summary>
    void SyncSaveDataToSaveData()
    {
        saveData.topLevelData.dealGameLogData = levelDealLogDataInBase.Clone();
    }

    protected override string SaveProfile() => Json.Write(saveData);

    protected override bool LoadProfile(string recordContent)
    {
        var record = recordContent == "" ? new() : Json.Read<MainPlaySaveData>(recordContent);
        if (record == null) return false;
        saveData = record;
        // A replay right after startup must deal the same cards.
        if (HasCurrentSeed) solitaireParam.curSeed = record.topLevelData.curSeed;
        return true;
    }
}
