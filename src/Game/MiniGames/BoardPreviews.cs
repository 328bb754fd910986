using Coralby.Engine;
using Coralby.Game.Config;

namespace Coralby.Game.MiniGames;

/// <summary>Sample data for save the fish, piggy bank, fish clash, endless treasure and lucky wheel.</summary>
public static class BoardPreviews
{
    public static IReadOnlyDictionary<string, Action<World>> All { get; } = new Dictionary<string, Action<World>>
    {
        ["MiniGameSaveFishUI"] = PreviewStage.Of(GameViewConfigEnum.MiniGameSaveFishUI, static root => MiniGameSaveFishUI.Sample(root)),
        ["MiniGamePigUI"] = PreviewStage.Of(GameViewConfigEnum.MiniGamePigUI, static root => MiniGamePigUI.Sample(root)),
        ["MiniGamePigBreakUI"] = PreviewStage.Of(GameViewConfigEnum.MiniGamePigBreakUI, static root => MiniGamePigBreakUI.Sample(root)),
        ["EndlessRV_MainUI"] = PreviewStage.Of(GameViewConfigEnum.EndlessRV_MainUI, static root => EndlessRV_MainUI.Sample(root)),
        ["BigEatSmallMainUI"] = PreviewStage.Of(GameViewConfigEnum.BigEatSmallMainUI, static root => BigEatSmallMainUI.Sample(root)),
        ["BigEatSmallRewardUI"] = PreviewStage.Of(GameViewConfigEnum.BigEatSmallRewardUI, static root => BigEatSmallRewardUI.Sample(root)),
        ["TurnTableUI"] = PreviewStage.Of(GameViewConfigEnum.TurnTableUI, static root => TurnTableUI.Sample(root)),
        ["LuckyWheelClaimUI"] = PreviewStage.Of(GameViewConfigEnum.LuckyWheelClaimUI, static root => LuckyWheelClaimUI.Sample(root)),
        ["EndlessRV_ActiveEndUI"] = PreviewStage.Of(GameViewConfigEnum.EndlessRV_ActiveEndUI, static root => EndlessRV_ActiveEndUI.Build(root)),
        ["BigEatSmallFailUI"] = PreviewStage.Of(GameViewConfigEnum.BigEatSmallFailUI, static root => BigEatSmallFailUI.Build(root)),
        ["MiniGameSaveFishEnableUI"] = PreviewStage.Of(GameViewConfigEnum.MiniGameSaveFishEnableUI, static root => MiniGameDiceEnableUI.Sample(root, GamePlace.SaveFish)),
        ["BigEatSmallEnableUI"] = PreviewStage.Of(GameViewConfigEnum.BigEatSmallEnableUI, static root => MiniGameDiceEnableUI.Sample(root, GamePlace.Clash)),
        ["BigEatSmallMainUI shark"] = PreviewStage.Of(GameViewConfigEnum.BigEatSmallMainUI, static root => BigEatSmallMainUI.SampleOfShark(root)),
        ["MiniGamePigUI full"] = PreviewStage.Of(GameViewConfigEnum.MiniGamePigUI, static root => MiniGamePigUI.SampleOfFull(root)),
    };
}
