using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>
/// Provides instances of the catalogue's templates, and loaded assets. Each callback runs exactly once, often before the call returns.
/// It gets null if the request fails. Failures are logged, except for pictures and sounds that are in the catalogue but don't exist.
/// </summary>
public static class AAStageObjectPool
{
    sealed class State
    {
        public readonly Dictionary<PreloadType, PreloadStep> preloadInfo = [];
    }

    internal static NodePool Pool => World.Current.Pool;

    public static void GetObjectByKey<T>(string keyName, Action<T?, string> callback, bool withCache = true, bool isSync = false) where T : class
    {
        if (GetAddress(keyName, nameof(GetObjectByKey)) is { } address) GetObjectByAddress(address, callback, withCache, isSync);
        else callback(null, "");
    }

    /// <summary>Loads an asset. Ignores withCache, since each asset exists once and stays loaded.</summary>
    public static void GetObjectByAddress<T>(string address, Action<T?, string> callBack, bool withCache = true, bool isSync = false) where T : class =>
        AAResourcesManager.LoadAssetAsync(address, callBack, isSync);

    public static void GetStageObjectByKey(string keyName, Action<Node?> callback, PlacementParams? instantiationParams = null)
    {
        if (GetAddress(keyName, nameof(GetStageObjectByKey)) is { } address) GetStageObject(address, callback, instantiationParams);
        else callback(null);
    }

    /// <summary>Takes an instance from the pool. Only new instances are placed; a reused one still has its last position.</summary>
    public static void GetStageObject(string address, Action<Node?> callBack, PlacementParams? instantiationParams = null)
    {
        var name = AAConst.GetAssetName(address);
        var isNew = Pool.CountIdleNodes(name) == 0;
        Pool.Take(name, taken =>
        {
            if (!taken.Failed && isNew) (instantiationParams ?? AAResourcesManager.DefaultInstantParam)?.Apply(taken.Node);
            callBack(taken.Node);
        });
    }

    /// <summary>Returns an instance to the pool. Returning it twice does no harm.</summary>
    public static void RecycleStageObject(Node? go)
    {
        if (!go.Exists()) return;
        if (!Pool.IsFromPool(go))
        {
            go.Active = false;
            Debugger.LogDError($"{go} doesn't come from the pool; it is only hidden.");
        }
        else if (go.Parent == Pool.Root && !go.Active) Debugger.LogDWarning("not from this pool");
        else Pool.Return(go);
    }

    /// <summary>Starts a preloading step, unless one of the same type is still running.</summary>
    public static void PreloadSomething(PreloadStep step)
    {
        var preloadInfo = World.Current.GetService<State>().preloadInfo;
        if (preloadInfo.TryGetValue(step.Type, out var other) && !other.IsFinished) return;
        preloadInfo[step.Type] = step;
        step.Start();
    }

    static string? GetAddress(string keyName, string callerName)
    {
        if (AAConst.GetUIAddress(keyName) is { Length: > 0 } address) return address;
        Debugger.LogDError($"{callerName}: the catalogue has no \"{keyName}\".");
        return null;
    }
}
