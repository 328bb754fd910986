using Coralby.Engine;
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
            TitleInfo = "Quit game?", ContentInfo = "Your deal waits for you until you come back. Your fish will miss you.",
            ContentTip = "Everything is saved.", ButtonInfo = [new("Quit"), new("Stay")],
        }),
        ["RateUsUI"] = PreviewStage.Of(GameViewConfigEnum.RateUsUI, static () => new MessageDialogUIData
        {
            TitleInfo = "Do you like the game?", ContentInfo = "Tell others about it!", ButtonInfo = [new("Rate it")],
        }),
        ["CommonSystemFlowUI"] = PreviewStage.Of(GameViewConfigEnum.CommonSystemFlowUI, static () => new CommonSystemFlowUIData(
            [.. Enumerable.Range(1, 3).Select(i => AAConst.GetUIAddress($"ui_course_{i}"))], ["FishStore_help_1", "FishStore_help_2", "FishStore_help_3"])),
        ["ClaimUI"] = PreviewStage.Of(GameViewConfigEnum.ClaimUI, static () => new ClaimUIData
        {
            RewardItems = [new(ItemConst.GoldID, 250), new(ItemConst.Diamond, 20), new(11003, 1), new(ItemConst.MagicStick, 2)],
            ClaimClickCallBack = static () => KvUIMgr.Instance!.Close(GameViewConfigEnum.ClaimUI),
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
}
