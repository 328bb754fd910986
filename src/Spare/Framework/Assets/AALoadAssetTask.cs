using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>A task that is updated repeatedly until it has finished.</summary>
public interface IUpdateable
{
    void Update();

    bool IsFinished { get; set; }
}

/// <summary>Loads an asset for any number of callers. Their callbacks run in the first update after loading has ended.</summary>
public class AALoadAssetTask<T> : IUpdateable where T : class
{
    readonly List<Action<T?, string>> callBacks = [];
    bool isLoaded;

    public string Address { get; private set; } = "";

    /// <summary>The loaded asset; null before loading has ended, and after a failure.</summary>
    public T? Result { get; private set; }

    public virtual bool IsFinished { get; set; }

    /// <summary>Starts loading an asset. Removes all callbacks first, so they have to be added after this call.</summary>
    public void Load(string address)
    {
        Clear();
        Address = address;
        AAResourcesManager.LoadAssetAsync<T>(address, (asset, loadedAddress) =>
        {
            if (loadedAddress == Address) (Result, isLoaded) = (asset, true);
        }, isSync: false);
    }

    public void Add(Action<T?, string> callBack) => callBacks.Add(callBack);

    /// <summary>Resets the task, so that it can be used again.</summary>
    public virtual void Clear()
    {
        callBacks.Clear();
        (Address, Result, isLoaded, IsFinished) = ("", null, false, false);
    }

    public virtual void Update()
    {
        if (IsFinished || !isLoaded) return;
        IsFinished = true;
        foreach (var callBack in callBacks.ToArray()) callBack(Result, Address);
        callBacks.Clear();
    }
}

public sealed class AALoadStageObjectTask : AALoadAssetTask<Func<Node, Component>>;

public sealed class AALoadSpriteTask : AALoadAssetTask<Picture>;

public sealed class AALoadTextAssetTask : AALoadAssetTask<string>;
