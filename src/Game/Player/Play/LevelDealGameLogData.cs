using Coralby.Game.Solitaire;

namespace Coralby.Game.Player;

/// <summary>Events that are counted during a deal.</summary>
public enum GameLogPropDataEnum { None = 0, Hint = 22, Shuffle = 27, GameStuck = 28, MagicStick = 29, Undo = 30 }

/// <summary>Where the cards of a level come from: dealt anew, or as the player left them.</summary>
public enum LoadLevelResult { None, Design, Record }

/// <summary>Boosters and undos used in a deal, and its duration.</summary>
public sealed class LevelDealGameLogData
{
    public int shuffleCount, hintCount, undoCount, magicStickCount, stuckCount;

    /// <summary>Seconds.</summary>
    public float levelDuration;

    /// <summary>Playing time, in seconds, for which points were already deducted.</summary>
    public float levelDurationForScoreLossTime;

    public void Clean()
    {
        shuffleCount = hintCount = undoCount = magicStickCount = stuckCount = 0;
        levelDuration = levelDurationForScoreLossTime = 0;
    }

    public LevelDealGameLogData Clone()
    {
        var copy = (LevelDealGameLogData)MemberwiseClone();
        copy.levelDurationForScoreLossTime = 0;
        return copy;
    }
}

/// <summary>The card table as it was when no move was left.</summary>
public sealed class GameStuckDeskData
{
    public DateTime stuckTime;
    public SolitaireDeskData? stuckDeskData;

    public void Clean() => (stuckTime, stuckDeskData) = (default, null);
}

/// <summary>An item that lies on a card and can be picked up.</summary>
public sealed class CardBonusData(int bonusItemId, int count = 1)
{
    public readonly int bonusItemId = bonusItemId;
    public readonly int count = count;
    public bool isCollected;
}
