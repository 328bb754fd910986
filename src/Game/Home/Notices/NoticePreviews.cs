using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Player;

namespace Coralby.Game.Home;

/// <summary>Sample data for notices.</summary>
public static class NoticePreviews
{
    public static IReadOnlyDictionary<string, Action<World>> All { get; } = new Dictionary<string, Action<World>>
    {
        ["TermsNotice"] = PreviewStage.Of(GameViewConfigEnum.TermsNotice, static () => new TermsNoticeUIData(DoNothing, DoNothing)),
        ["RateUsStarsUI"] = PreviewStage.Of(GameViewConfigEnum.RateUsStarsUI, static () => new RateUsUIData("")),
        ["CompensationUI"] = PreviewStage.Of(GameViewConfigEnum.CompensationUI, static () =>
            new CompensationUIData(GetText("Compensation_text"), new Dictionary<int, int> { [ItemConst.GoldID] = 200 })),
        ["ConvertUI"] = PreviewStage.Of(GameViewConfigEnum.ConvertUI, static () => new ConvertUIData(12, 240)),
        ["ScoreDescUI"] = PreviewStage.Of(GameViewConfigEnum.ScoreDescUI, static () => new ScoreDescUIData(14820)),
        ["UpdateNoticeUI"] = PreviewStage.Of(GameViewConfigEnum.UpdateNoticeUI, static () =>
            new UpdateNoticeUIData(GetText("UpdateNotice_title"), GetText("UpdateNotice_text"), [new(GetText("Message_OK_Button"))])),
        ["OptoutUI"] = PreviewStage.Of(GameViewConfigEnum.OptoutUI, static () =>
            new OptoutUIData($"{GetText("Optout_iOS_Content")}\n<color=#1478A6><link=example.com>{GetText("Terms_read")}</link></color>")),
        ["NoNetworkUI"] = PreviewStage.Of(GameViewConfigEnum.NoNetworkUI, static () => null),
        ["VersionUpgradeUI"] = PreviewStage.Of(GameViewConfigEnum.VersionUpgradeUI, static () => GetVersionUpgradeData(hasChoice: true)),
        ["VersionUpgradeUI needed"] = PreviewStage.Of(GameViewConfigEnum.VersionUpgradeUI, static () => GetVersionUpgradeData(hasChoice: false)),
        ["NotificationNoticeUI"] = PreviewStage.Of(GameViewConfigEnum.NotificationNoticeUI, static () => new NotificationNoticeUIData(DoNothing)),
        ["NotificationTutorialUI"] = PreviewStage.Of(GameViewConfigEnum.NotificationTutorialUI, static () =>
            new NotificationTutorialUIData(DoNothing)),
        ["NotificationEnableFlowUI"] = PreviewStage.Of(GameViewConfigEnum.NotificationEnableFlowUI, static () =>
            new NotificationEnableFlowUIData(DoNothing)),
    };

    static VersionUpgradeUIData GetVersionUpgradeData(bool hasChoice) => new(new(GetText("VersionUpgrade_title"), GetText("UpdateNotice_text"),
        GetText(hasChoice ? "Common_later" : "VersionUpgrade_button"), GetText("VersionUpgrade_button"), !hasChoice, true), DoNothing, DoNothing);

    static string GetText(string key) => TextConfigManager.GetText(key);

    static void DoNothing() { }
}
