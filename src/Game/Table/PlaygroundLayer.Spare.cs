using Coralby.Game.Player;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Table;

// Members that only previews or planned features need.
partial class PlaygroundLayer
{
    public IReadOnlyList<GameCardItem> Cards => cards;

    internal void PreviewFloatingReward() => ShowFloatingReward(GetTopCardItem(SolitairePos.Desk3)!, new(ItemConst.MiniGamePuzzleFragment, 1));
}
