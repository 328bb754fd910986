namespace Coralby.Engine;

/// <summary>Something that ends when its owner is destroyed or the owner's node is deactivated: a routine, a lock on input.</summary>
public interface IOwnedActivity
{
    void HandleOwnerGone();
}

/// <summary>Routines and locks of a node or component.</summary>
sealed class OwnedActivities
{
    List<IOwnedActivity>? items;

    public void Add(IOwnedActivity item) => (items ??= []).Add(item);

    public void Remove(IOwnedActivity item) => items?.Remove(item);

    public void EndAll() => EndAll<IOwnedActivity>();

    public void EndAll<T>() where T : IOwnedActivity
    {
        if (items == null || items.Count == 0) return;
        foreach (var item in items.ToArray())
            if (item is T && items.Remove(item)) item.HandleOwnerGone();
    }
}
