using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>Loads things by address. Every request is answered once; nothing means that it failed.</summary>
public static class AAResourcesManager
{
    internal sealed class State
    {
        public PlacementParams? DefaultInstantParam { get; set; }
    }

    internal static State Here => World.Current.Service<State>();

    /// <summary>Where a new instance goes when its caller names no place. Nothing: where its template puts it.</summary>
    public static PlacementParams? DefaultInstantParam => Here.DefaultInstantParam;

    /// <summary>Also gives pictures, whose pixels may still have to be painted, and sounds as a <see cref="Voice"/>.</summary>
    public static void LoadAssetAsync<T>(string address, Action<T?, string>? callBack, bool isSync) where T : class
    {
        var (name, sounds) = (AAConst.NameOf(address), World.Current.Sounds);
        if (typeof(T) == typeof(Picture)) callBack?.Invoke(Pictures.Has(name) ? Pictures.Get(name) as T : null, address);
        else if (typeof(T) == typeof(Voice)) callBack?.Invoke(sounds.Library.Has(name) ? sounds.Get(name) as T : null, address);
        else World.Current.Assets.Load<T>(name, asset => callBack?.Invoke(asset, address));
    }
}
