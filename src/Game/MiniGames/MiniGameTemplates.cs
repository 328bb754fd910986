using Coralby.Engine;
using Coralby.Game.Config;

namespace Coralby.Game.MiniGames;

/// <summary>The templates of puzzle, dice, bingo and ocean pass.</summary>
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
        foreach (var (view, place) in starts) assets.Add(view.ToString(), parent => MiniGameDiceEnableUI.Build(parent, place));
    }
}
