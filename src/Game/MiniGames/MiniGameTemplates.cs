/*
 * Registers build functions in Assets under the names by which the templates are requested. The
 * announcement pop-ups share one builder and differ only in their theme.
 */
using Coralby.Engine;
using Coralby.Game.Config;

namespace Coralby.Game.MiniGames;

/// <summary>The templates of the mini-games that <see cref="Screens.WindowAttribute"/> doesn't register.</summary>
public static class MiniGameTemplates
{
    /// <summary>The pop-ups that announce a mini-game.</summary>
    static readonly (GameViewConfigEnum View, MiniGameTheme Theme)[] announcements =
    [
        (GameViewConfigEnum.MiniGamePuzzleEnableUI, MiniGameTheme.Puzzle), (GameViewConfigEnum.MiniGameDiceEnableUI, MiniGameTheme.Dice),
        (GameViewConfigEnum.MiniGameOceanPassEnableUI, MiniGameTheme.OceanPass),
        (GameViewConfigEnum.MiniGameSaveFishEnableUI, MiniGameTheme.FishRescue),
    ];

    public static void AddTo(Assets assets)
    {
        assets.Add("PuzzlePiecesAppearEffectItem", MiniGamePuzzleUI.BuildAppearEffect);
        // The name comes from the enum value, so renaming the value renames the template too. A
        // further announcement needs only a row in the table.
        foreach (var (view, theme) in announcements) assets.Add(view.ToString(), parent => MiniGameDiceEnableUI.Build(parent, theme));
    }
}
