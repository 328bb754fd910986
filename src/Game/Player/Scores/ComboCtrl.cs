using Coralby.Game.Framework;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Player;

public enum AnswerResult { None, Correct }

/// <summary>A streak: the first good answer begins it, each further one counts.</summary>
public sealed class ComboInLevelData
{
    public bool isTriggered;
    public int comboCount;

    public void Clear() => (isTriggered, comboCount) = (false, 0);
}

/// <summary>The streaks of the newest main level and of a challenge.</summary>
public sealed class ComboSaveData
{
    public ComboInLevelData comboInTopLevel = new(), comboInDP = new();

    public void Clear()
    {
        comboInTopLevel.Clear();
        comboInDP.Clear();
    }
}

/// <summary>Counts good answers in a row. A streak ends with its deal, and with the run of the program.</summary>
public sealed partial class ComboCtrl : BaseSaveCtrl
{
    /// <summary>What a file holds in place of a streak.</summary>
    const string Nothing = "\"\"";

    readonly ComboSaveData saveData = new();

    /// <summary>Of a challenge, or of a deal that is played once more.</summary>
    readonly ComboInLevelData comboDataInTempLeve = new();

    public override string SaveContentKey => SaveModleName.COMBO;

    /// <summary>A deal begins, or the player has broken their streak.</summary>
    public void InterruptCombo(SolitaireMode curPlayMode, bool isReplay)
    {
        if (EntryOf(curPlayMode, isReplay) == comboDataInTempLeve) comboDataInTempLeve.Clear();
        else saveData.Clear();
    }

    protected override string SaveProfile() => Nothing;

    protected override bool LoadProfile(string recordContent) => true;

    ComboInLevelData EntryOf(SolitaireMode playMode, bool isReplay) =>
        playMode == SolitaireMode.Main && !isReplay ? saveData.comboInTopLevel : comboDataInTempLeve;
}
