using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>Loads assets by address. Each callback runs exactly once, with null on failure.</summary>
public static class AAResourcesManager
{
    internal sealed class State
    {
        public PlacementParams? DefaultInstantParam { get; set; }
    }

    internal static State Current => World.Current.GetService<State>();

    /// <summary>The placement of new instances for which the caller specifies none. If it is null, they stay where they were created.</summary>
    public static PlacementParams? DefaultInstantParam => Current.DefaultInstantParam;

    /// <summary>Loads an asset of any type. A picture may still have to be painted. A sound is loaded as a <see cref="PlayableSound"/>.</summary>
    public static void LoadAssetAsync<T>(string address, Action<T?, string>? callBack, bool isSync) where T : class
    {
        var (name, sounds) = (AAConst.GetAssetName(address), World.Current.Sounds);
        if (typeof(T) == typeof(Picture)) callBack?.Invoke(PictureLibrary.Has(name) ? PictureLibrary.Get(name) as T : null, address);
        else if (typeof(T) == typeof(PlayableSound)) callBack?.Invoke(sounds.Library.Has(name) ? sounds.CreateSound(name) as T : null, address);
        else World.Current.Assets.Load<T>(name, asset => callBack?.Invoke(asset, address));
    }
}
