/*
 * Gives each GameCtrl a single UserSystemSettingsCtrl, created along with it.
 */
using Coralby.Game.Home;

namespace Coralby.Game.Player;

partial class GameCtrl
{
    public UserSystemSettingsCtrl UserSystemSettingsCtrl { get; } = new();
}
