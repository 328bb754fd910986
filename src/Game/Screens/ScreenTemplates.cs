/*
 * Registers the build function of each template under the name by which it is looked up.
 */
using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>The templates of the window system's own windows and tips.</summary>
public static class ScreenTemplates
{
    public static void AddTo(Assets assets)
    {
        assets.Add(KvUIMgrConfig.WindowManagerTemplateName, KvUIMgr.Build);
        // Gives Effect_StarRewardChest_1, _2 and _3 the same build function, so the names differ
        // but share one construction; the chest preview uses the first.
        for (var i = 1; i <= 3; i++) assets.Add($"Effect_StarRewardChest_{i}", RewardChest.Build);
        assets.Add(nameof(GuideHandItem), GuideHandItem.Build);
        assets.Add("GuideAquariumSwitchGuideContent", GuideContentUI.Build);
        assets.Add("CommonTipUI", CommonTipUI.Build);
        assets.Add("CommonTipLevelUpItem", CommonTipUI.BuildLevelUpTip);
        assets.Add("CommonTipCollection", CommonTipUI.BuildCollectionTip);
        assets.Add("CommonTipArrowUI", CommonTipArrowUI.Build);
    }
}
