using Coralby.Game.Config;
using Coralby.Game.Framework;

namespace Coralby.Game.Player;

// For developers, to change what they own without playing.
partial class PlayerPropertyCtrl
{
    public void BD_AddAllBackgrounds()
    {
        foreach (var background in allBackgroundConfigs) AddBackground(background.Id, isAddTemp: false);
    }

    /// <summary>
    /// Removes a card back. Returns false if the player didn't own it. If it is in use, it stays in use until the player selects another.
    /// </summary>
    public bool BD_RemoveCardBack(int cardBackId)
    {
        if (!allCardBackConfigs.Exists(row => row.Id == cardBackId))
        {
            Debugger.LogDError($"There is no card back {cardBackId}.");
            return false;
        }
        return saveData.ownCardBacks.Remove(cardBackId);
    }

    /// <summary>Removes all decks except those of a new player.</summary>
    public bool BD_ClearAllCardDeck()
    {
        saveData.ownCardDecks = [.. FeatureConfigMgr.GetValueListByKey<int>(FeatureConfigEnum.CommonConst_InitDefaultCardDeck)];
        return true;
    }
}
