/*
 * Maps preview names to actions that show a window or tip with sample content in a given world.
 * Window entries pass PreviewStage.Of a view and a function that builds its data, while tip
 * entries pass an action that calls the tip singletons directly. Both claim windows share one
 * reward list, and nearly all wording is looked up by key through one helper.
 */
using System.Globalization;
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;

namespace Coralby.Game.Screens;

/// <summary>Sample data for the windows and tips that belong to no subsystem.</summary>
public static class ScreenPreviews
{
    /// <summary>
    /// The indexer syntax lets a repeated key silently replace the earlier entry, so a new preview
    /// needs a name of its own.
    /// </summary>
    public static IReadOnlyDictionary<string, Action<World>> All { get; } = new Dictionary<string, Action<World>>
    {
        ["MessageUI"] = PreviewStage.Of(GameViewConfigEnum.MessageUI, static () => new MessageDialogUIData
        {
            TitleInfo = Said("Message_QuitGame_Title"), ContentInfo = Said("Message_QuitGame_Content"), ContentTip = Said("RV_leave_text"),
            ButtonInfo = [new(Said("Message_QuitGame_Quit_Button")), new(Said("Message_Cancel_Button"))],
        }),
        ["RateUsUI"] = PreviewStage.Of(GameViewConfigEnum.RateUsUI, static () => new MessageDialogUIData
        {
            TitleInfo = Said("Message_RateUs_Title"), ContentInfo = Said("Message_RateUs_Content"), ButtonInfo = [new(Said("Message_RateUs_Rate_Button"))],
        }),
        ["WaitDialogUI"] = PreviewStage.Of(GameViewConfigEnum.WaitDialogUI, static () => new WaitDialogUIData { Content = Said("RV_loading"), AfterContent = Said("RV_ready") }),
        ["CommonSystemFlowUI"] = PreviewStage.Of(GameViewConfigEnum.CommonSystemFlowUI, static () => new CommonSystemFlowUIData(
            [.. Enumerable.Range(1, 3).Select(i => AAConst.GetUIAddress($"ui_course_{i}"))], ["FishStore_help_1", "FishStore_help_2", "FishStore_help_3"])),
        ["ClaimUI"] = PreviewStage.Of(GameViewConfigEnum.ClaimUI, static () => Rewards(GameViewConfigEnum.ClaimUI)),
        ["ClaimWithOpenChestUI"] = PreviewStage.Of(GameViewConfigEnum.ClaimWithOpenChestUI, static () =>
        {
            // Rewards returns a new object on each call, so these changes don't reach the ClaimUI
            // preview. The chest name has to match one that ScreenTemplates registers.
            var data = Rewards(GameViewConfigEnum.ClaimWithOpenChestUI);
            (data.withOpenChestAni, data.chestTemplateName) = (true, "Effect_StarRewardChest_1");
            return data;
        }),
        ["Tips"] = PreviewStage.Of(static _ =>
        {
            // Given to each tip below as its duration, so that none goes away while the others are
            // being looked at.
            const float forever = 1e6f;
            var tips = CommonTipMgr.Instance!;
            // The heights 500, 380, 255 and 115 leave 115 or more between neighbours, which keeps
            // the four tips apart.
            tips.ShowTip(CommonTipType.Normal, Said("OceanTour_Page_unlockTips_all"), new(0, 500), forever);
            tips.ShowTip(CommonTipType.Normal, Said("Bingo_Box_Tip", 1), new(0, 380), forever);
            tips.ShowTip(CommonTipType.LevelUp, Said("Common_level", 7), new(0, 255), forever);
            tips.ShowTip(CommonTipType.CollectionGuide, Said("Collection_CardBack_Tips"), new(0, 115), forever);
            var target = KvUIMgr.Instance!.Node.Add("Target").Place(-200, -130, 20, 20);
            target.Attach<Solid>();
            tips.ShowArrowTip(Said("HowToPlay_Tips_5"), CommonTipArrowPositionType.BottomRight, target, 900, forever);
            tips.ShowArrowTip(Said("Common_play"), CommonTipArrowPositionType.TopLeft, KvUIMgr.Instance.Node.Add("Target").Place(200, -85, 20, 20), 900, forever);
        }),
        ["Rewards tip"] = PreviewStage.Of(static _ => GlobalRewardsTip.Instance!.ShowRewards(new(250, 200),
            [new(ItemConst.GoldID, 250), new(ItemConst.MagicStick, 1), new(ItemConst.Diamond, 20)], Said("Claim_Title_Reward"), 0)),
        ["Text tip"] = PreviewStage.Of(static _ => GlobalRewardsTip.Instance!.ShowTextContent(new(-250, -200),
            Said("OceanTour_claim_aquarium_tips"), Said("Aquariums_title"), 0)),
    };

    /// <summary>
    /// The view must be the one that shows this data, because claiming closes that view; another
    /// value would leave the claimed window open.
    /// </summary>
    static ClaimUIData Rewards(GameViewConfigEnum view) => new()
    {
        RewardItems = [new(ItemConst.GoldID, 250), new(ItemConst.Diamond, 20), new(11003, 1), new(ItemConst.MagicStick, 2)],
        ClaimClickCallBack = () => KvUIMgr.Instance!.Close(view),
    };

    /// <summary>
    /// Values fill numbered placeholders: "Level {0}" with 7 gives "Level 7". The text is parsed as
    /// a format even without values, so a placeholder with no value throws a FormatException.
    /// </summary>
    static string Said(string key, params object[] values) => string.Format(CultureInfo.InvariantCulture, TextConfigManager.GetText(key), values);
}
