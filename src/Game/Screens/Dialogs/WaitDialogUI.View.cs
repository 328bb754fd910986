/*
 * Builds the waiting window: a circling fish, a text and a close button on a panel, above a
 * dimming overlay. Build sets the panel and content fields, so it has to run before Show or Hide.
 * These two switch only the panel, so the overlay stays while the panel is hidden.
 */
using Coralby.Engine;
using Coralby.Game.Art;

namespace Coralby.Game.Screens;

partial class WaitDialogUI
{
    const float Width = 460, PortholeSize = 240, FishOrbitRadius = 56;

    Node panel = null!;
    Text content = null!;

    public static WaitDialogUI Build(Node parent)
    {
        var ui = UiKit.Window<WaitDialogUI>(parent);
        // The shared backdrop may be missing, so the window gets its own overlay, which blocks touches below it.
        MaskUICtrl.AddDimmingOverlay(ui.Node);
        var panel = ui.panel = ui.Node.Panel(Width, 380);
        // A fish circles inside a porthole and leaves a trail of bubbles.
        var round = panel.Picture(PictureLibrary.GetOrAdd("wait bowl", WidgetArt.Porthole(PortholeSize, new(0xFF9BE8F2), new(0xFF2E9CC8))),
            y: 38).Node.Box(0, 0);
        round.Icon(Icon.Fish, 84, 0, FishOrbitRadius).Node.Scale = new(-1, 1);
        for (var i = 1; i <= 6; i++)
        {
            // The fish is at the top of the circle. Bubble i lies 0.5 + 0.72i radians behind it
            // and shrinks with i: the first is at 1.22 with size 35, the sixth at 4.82 with size
            // 20.
            var (sin, cos) = MathF.SinCos(0.5f + i * 0.72f);
            round.Icon(Icon.Bubble, 38 - i * 3, -sin * FishOrbitRadius, cos * FishOrbitRadius);
        }
        round.Animator.Add(new AnimationClip("Swim", 2.4f).Loop().Rotate((0, 0), (2.4f, -360, Ease.Linear)));
        ui.content = panel.Text("", Width - 70, maxLines: 2, y: -126, size: 28);
        var close = panel.Close();
        close.Node.Place((1, 1), (-18, -18), (76, 76));
        panel.Attach(new BaseDialogUIController { titleLabel = ui.content, closeButtonCtrl = close });
        return ui;
    }

    void Show(string text, bool withCloseButton)
    {
        panel.Active = true;
        content.Value = text;
        this.GetHeader().SetCloseButtonShowState(withCloseButton);
    }

    void Hide() => panel.Active = false;
}
