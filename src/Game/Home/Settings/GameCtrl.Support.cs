using Coralby.Game.Config;
using Coralby.Game.Services;

namespace Coralby.Game.Player;

partial class GameCtrl
{
    /// <summary>Opens a new e-mail to support. Null if no address is configured.</summary>
    public Action? ContactUs => GameBuildSettings.SupportEmail is { Length: > 0 } address
        ? () => PlatformManager.Instance.ContactUs(address, $"Support: Solitaire Coralby ({AppService.GetVisitorId()})", "Please enter content here: ")
        : null;
}
