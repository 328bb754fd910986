using Coralby.Game.Config;
using Coralby.Game.Framework;

namespace Coralby.Game.Player;

// For developers, who want to see things without playing for them.
partial class PlayerPropertyCtrl
{
    public void BD_AddAllBackgrounds()
    {
        foreach (var background in allBackgroundConfigs) AddBackground(background.Id, isAddTemp: false);
    }

    /// <summary>Returns whether the player owned the card back. If it is in use, it stays so until the player chooses another.</summary>
    public bool BD_RemoveCardBack(int cardBackId)
    {
        if (!allCardBackConfigs.Exists(row => row.Id == cardBackId))
        {
            Debugger.LogDError($"There is no card back {cardBackId}.");
            return false;
        }
        return saveData.ownCardBacks.Remove(cardBackId);
    }

    /// <summary>Takes away all decks but those of a new player.</summary>
    public bool BD_ClearAllCardDeck()
    {
        saveData.ownCardDecks = [.. FeatureConfigMgr.GetValueListByKey<int>(FeatureConfigEnum.CommonConst_InitDefaultCardDeck)];
        return true;
    }
}
