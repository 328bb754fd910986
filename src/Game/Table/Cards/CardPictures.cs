using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Config;
using Coralby.Game.Player;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Table;

/// <summary>Helpers for all views of a card.</summary>
static class CardPictures
{
    /// <summary>Returns the name of the picture of a card's face. The last two digits of a deck's id are its number.</summary>
    public static string GetFacePictureName(PokerCardId card, CardDeckConfig? deck, bool hasBoldFont) =>
        CardArt.GetFacePictureName(card, (deck?.Id ?? 1) % 100, hasBoldFont);

    /// <summary>Adds a hidden icon for an item on the card.</summary>
    public static Image AddBonusIcon(this Node face)
    {
        var area = Art.CardPaintings.BonusArea;
        var icon = face.Add("Bonus").Place((0, 1), (area.MidX, -area.MidY), (area.Width, area.Height)).Attach<Image>();
        icon.TakesTouch = icon.Node.Active = false;
        return icon;
    }

    public static void ShowBonus(this Image icon, CardBonusData? bonus, CardDeckConfig? deck)
    {
        icon.Node.Active = bonus is { isCollected: false };
        if (icon.Node.Active)
            icon.PictureName = CardDeckConfigMgr.Instance.GetBonusIcon(deck?.Id ?? ConfigManager.GetCardDeckConfigData()[0].Id, bonus!.bonusItemId);
    }
}
