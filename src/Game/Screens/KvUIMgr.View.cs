using Coralby.Engine;

namespace Coralby.Game.Screens;

partial class KvUIMgr
{
    readonly Dictionary<ViewType, Node> rootPoints = [];

    /// <summary>The root of all that lies above the sea: one node for each layer, the backdrop, and what flies and tells above them.</summary>
    public static KvUIMgr Build(Node parent)
    {
        var root = parent.Add(KvUIMgrConfig.MANAGER_TEMPLATE).Fill();
        var manager = root.Attach<KvUIMgr>();
        foreach (var type in Enum.GetValues<ViewType>())
            if (type != ViewType.Guide) manager.rootPoints[type] = root.Add(type.ToString()).Fill();
        manager.maskUICtrl = MaskUICtrl.Build(root);
        manager.confirmCanvas = root.Add("ConfirmCanvas").Fill().Attach<Canvas>();
        manager.flyItemCanvas = root.Add("FlyItemLayer").Fill().Attach<Canvas>();
        manager.GuideRootPoint = root.Add("Guide").Fill();
        manager.CommonTipRootPoint = root.Add("Tips").Fill();
        manager.CommonTipRootPoint.Attach<CommonTipMgr>();
        GlobalRewardsTip.Build(root);
        return manager;
    }
}
