/*
 * Gives the game controller its single daily reward controller, created along with it.
 */
using Coralby.Game.Home;

namespace Coralby.Game.Player;

partial class GameCtrl
{
    public DailyRewardCtrl dailyRewardCtrl { get; } = new();
}
