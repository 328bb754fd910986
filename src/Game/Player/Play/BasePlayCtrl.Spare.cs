using Coralby.Game.Solitaire;
using Coralby.Game.Table;

namespace Coralby.Game.Player;

partial class BasePlayCtrl
{
    /// <summary>Returns the score before the deduction of points for playing time.</summary>
    public int GetLevelScoreWithoutTimeLoss() => gameDataSnapshot.scoreWithoutTimeLoss;

    public int GetStarCount(int score) => Enumerable.Range(1, GamePlayConst.MAX_STAR_IN_LEVEL).LastOrDefault(stars => score >= GetStarScoreCost(stars));

    public bool IsMaxLevel() => gameCtrl.IsMaxLevel && !gameCtrl.IsPassAllLevels;

    /// <summary>Whether the deal has a score. Of the main levels, only the newest one does.</summary>
    public bool IsScoreEnable() => GameMode != SolitaireMode.Main || IsMaxLevel();

    public bool IsInReplayLevel() => !IsMaxLevel() || currentLevelID < gameCtrl.MainMaxLevel;

    /// <summary>Marks an event as happened. Returns true only the first time.</summary>
    public bool CanShowEvent(OneOffEventType eventType) => gameCtrl.OneOffEventCtrl.TriggerOnce(eventType);

    /// <summary>Marks an event as happened if <paramref name="precondition"/> has happened before. Returns true only the first time.</summary>
    public bool CanShowEvent(OneOffEventType precondition, OneOffEventType eventType) =>
        gameCtrl.OneOffEventCtrl.CheckEventTriggered(precondition) && CanShowEvent(eventType);

    /// <summary>Returns how often a booster or undo was used in this deal.</summary>
    public int GetItemCountForGTA(GameLogPropDataEnum itemType) => itemType switch
    {
        GameLogPropDataEnum.Hint => levelDealLogDataInBase.hintCount,
        GameLogPropDataEnum.Shuffle => levelDealLogDataInBase.shuffleCount,
        GameLogPropDataEnum.MagicStick => levelDealLogDataInBase.magicStickCount,
        GameLogPropDataEnum.Undo => levelDealLogDataInBase.undoCount,
        _ => 0,
    };

    public int GetCollectCardCount() => GetDeskData().GetCollectCount();

    /// <summary>Shuffles the hidden cards and counts the use of the booster. The caller takes the payment.</summary>
    public virtual bool UseShuffle()
    {
        if (!Rules.ReShuffleLogic()) return false;
        AddUpItemForGameLog(GameLogPropDataEnum.Shuffle, 1);
        return true;
    }

    /// <summary>
    /// Whether the player has a shuffle or can pay for one; always true in a lesson. If not, <paramref name="showShop"/> is true. Once the deal is won,
    /// both are false.
    /// </summary>
    public bool CheckUseShuffle(bool withGuide, out bool showShop)
    {
        showShop = false;
        if (IsLevelFinished()) return false;
        if (withGuide || GetItemCount(ItemConst.Shuffle) > 0 || GetItemCount(ItemConst.GoldID) >= GetItemCost(ItemConst.Shuffle)) return true;
        showShop = true;
        return false;
    }
}
