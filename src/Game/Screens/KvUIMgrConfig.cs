using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;

namespace Coralby.Game.Screens;

/// <summary>The settings of windows, by view id.</summary>
public static class KvUIMgrConfig
{
    public const string WindowManagerTemplateName = "KvUIManager";

    /// <summary>Number of sorting orders that a window reserves above its own.</summary>
    public const int UI_DEFAULT_OWN_LAYER = 19;

    sealed class WindowSettingsById : Dictionary<GameViewConfigEnum, KvUIBaseData>;

    /// <summary>
    /// Returns the settings of a window, from the window config table or else those of an ordinary popup. Null if there is no such window, and before
    /// the config tables are loaded.
    /// </summary>
    public static KvUIBaseData? GetUIMgrData(GameViewConfigEnum viewID)
    {
        var settingsById = World.Current.GetService<WindowSettingsById>();
        if (settingsById.Count == 0)
            foreach (var row in ConfigManager.GetGameViewData())
                if (!settingsById.TryAdd(row.UIId, KvUIBaseData.Convent(row)))
                    Debugger.LogDError($"The window table has {row.UIId} twice; the first row counts.");
        if (!settingsById.TryGetValue(viewID, out var known) && settingsById.Count > 0 && WindowAttribute.FindByWindow(viewID) is { } window)
            settingsById[viewID] = known = KvUIBaseData.Popup(viewID, window.Layer);
        return known;
    }
}
