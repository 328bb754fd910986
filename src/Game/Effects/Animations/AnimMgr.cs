using Coralby.Game.Config;
using Coralby.Game.Framework;

namespace Coralby.Game.Effects;

/// <summary>The UI animations, one for each row of the UI animation table.</summary>
public sealed class AnimMgr : Singleton<AnimMgr>
{
    readonly Dictionary<UIAnimConfigEnum, UIAnimRuntime> animLibrary = [];
    bool isInit;

    /// <summary>Returns the animation for the key, or null if the UI animation table has no row for it. Nothing is animated then.</summary>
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
