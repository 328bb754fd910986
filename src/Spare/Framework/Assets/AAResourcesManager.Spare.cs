using Coralby.Engine;

namespace Coralby.Game.Framework;

public static class AAResourcesManagerExtensions
{
    const float FAR_AWARY_DISTANCE = 2000;

    sealed class State
    {
        public readonly Dictionary<string, IUpdateable> loadingTasks = [];
        public PlacementParams? farAwayInstantInstantParam;
    }

    static State Current => World.Current.GetService<State>();

    extension(AAResourcesManager)
    {
        /// <summary>The tasks shared by several callers, by address. The code that adds a task also has to update it.</summary>
        public static IDictionary<string, IUpdateable> LoadingTasks => Current.loadingTasks;

        /// <summary>A placement off-screen, for callers that move the new instance into view.</summary>
        public static PlacementParams? FarAwayInstantParameters => Current.farAwayInstantInstantParam;

        /// <summary>Removes all loading tasks. From now on, new instances without a placement are centred.</summary>
        public static void Init()
        {
            Current.loadingTasks.Clear();
            AAResourcesManager.Current.DefaultInstantParam = new(default);
            Current.farAwayInstantInstantParam = new(new(0, -FAR_AWARY_DISTANCE));
        }

        /// <summary>Creates an instance that doesn't belong to the pool. Without any placement, it stays where its template puts it.</summary>
        public static void InstanciateAsync(string key, Action<Node?>? callBack, PlacementParams? instantiationParams = null)
        {
            World.Current.Assets.Instantiate(AAConst.GetAssetName(key), World.Current.Root, made =>
            {
                if (made != null) (instantiationParams ?? AAResourcesManager.DefaultInstantParam)?.Apply(made);
                callBack?.Invoke(made);
            });
        }

        /// <summary>Destroys an instance. Returns false if it was already gone.</summary>
        public static bool ReleaseStageObject(Node? go)
        {
            if (!go.Exists()) return false;
            go.Destroy();
            return true;
        }

        /// <summary>Destroys an instance, or releases a loaded asset, which is created again when it is next used.</summary>
        public static void ReleaseAssetsRes(object asset)
        {
            if (asset is Node node) ReleaseStageObject(node);
            else World.Current.Assets.Release(asset);
        }

        public static void ReleaseAssets<T>(AALoadAssetTask<T> loadAssetTask) where T : class
        {
            if (loadAssetTask.Result is { } asset) ReleaseAssetsRes(asset);
        }

        /// <summary>Returns a placement off-screen in a layer, for callers that move the new instance into view.</summary>
        public static PlacementParams FarAwayInstancetParamWithParent(Node parentLayer) => new(new(0, -FAR_AWARY_DISTANCE), Parent: parentLayer);

        /// <summary>Removes the tasks that have finished.</summary>
        public static void ClearNoUsedTask()
        {
            foreach (var (address, task) in AAResourcesManager.LoadingTasks.ToArray())
                if (task.IsFinished) AAResourcesManager.LoadingTasks.Remove(address);
        }
    }
}
