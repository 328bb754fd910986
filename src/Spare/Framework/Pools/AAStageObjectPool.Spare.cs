/*
 * Adds static members to AAStageObjectPool for its root, readiness checks and recycling a node's
 * children.
 */
using Coralby.Engine;

namespace Coralby.Game.Framework;

public static class AAStageObjectPoolExtensions
{
    extension(AAStageObjectPool)
    {
        public static Node AAPoolRoot => AAStageObjectPool.Pool.Root;

        public static bool CheckObjectPreloadByKey(string keyName) => World.Current.Assets.Has(keyName) || PictureLibrary.Has(keyName)
            && PictureLibrary.Get(keyName).IsReady;

        /// <summary>Whether an asset is ready for use.</summary>
        public static bool CheckObjectPreloadByAddress(string address) => CheckObjectPreloadByKey(AAConst.GetAssetName(address));

        public static void RecycleAllChildren(Node parentNode)
        {
            // Counts down because recycling may take the child out of this list; the lower indexes
            // still to be visited stay valid.
            for (var i = parentNode.Children.Count - 1; i >= 0; i--) AAStageObjectPool.RecycleStageObject(parentNode.Children[i]);
        }
    }
}
