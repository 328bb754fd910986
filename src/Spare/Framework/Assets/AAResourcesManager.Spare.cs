using Coralby.Engine;

namespace Coralby.Game.Framework;

public static class SpareAAResourcesManager
{
    const float FAR_AWARY_DISTANCE = 2000;

    sealed class State
    {
        public readonly Dictionary<string, IUpdateable> loadingTasks = [];
        public PlacementParams? farAwayInstantInstantParam;
    }

    static State Here => World.Current.Service<State>();

    extension(AAResourcesManager)
    {
        /// <summary>Loads that several callers wait for, by address. The code that adds one also updates it.</summary>
        public static IDictionary<string, IUpdateable> LoadingTasks => Here.loadingTasks;

        /// <summary>Out of sight, for callers who move the new instance into view.</summary>
        public static PlacementParams? FarAwayInstantParameters => Here.farAwayInstantInstantParam;

        /// <summary>Begins without loads. From now on new instances go to the middle when their caller names no place.</summary>
        public static void Init()
        {
            Here.loadingTasks.Clear();
            AAResourcesManager.Here.DefaultInstantParam = new(default);
            Here.farAwayInstantInstantParam = new(new(0, -FAR_AWARY_DISTANCE));
        }

        /// <summary>A new instance that no pool knows. Without a place it stands where its template puts it.</summary>
        public static void InstanciateAsync(string key, Action<Node?>? callBack, PlacementParams? instantiationParams = null)
        {
            World.Current.Assets.Make(AAConst.NameOf(key), World.Current.Root, made =>
            {
                if (made != null) (instantiationParams ?? AAResourcesManager.DefaultInstantParam)?.Apply(made);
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
            foreach (var (address, task) in AAResourcesManager.LoadingTasks.ToArray())
                if (task.IsFinished) AAResourcesManager.LoadingTasks.Remove(address);
        }
    }
}
