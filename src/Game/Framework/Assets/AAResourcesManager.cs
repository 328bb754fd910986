using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>Loads things by address. Every request is answered once; nothing means that it failed.</summary>
public static class AAResourcesManager
{
    const float FAR_AWARY_DISTANCE = 2000;

    sealed class State
    {
        public readonly Dictionary<string, IUpdateable> loadingTasks = [];
        public PlacementParams? defaultInstantParam, farAwayInstantInstantParam;
    }

    static State Here => World.Current.Service<State>();

    /// <summary>Loads that several callers wait for, by address. Whoever adds one also updates it.</summary>
    public static IDictionary<string, IUpdateable> LoadingTasks => Here.loadingTasks;

    /// <summary>Where a new instance goes when its caller names no place. Nothing: where its template puts it.</summary>
    public static PlacementParams? DefaultInstantParam => Here.defaultInstantParam;

    /// <summary>Out of sight, for callers who move the new instance into view.</summary>
    public static PlacementParams? FarAwayInstantParameters => Here.farAwayInstantInstantParam;

    /// <summary>Begins without loads. From now on new instances go to the middle when their caller names no place.</summary>
    public static void Init()
    {
        Here.loadingTasks.Clear();
        Here.defaultInstantParam = new(default);
        Here.farAwayInstantInstantParam = new(new(0, -FAR_AWARY_DISTANCE));
    }

    /// <summary>Also gives pictures, whose pixels may still have to be painted.</summary>
    public static void LoadAssetAsync<T>(string address, Action<T?, string>? callBack, bool isSync) where T : class
    {
        var name = AAConst.NameOf(address);
        if (typeof(T) == typeof(Picture)) callBack?.Invoke(Pictures.Has(name) ? Pictures.Get(name) as T : null, address);
        else World.Current.Assets.Load<T>(name, asset => callBack?.Invoke(asset, address));
    }

    /// <summary>A new instance that no pool knows. Without a place it stands where its template puts it.</summary>
    public static void InstanciateAsync(string key, Action<Node?>? callBack, PlacementParams? instantiationParams = null)
    {
        World.Current.Assets.Make(AAConst.NameOf(key), World.Current.Root, made =>
        {
            if (made != null) (instantiationParams ?? DefaultInstantParam)?.Apply(made);
            callBack?.Invoke(made);
        });
    }

    /// <summary>Ends an instance. False when it was gone already.</summary>
    public static bool ReleaseStageObject(Node? go)
    {
        if (!go.Exists()) return false;
        go.Destroy();
        return true;
    }

    /// <summary>Forgets something loaded, which is made again at its next use, or ends an instance.</summary>
    public static void ReleaseAssetsRes(object asset)
    {
        if (asset is Node node) ReleaseStageObject(node);
        else World.Current.Assets.Release(asset);
    }

    public static void ReleaseAssets<T>(AALoadAssetTask<T> loadAssetTask) where T : class
    {
        if (loadAssetTask.Result is { } asset) ReleaseAssetsRes(asset);
    }

    /// <summary>A place out of sight below a layer, from where the new instance is moved into view.</summary>
    public static PlacementParams FarAwayInstancetParamWithParent(Node parentLayer) => new(new(0, -FAR_AWARY_DISTANCE), Parent: parentLayer);

    /// <summary>Forgets the loads that have served their callers.</summary>
    public static void ClearNoUsedTask()
    {
        foreach (var (address, task) in LoadingTasks.ToArray())
            if (task.IsFinished) LoadingTasks.Remove(address);
    }
}
