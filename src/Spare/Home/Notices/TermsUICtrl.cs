/*
 * Shows a dimmed overlay with a title, a message, a confirm button and up to two link buttons.
 * Build creates it hidden, and ShowTerms fills it and fades it in, which can be repeated with
 * other texts. Confirming only runs the callback; the overlay stays until CloseTerms is called.
 */
using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <summary>Asks for agreement to terms without the window manager, which may not have started yet.</summary>
public sealed class TermsUICtrl : Component
{
    const float Width = 640, Height = 560, FadeTime = .2f;

    /// <summary>
    /// Build assigns these fields in its object initializer, so create the component through Build.
    /// </summary>
    Text titleText = null!, messageText = null!;
    NormalButtonTextController confirmBtn = null!;
    NormalButtonTextController[] linkBtns = null!;
    AlphaGroup fadeGroup = null!;
    Action? confirmAction;
    Tween? fadeTween;

    public static TermsUICtrl Build(Node parent)
    {
        var node = parent.Add("Terms").Fill();
        MaskUICtrl.AddDimmingOverlay(node);
        var panel = node.Panel(Width, Height);
        var terms = node.Attach(new TermsUICtrl
        {
            titleText = panel.Heading("", Width - 90, y: Height / 2 - 74, size: 46), messageText = panel.Text("", Width - 100, 5, y: 88, size: 33),
            confirmBtn = panel.Button("", ColourRole.Main, 380, 112, y: 100 - Height / 2),
            linkBtns = [panel.Button("", ColourRole.Secondary, 270, 72, -145, -58), panel.Button("", ColourRole.Secondary, 270, 72, 145, -58)],
            fadeGroup = node.Attach<AlphaGroup>(),
        });
        node.Active = false;
        return terms;
    }

    /// <param name="links">Up to two documents that the player can read first.</param>
    public void ShowTerms(string title, string message, string button, Action onConfirm, params (string Label, string Address)[] links)
    {
        // Filters before counting, so a remaining link moves to the first button and is centred.
        // Two links sit at -145 and 145; further ones are ignored.
        links = Array.FindAll(links, static link => link.Address != "");
        for (var i = 0; i < linkBtns.Length; i++)
        {
            linkBtns[i].Node.Active = i < links.Length;
            if (i >= links.Length) continue;
            var (label, address) = links[i];
            linkBtns[i].RefreshText(label);
            linkBtns[i].Init(() => World.Device.OpenUrl(address));
            // A single link is centred.
            linkBtns[i].Node.X = links.Length == 1 ? 0 : i * 290 - 145;
        }
        (titleText.Value, messageText.Value, confirmAction) = (title, message, onConfirm);
        confirmBtn.RefreshText(button);
        confirmBtn.Init(OnClickSure);
        Node.Active = true;
        // Stops a fade still running from an earlier call, so that two tweens don't set the same
        // alpha.
        fadeTween?.Stop();
        fadeGroup.Alpha = 0;
        fadeTween = fadeGroup.FadeTo(1, FadeTime);
    }

    public void CloseTerms() => Node.Active = false;

    /// <summary>Invokes the confirm callback only once, however often the button is pressed.</summary>
    void OnClickSure()
    {
        var action = confirmAction;
        // Cleared before the call, so a callback that shows new terms keeps the action it has just
        // set.
        confirmAction = null;
        action?.Invoke();
    }
}
