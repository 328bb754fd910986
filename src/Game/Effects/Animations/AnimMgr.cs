using Coralby.Game.Config;
using Coralby.Game.Framework;

namespace Coralby.Game.Effects;

/// <summary>The small animations of the screens, ready to play: one for each row of their table.</summary>
public sealed class AnimMgr : Singleton<AnimMgr>
{
    readonly Dictionary<UIAnimConfigEnum, UIAnimRuntime> animLibrary = [];
    bool isInit;

    /// <summary>Returns null if the table has no row for the key. Nothing moves then.</summary>
    public UIAnimRuntime? GetConfigInfo(UIAnimConfigEnum key)
    {
        if (!isInit) ReadAnimConfig();
        return animLibrary.GetValueOrDefault(key);
    }

    void ReadAnimConfig()
    {
        isInit = true;
        foreach (var row in ConfigManager.GetAnimData()) animLibrary.TryAdd(row.ActionName, UIAnimRuntime.Convent(row));
    }
}
