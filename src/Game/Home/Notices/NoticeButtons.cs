/*
 * Keeps two rows of buttons in a footer and shows the one that fits the number of buttons given.
 * Build creates both rows with empty labels, so Show must run before they are of use.
 */
using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <summary>The buttons of a notice: one large, or two side by side.</summary>
public sealed class NoticeButtons : Component
{
    Node singleButtonParent = null!, doubleButtonParent = null!;
    NormalButtonTextController buttonCtrlx1 = null!, buttonCtrlx2_0 = null!, buttonCtrlx2_1 = null!;

    public static NoticeButtons Build(Node footer)
    {
        var (single, both) = (footer.Row(y: 22), footer.Row(20, y: 22));
        return footer.Attach(new NoticeButtons
        {
            singleButtonParent = single, doubleButtonParent = both, buttonCtrlx1 = single.Button("", ColourRole.Main, 380, 112),
            buttonCtrlx2_0 = both.Button("", ColourRole.Secondary, 264, 104), buttonCtrlx2_1 = both.Button("", ColourRole.Main, 264, 104),
        });
    }

    /// <param name="onAnswered">Runs after the action of either button.</param>
    public void Show(IReadOnlyList<ButtonBaseInfo> buttons, Action onAnswered)
    {
        (singleButtonParent.Active, doubleButtonParent.Active) = (buttons.Count == 1, buttons.Count == 2);
        if (buttons.Count == 1) Bind(buttonCtrlx1, buttons[0]);
        // Any count other than 1 or 2 leaves both rows inactive and binds nothing.
        if (buttons.Count != 2) return;
        // The order of the list decides the look: the first of two gets the secondary colour, the
        // second the main one.
        Bind(buttonCtrlx2_0, buttons[0]);
        Bind(buttonCtrlx2_1, buttons[1]);

        void Bind(NormalButtonTextController button, ButtonBaseInfo info)
        {
            button.RefreshText(info.LabelInfo);
            button.Init(() =>
            {
                // A button without an action still reaches onAnswered, but an exception in the
                // action would prevent that.
                info.ClickEvent?.Invoke();
                onAnswered();
            });
        }
    }
}
