using Coralby.Game.Framework;
using Coralby.Game.Player;

namespace Coralby.Game.Config;

/// <summary>A set of card faces with the names of its 52 centre pictures, in the order of the card ids.</summary>
public sealed record CardDeckConfigEasy(CardDeckConfig config, IReadOnlyList<string> centerSuits);

/// <summary>Looks up sets of card faces and the names of their pictures.</summary>
public sealed partial class CardDeckConfigMgr : Singleton<CardDeckConfigMgr>
{
    readonly Dictionary<int, CardDeckConfigEasy> cardDeckConfigDict = [];

    public CardDeckConfigEasy? GetCardDeckConfigData(int cardDeckId)
    {
        var deck = GetAllCardDecks().GetValueOrDefault(cardDeckId);
        if (deck == null) Debugger.LogDError($"There are no card faces {cardDeckId}.");
        return deck;
    }

    public Dictionary<int, CardDeckConfigEasy> GetAllCardDecks()
    {
        if (cardDeckConfigDict.Count == 0) LoadDictConfig();
        return cardDeckConfigDict;
    }

    /// <summary>Returns the name of the icon for an item on a card, such as a puzzle piece. Empty for an unknown item.</summary>
    public string GetBonusIcon(int cardDeckId, int bonusItemId)
    {
        var mark = bonusItemId switch
        {
            ItemConst.MiniGameMergeNormalJarPoint => "candy",
            ItemConst.MiniGamePuzzleFragment => "puzzle",
            ItemConst.MiniGameBingoBall => "bingo",
            >= ItemConst.CollectMissionId_Default and <= ItemConst.CollectMissionId_Max => bonusItemId.ToString(),
            _ => "",
        };
        if (mark == "")
        {
            Debugger.LogDError($"Card faces have no mark for a bonus of this kind; none is shown.");
            return "";
        }
        if (mark == "bingo") return "ui_card_deck1_bonus_bingo";
        return GetCardDeckConfigData(cardDeckId)?.config.ResBg.Replace("_bg", "_bonus_" + mark) ?? "";
    }

    void LoadDictConfig()
    {
        var rows = ConfigManager.GetCardDeckConfigData();
        if (rows.Count == 0) Debugger.LogDError("The table of card faces has no rows.");
        foreach (var row in rows) cardDeckConfigDict.Add(row.Id, new(row, row.ResSuits));
        Debugger.LogD($"CardDeckConfigMgr LoadDictConfig success, count: {rows.Count}");
    }
}
