using Coralby.Engine;
using Coralby.Game.Config;

namespace Coralby.Game.MiniGames;

/// <summary>The templates of all mini-games.</summary>
public static class MiniGameTemplates
{
    /// <summary>The pop-ups that announce a mini-game.</summary>
    static readonly (GameViewConfigEnum View, GamePlace Place)[] starts =
    [
        (GameViewConfigEnum.MiniGamePuzzleEnableUI, GamePlace.Puzzle), (GameViewConfigEnum.MiniGameDiceEnableUI, GamePlace.Dice),
        (GameViewConfigEnum.MiniGameOceanPassEnableUI, GamePlace.OceanPass), (GameViewConfigEnum.MiniGameSaveFishEnableUI, GamePlace.SaveFish),
    ];

    public static void AddTo(Assets assets)
    {
        assets.Add(nameof(MiniGamePuzzleUI), MiniGamePuzzleUI.Build);
        assets.Add(nameof(MiniGameDiceUI), MiniGameDiceUI.Build);
        assets.Add(nameof(MiniGameBingoUI), MiniGameBingoUI.Build);
        assets.Add(nameof(GameViewConfigEnum.MiniGameBingo_RewardUI), MiniGameBingoRewardUI.Build);
        assets.Add(nameof(MiniGameBingoEndUI), MiniGameBingoEndUI.Build);
        assets.Add(nameof(MiniGameOceanPassUI), MiniGameOceanPassUI.Build);
        assets.Add(nameof(MiniGameMergeGameUI), MiniGameMergeGameUI.Build);
        assets.Add(nameof(MiniGameMergeRewardUI), MiniGameMergeRewardUI.Build);
        assets.Add(nameof(MiniGameMergeHelpUI), MiniGameMergeHelpUI.Build);
        assets.Add("PuzzlePiecesAppearEffectItem", MiniGamePuzzleUI.BuildArrival);
        assets.Add(nameof(BigEatSmallEnableUI), BigEatSmallEnableUI.Build);
        assets.Add(nameof(BigEatSmallMainUI), BigEatSmallMainUI.Build);
        assets.Add(nameof(BigEatSmallFailUI), BigEatSmallFailUI.Build);
        assets.Add(nameof(BigEatSmallRewardUI), BigEatSmallRewardUI.Build);
        assets.Add(nameof(EndlessRV_MainUI), EndlessRV_MainUI.Build);
        assets.Add(nameof(EndlessRV_ActiveEndUI), EndlessRV_ActiveEndUI.Build);
        assets.Add(nameof(MiniGameSaveFishUI), MiniGameSaveFishUI.Build);
        assets.Add(nameof(MiniGamePigUI), MiniGamePigUI.Build);
        assets.Add(nameof(MiniGamePigBreakUI), MiniGamePigBreakUI.Build);
        assets.Add(nameof(MiniGamePigRewardUI), MiniGamePigRewardUI.Build);
        assets.Add(nameof(TurnTableUI), TurnTableUI.Build);
        assets.Add(nameof(LuckyWheelClaimUI), LuckyWheelClaimUI.Build);
        foreach (var (view, place) in starts) assets.Add(view.ToString(), parent => MiniGameDiceEnableUI.Build(parent, place));
    }
}
