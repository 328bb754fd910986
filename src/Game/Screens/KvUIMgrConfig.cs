using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;

namespace Coralby.Game.Screens;

/// <summary>The window table, ready to be asked by view id.</summary>
public static class KvUIMgrConfig
{
    public const string MANAGER_TEMPLATE = "KvUIManager";

    /// <summary>How many sorting orders a window takes above its own.</summary>
    public const int UI_DEFAULT_OWN_LAYER = 19;

    sealed class Library : Dictionary<GameViewConfigEnum, KvUIBaseData>;

    /// <summary>The settings of a window, or nothing when the table has no row for it. Before the tables are loaded it asks again each time.</summary>
    public static KvUIBaseData? GetUIMgrData(GameViewConfigEnum viewID)
    {
        var library = World.Current.Service<Library>();
        if (library.Count == 0)
            foreach (var row in ConfigManager.GetGameViewData())
                if (!library.TryAdd(row.UIId, KvUIBaseData.Convent(row))) Debugger.LogDError($"view id repeat  {row.UIId}");
        return library.GetValueOrDefault(viewID);
    }
}
