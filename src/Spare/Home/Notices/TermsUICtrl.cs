using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <summary>Asks for agreement to terms without the window manager, which may not have started yet.</summary>
public sealed class TermsUICtrl : Component
{
    const float Width = 640, Height = 500, FadeTime = .2f;

    Text titleText = null!, messageText = null!;
    NormalButtonTextController sureBtn = null!;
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
            titleText = panel.Heading("", Width - 90, y: Height / 2 - 74, size: 46), messageText = panel.Text("", Width - 100, 7, y: 20, size: 33),
            sureBtn = panel.Button("", Role.Main, 380, 112, y: 100 - Height / 2), fadeGroup = node.Attach<Group>(),
        });
        node.Active = false;
        return terms;
    }

    public void ShowTerms(string title, string message, string button, Action sure)
    {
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
