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

    /// <summary>Answers whether the player owned it. It stays in use until they choose another.</summary>
    public bool BD_RemoveCardBack(int cardBackId)
    {
        if (!allCardBackConfigs.Exists(row => row.Id == cardBackId))
        {
            Debugger.LogDError($"There is no card back {cardBackId}.");
            return false;
        }
        return saveData.ownCardBacks.Remove(cardBackId);
    }

    /// <summary>Leaves the player the decks of a new one.</summary>
    public bool BD_ClearAllCardDeck()
    {
        saveData.ownCardDecks = [.. FeatureConfigMgr.GetValueListByKey<int>(FeatureConfigEnum.CommonConst_InitDefaultCardDeck)];
        return true;
    }
}
