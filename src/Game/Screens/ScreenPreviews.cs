using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;

namespace Coralby.Game.Screens;

/// <summary>Sample data for the windows and tips that belong to no subsystem.</summary>
public static class ScreenPreviews
{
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
            var data = Rewards(GameViewConfigEnum.ClaimWithOpenChestUI);
            (data.withOpenChestAni, data.chestTemplateName) = (true, "Effect_StarRewardChest_1");
            return data;
        }),
        ["Tips"] = PreviewStage.Of(static _ =>
        {
            const float forever = 1e6f;
            var tips = CommonTipMgr.Instance!;
            tips.ShowTip(CommonTipType.Normal, "This card is the last one of its row and cannot be moved", new(0, 500), forever);
            tips.ShowTip(CommonTipType.Normal, "Saved", new(0, 380), forever);
            tips.ShowTip(CommonTipType.LevelUp, "Level 7", new(0, 250), forever);
            tips.ShowTip(CommonTipType.CollectionGuide, "A new card back waits for you", new(0, 110), forever);
            var target = KvUIMgr.Instance!.Node.Add("Target").Place(-200, -60, 20, 20);
            target.Attach<Solid>();
            tips.ShowArrowTip("Tap here to undo a move", CommonTipArrowPositionType.BottomRight, target, 900, forever);
            tips.ShowArrowTip("Or here", CommonTipArrowPositionType.TopLeft, KvUIMgr.Instance.Node.Add("Target").Place(250, -120, 20, 20), 900, forever);
        }),
        ["Rewards tip"] = PreviewStage.Of(static _ => GlobalRewardsTip.Instance!.ShowRewards(new(250, 200),
            [new(ItemConst.GoldID, 250), new(ItemConst.MagicStick, 1), new(ItemConst.Diamond, 20)], "In this chest", 0)),
        ["Text tip"] = PreviewStage.Of(static _ => GlobalRewardsTip.Instance!.ShowTextContent(new(-250, -200),
            "Win three more deals and the clown fish moves into your aquarium.", "Locked", 0)),
    };

    static ClaimUIData Rewards(GameViewConfigEnum view) => new()
    {
        RewardItems = [new(ItemConst.GoldID, 250), new(ItemConst.Diamond, 20), new(11003, 1), new(ItemConst.MagicStick, 2)],
        ClaimClickCallBack = () => KvUIMgr.Instance!.Close(view),
    };

    static string Said(string key) => TextConfigManager.GetText(key);
}
