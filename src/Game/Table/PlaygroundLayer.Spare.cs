/*
 * Gives read-only access to the live list of card views, and previews a reward at Desk3, which
 * must hold a card.
 */
using Coralby.Game.Player;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Table;

partial class PlaygroundLayer
{
    public IReadOnlyList<GameCardItem> Cards => cards;

    internal void PreviewFloatingReward() => ShowFloatingReward(GetTopCardItem(SolitairePos.Desk3)!, new(ItemConst.MiniGamePuzzleFragment, 1));
}
