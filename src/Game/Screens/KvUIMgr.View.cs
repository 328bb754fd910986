/*
 * Builds the node tree under which the window manager places its windows: one full-size root per
 * layer, then the backdrop and the overlays. Opening a window looks up its root by ViewType and
 * makes the window a child of it.
 */
using Coralby.Engine;

namespace Coralby.Game.Screens;

partial class KvUIMgr
{
    // From the lowest layer up.
    static readonly (ViewType Type, string Name)[] layers =
    [
        (ViewType.Window, "windowRootPoint"), (ViewType.FirstPopupView, "firstPopupViewRootPoint"), (ViewType.NavigationView, "navigationRootPoint"),
        (ViewType.SecondStandStillView, "secondStandStillRootPoint"), (ViewType.SecondPopupView, "secondPopupRootPoint"),
        (ViewType.Confirm, "confirmRootPoint"),
    ];

    /// <summary>
    /// Has one entry per row of layers. ViewType.Guide has none, so indexing with it would throw;
    /// Show passes such windows to ShowGuide instead.
    /// </summary>
    readonly Dictionary<ViewType, Node> layerRoots = [];

    /// <summary>Builds the window layers, the backdrop, and above them the layers for flying icons, lessons and tips.</summary>
    public static KvUIMgr Build(Node parent)
    {
        var root = parent.Add(KvUIMgrConfig.WindowManagerTemplateName).Fill();
        // Created uses maskUICtrl and FlyItemLayer, so it must not run before the assignments
        // below.
        var manager = root.Attach<KvUIMgr>();
        foreach (var (type, name) in layers) manager.layerRoots[type] = root.Add(name).Fill();
        manager.maskUICtrl = MaskUICtrl.Build(root);
        manager.confirmCanvas = root.Add("confirmCanvas").Fill().Attach<Canvas>();
        manager.flyItemCanvas = root.Add("flyItemLayer").Fill().Attach<Canvas>();
        // FlyItemLayer reads flyItemCanvas.Node, so the canvas must be assigned first.
        manager.FlyItemLayer.Attach(new AlphaGroup { CoversWindow = true });
        manager.GuideRootPoint = root.Add("guideRootPoint").Fill();
        manager.CommonTipRootPoint = root.Add("commonTipRootPoint").Fill();
        manager.CommonTipRootPoint.Attach<CommonTipMgr>();
        GlobalRewardsTip.Build(root);
        return manager;
    }
}
