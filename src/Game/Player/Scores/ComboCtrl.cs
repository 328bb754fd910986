using Coralby.Game.Framework;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Player;

public enum AnswerResult { None, Correct }

/// <summary>A streak: the first correct answer starts it, each further one is counted.</summary>
public sealed class ComboInLevelData
{
    public bool isTriggered;
    public int comboCount;

    public void Clear() => (isTriggered, comboCount) = (false, 0);
}

/// <summary>The streak of the newest main level. The other streak, comboInDP, is never counted.</summary>
public sealed class ComboSaveData
{
    public ComboInLevelData comboInTopLevel = new(), comboInDP = new();

    public void Clear()
    {
        comboInTopLevel.Clear();
        comboInDP.Clear();
    }
}

/// <summary>Counts correct answers in a row. A streak ends with its deal and is never saved.</summary>
public sealed partial class ComboCtrl : BaseSaveCtrl
{
    /// <summary>The saved data, which is always empty because streaks aren't saved.</summary>
    const string EmptyJsonString = "\"\"";

    readonly ComboSaveData saveData = new();

    /// <summary>The streak of a challenge or of a replayed deal.</summary>
    readonly ComboInLevelData comboDataInTempLeve = new();

    public override string SaveContentKey => SaveModleName.COMBO;

    /// <summary>Ends the streak. Called when a deal begins.</summary>
    public void InterruptCombo(SolitaireMode curPlayMode, bool isReplay)
    {
        if (GetCombo(curPlayMode, isReplay) == comboDataInTempLeve) comboDataInTempLeve.Clear();
        else saveData.Clear();
    }

    protected override string SaveProfile() => EmptyJsonString;

    protected override bool LoadProfile(string recordContent) => true;

    ComboInLevelData GetCombo(SolitaireMode playMode, bool isReplay) =>
        playMode == SolitaireMode.Main && !isReplay ? saveData.comboInTopLevel : comboDataInTempLeve;
}
