namespace Coralby.Engine;

/// <summary>Something that ends when its owner is destroyed or the owner's node is deactivated: a routine, a lock on input.</summary>
public interface IOwned
{
    void HandleOwnerGone();
}

/// <summary>What a node or component owns.</summary>
sealed class OwnedItems
{
    List<IOwned>? items;

    public void Add(IOwned item) => (items ??= []).Add(item);

    public void Remove(IOwned item) => items?.Remove(item);

    public void EndAll() => EndAll<IOwned>();

    public void EndAll<T>() where T : IOwned
    {
        if (items == null || items.Count == 0) return;
        foreach (var item in items.ToArray())
            if (item is T && items.Remove(item)) item.HandleOwnerGone();
    }
}
