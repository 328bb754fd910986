using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>Loads things by address. Every request is answered once; nothing means that it failed.</summary>
public static class AAResourcesManager
{
    const float FAR_AWARY_DISTANCE = 2000;

    /// <summary>Also gives pictures, whose pixels may still have to be painted.</summary>
    public static void LoadAssetAsync<T>(string address, Action<T?, string>? callBack, bool isSync) where T : class
    {
        var name = AAConst.NameOf(address);
        if (typeof(T) == typeof(Picture)) callBack?.Invoke(Pictures.Has(name) ? Pictures.Get(name) as T : null, address);
        else World.Current.Assets.Load<T>(name, asset => callBack?.Invoke(asset, address));
    }

    /// <summary>A place out of sight below a layer, from where the new instance is moved into view.</summary>
    public static PlacementParams FarAwayInstancetParamWithParent(Node parentLayer) => new(new(0, -FAR_AWARY_DISTANCE), Parent: parentLayer);
}
