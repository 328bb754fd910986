/*
 * Gives each GameCtrl one ShopCtrl, created with it and never replaced.
 */
using Coralby.Game.Home;

namespace Coralby.Game.Player;

partial class GameCtrl
{
    public ShopCtrl ShopCtrl { get; } = new();
}
