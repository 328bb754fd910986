/*
 * Supplies sample data for opening notices without the game state that normally leads to them. All
 * maps a preview's name to an action on a World, which CreatePreview makes from a window's config
 * entry and a function that returns its data. The small helpers below supply texts and empty
 * callbacks for those functions.
 */
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Player;

namespace Coralby.Game.Home;

/// <summary>Sample data for notices.</summary>
public static class NoticePreviews
{
    /// <summary>
    /// Keys name previews, not windows: VersionUpgradeUI has one entry for each of its two forms. A
    /// repeated key would replace the earlier entry without an error. Some samples leave parts out
    /// on purpose: the empty address keeps RateUsUI from opening a page, and ConvertUI without a
    /// FlyCoinAction exchanges nothing when closed.
    /// </summary>
    public static IReadOnlyDictionary<string, Action<World>> All { get; } = new Dictionary<string, Action<World>>
    {
        ["TermsNotice"] = PreviewStage.CreatePreview(GameViewConfigEnum.TermsNotice, static () => new TermsNoticeUIData(DoNothing, DoNothing)),
        ["RateUsStarsUI"] = PreviewStage.CreatePreview(GameViewConfigEnum.RateUsStarsUI, static () => new RateUsUIData("")),
        ["CompensationUI"] = PreviewStage.CreatePreview(GameViewConfigEnum.CompensationUI, static () =>
            new CompensationUIData(GetText("Compensation_text"), new Dictionary<int, int> { [ItemConst.GoldID] = 200 })),
        ["ConvertUI"] = PreviewStage.CreatePreview(GameViewConfigEnum.ConvertUI, static () => new ConvertUIData(12, 240)),
        ["ScoreDescUI"] = PreviewStage.CreatePreview(GameViewConfigEnum.ScoreDescUI, static () => new ScoreDescUIData(14820)),
        ["UpdateNoticeUI"] = PreviewStage.CreatePreview(GameViewConfigEnum.UpdateNoticeUI, static () =>
            new UpdateNoticeUIData(GetText("UpdateNotice_title"), GetText("UpdateNotice_text"), [new(GetText("Message_OK_Button"))])),
        ["OptoutUI"] = PreviewStage.CreatePreview(GameViewConfigEnum.OptoutUI, static () =>
            new OptoutUIData($"{GetText("Optout_iOS_Content")}\n<color=#1478A6><link=example.com>{GetText("Terms_read")}</link></color>")),
        ["NoNetworkUI"] = PreviewStage.CreatePreview(GameViewConfigEnum.NoNetworkUI, static () => null),
        ["VersionUpgradeUI"] = PreviewStage.CreatePreview(GameViewConfigEnum.VersionUpgradeUI, static () => GetVersionUpgradeData(isOptional: true)),
        ["VersionUpgradeUI needed"] = PreviewStage.CreatePreview(GameViewConfigEnum.VersionUpgradeUI, static () =>
            GetVersionUpgradeData(isOptional: false)),
        ["NotificationNoticeUI"] = PreviewStage.CreatePreview(GameViewConfigEnum.NotificationNoticeUI, static () =>
            new NotificationNoticeUIData(DoNothing)),
        ["NotificationTutorialUI"] = PreviewStage.CreatePreview(GameViewConfigEnum.NotificationTutorialUI, static () =>
            new NotificationTutorialUIData(DoNothing)),
        ["NotificationEnableFlowUI"] = PreviewStage.CreatePreview(GameViewConfigEnum.NotificationEnableFlowUI, static () =>
            new NotificationEnableFlowUIData(DoNothing)),
    };

    /// <summary>
    /// With isOptional true, the first label is Common_later and the flag is false. With false,
    /// both labels use VersionUpgrade_button and the flag is true.
    /// </summary>
    static VersionUpgradeUIData GetVersionUpgradeData(bool isOptional) => new(new(GetText("VersionUpgrade_title"), GetText("UpdateNotice_text"),
        GetText(isOptional ? "Common_later" : "VersionUpgrade_button"), GetText("VersionUpgrade_button"), !isOptional, true), DoNothing, DoNothing);

    static string GetText(string key) => TextConfigManager.GetText(key);

    /// <summary>
    /// Lets the buttons of a preview be pressed without changing settings or opening a page.
    /// </summary>
    static void DoNothing() { }
}
