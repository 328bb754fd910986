/*
 * Owns the star chest's controller and hands it newly won stars as not yet shown.
 */
using Coralby.Game.Events;

namespace Coralby.Game.Player;

partial class GameCtrl
{
    public StarChestCtrl StarChestCtrl { get; } = new();

    void AddStarsToChest(int stars) => StarChestCtrl.AddStarChestSelfStarNum(stars, addTmp: true);
}
