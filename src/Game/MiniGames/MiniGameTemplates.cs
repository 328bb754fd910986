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
        assets.Add("PuzzlePiecesAppearEffectItem", MiniGamePuzzleUI.BuildArrival);
        foreach (var (view, place) in starts) assets.Add(view.ToString(), parent => MiniGameDiceEnableUI.Build(parent, place));
    }
}
