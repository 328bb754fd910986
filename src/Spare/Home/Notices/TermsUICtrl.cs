using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <summary>Asks for agreement to terms without the window manager, which may not have started yet.</summary>
public sealed class TermsUICtrl : Component
{
    const float Width = 640, Height = 560, FadeTime = .2f;

    Text titleText = null!, messageText = null!;
    NormalButtonTextController sureBtn = null!;
    NormalButtonTextController[] linkBtns = null!;
    Group fadeGroup = null!;
    Action? sureAction;
    Tween? fading;

    public static TermsUICtrl Build(Node parent)
    {
        var node = parent.Add("Terms").Fill();
        MaskUICtrl.AddVeil(node);
        var panel = node.Panel(Width, Height);
        var terms = node.Attach(new TermsUICtrl
        {
            titleText = panel.Heading("", Width - 90, y: Height / 2 - 74, size: 46), messageText = panel.Text("", Width - 100, 5, y: 88, size: 33),
            sureBtn = panel.Button("", Role.Main, 380, 112, y: 100 - Height / 2),
            linkBtns = [panel.Button("", Role.Second, 270, 72, -145, -58), panel.Button("", Role.Second, 270, 72, 145, -58)], fadeGroup = node.Attach<Group>(),
        });
        node.Active = false;
        return terms;
    }

    /// <param name="links">Up to two pages to read first.</param>
    public void ShowTerms(string title, string message, string button, Action sure, params (string Label, string Address)[] links)
    {
        links = Array.FindAll(links, static link => link.Address != "");
        for (var i = 0; i < linkBtns.Length; i++)
        {
            linkBtns[i].Node.Active = i < links.Length;
            if (i >= links.Length) continue;
            var (label, address) = links[i];
            linkBtns[i].RefreshText(label);
            linkBtns[i].Init(() => World.Device.OpenAddress(address));
            // A single link is centred.
            linkBtns[i].Node.X = links.Length == 1 ? 0 : i * 290 - 145;
        }
        (titleText.Value, messageText.Value, sureAction) = (title, message, sure);
        sureBtn.RefreshText(button);
        sureBtn.Init(OnClickSure);
        Node.Active = true;
        fading?.Stop();
        fadeGroup.Alpha = 0;
        fading = fadeGroup.FadeTo(1, FadeTime);
    }

    public void CloseTerms() => Node.Active = false;

    /// <summary>Calls back once, however often the button is pressed.</summary>
    void OnClickSure()
    {
        var sure = sureAction;
        sureAction = null;
        sure?.Invoke();
    }
}
