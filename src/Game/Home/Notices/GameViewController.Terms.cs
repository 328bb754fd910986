using Coralby.Game.Config;
using Coralby.Game.Home;
using Coralby.Game.Services;

namespace Coralby.Game.Screens;

// Asks for the player's consent before the game begins.
partial class GameViewController
{
    /// <summary>Asks once for consent to the privacy terms, and calls back when the player has given it.</summary>
    public void ShowTermsNoticeUI(Action finishCallback)
    {
        var root = GetGameCtrl();
        if (!root.IsOpenGdpr() || root.GetGDPRPrivacyState() != GDPRPrivacyState.NotSet) finishCallback();
        else showUIController.Show(GameViewConfigEnum.TermsNotice, new TermsNoticeUIData(
            FinishCallback: () =>
            {
                root.SetGDPRPrivacyState(GDPRPrivacyState.Accept);
                finishCallback();
            },
            ServiceCallback: OpenTermsAction));
    }

    /// <summary>Opens the full terms in the browser. Null if there is no page for them.</summary>
    Action? OpenTermsAction => GetGameCtrl().GetPrivateUrl() is { Length: > 0 } address ? () => World.Device.OpenUrl(address) : null;
}
