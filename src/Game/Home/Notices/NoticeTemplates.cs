/*
 * Registers the Build methods of the notices by name. Only the methods are handed over, so AddTo
 * itself builds no window.
 */
using Coralby.Engine;
using Coralby.Game.Config;

namespace Coralby.Game.Home;

/// <summary>The templates of notices.</summary>
public static class NoticeTemplates
{
    /// <summary>
    /// Each name equals an entry of GameViewConfigEnum. The class name serves where it is the same;
    /// otherwise the entry is named.
    /// </summary>
    public static void AddTo(Assets assets)
    {
        assets.Add(nameof(GameViewConfigEnum.TermsNotice), TermsNoticeUIController.Build);
        // The class name would not do here: RateUsUI is another entry, which ShowRateUs opens with
        // data for the message dialog.
        assets.Add(nameof(GameViewConfigEnum.RateUsStarsUI), RateUsUI.Build);
        assets.Add(nameof(CompensationUI), CompensationUI.Build);
        assets.Add(nameof(ConvertUI), ConvertUI.Build);
        assets.Add(nameof(ScoreDescUI), ScoreDescUI.Build);
        assets.Add(nameof(GameViewConfigEnum.UpdateNoticeUI), UpdateNoticeUIController.Build);
        assets.Add(nameof(GameViewConfigEnum.OptoutUI), OptoutUIController.Build);
        assets.Add(nameof(NoNetworkUI), NoNetworkUI.Build);
        assets.Add(nameof(VersionUpgradeUI), VersionUpgradeUI.Build);
        assets.Add(nameof(GameViewConfigEnum.NotificationNoticeUI), NotificationNoticeUIController.Build);
        assets.Add(nameof(GameViewConfigEnum.NotificationTutorialUI), NotificationTutorialUIController.Build);
        assets.Add(nameof(NotificationEnableFlowUI), NotificationEnableFlowUI.Build);
    }
}
