using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Config;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Table;

/// <summary>A card of a set that the player collects. It is darkened while it is missing.</summary>
public sealed partial class CommonPokerCardItemWithMask : Component
{
    CommonPokerCardItem cardItem = null!;
    Visual mask = null!;

    /// <summary>Builds a card of the given width. Its node is as large as the card.</summary>
    public static CommonPokerCardItemWithMask Build(Node parent, float width)
    {
        var scale = width / CardPaintings.Width;
        var node = parent.Add("Card").Place(0, 0, width, CardPaintings.Height * scale);
        var card = CommonPokerCardItem.Build(node);
        card.Node.Scale = new(scale);
        var mask = node.Add("Mask").Fill().Attach<SolidRectangle>();
        mask.Tint = Palette.DeepBlue.WithAlpha(165);
        mask.Radius = CardPaintings.CornerRadius * scale;
        mask.TakesTouch = false;
        return node.Attach(new CommonPokerCardItemWithMask { cardItem = card, mask = mask });
    }

    public void Init(CardDeckConfigEasy? deck, PokerCardId card, bool isOwn)
    {
        cardItem.Init(deck, card);
        RefreshMaskState(!isOwn);
    }

    public void RefreshMaskState(bool isShown) => mask.Node.Active = isShown;
}
