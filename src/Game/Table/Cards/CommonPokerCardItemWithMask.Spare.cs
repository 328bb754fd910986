using Coralby.Game.Solitaire;

namespace Coralby.Game.Table;

// What the game itself doesn't call.
partial class CommonPokerCardItemWithMask
{
    public PokerCardId GetPokerCardId() => cardItem.GetPokerCardId();
}
