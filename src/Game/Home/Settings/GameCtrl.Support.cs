using Coralby.Game.Config;
using Coralby.Game.Services;

namespace Coralby.Game.Player;

partial class GameCtrl
{
    /// <summary>Opens a letter to those who made the game. There is none without their address.</summary>
    public Action? ContactUs => GameBuildSettings.SupportMail is { Length: > 0 } address
        ? () => PlatformManager.Instance.ContactUs(address, $"Support: Solitaire Coralby ({AppService.GetVisitorId()})", "Please enter content here: ")
        : null;
}
