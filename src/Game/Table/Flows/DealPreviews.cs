/*
 * Maps window names to actions that open the pause window and the draw mode confirmation in a
 * preview world, each with sample data from a factory that is handed to PreviewStage.
 */
using Coralby.Engine;
using Coralby.Game.Config;

namespace Coralby.Game.Table;

/// <summary>Sample data for the windows around a deal.</summary>
public static class DealPreviews
{
    public static IReadOnlyDictionary<string, Action<World>> All { get; } = new Dictionary<string, Action<World>>
    {
        ["GamePauseUI"] = PreviewStage.Of(GameViewConfigEnum.GamePauseUI, static () => new GamePauseUIData { isShowReplayInMainLevel = true }),
        ["SettingDrawModeConfirmUI"] = PreviewStage.Of(GameViewConfigEnum.SettingDrawModeConfirmUI, static () => new DrawModeConfirmUIData { isTargetDraw3 = true }),
    };
}
