/*
 * Holds rewards for display, with the item's settings looked up by id on construction.
 */
using Coralby.Game.Config;

namespace Coralby.Game.Player;

/// <summary>A reward: an item, or just a picture, with its count.</summary>
public sealed partial class CommonRewardItemData
{
    /// <summary>
    /// The settings are looked up once, so setting ID later leaves config at the old item.
    /// </summary>
    public CommonRewardItemData(int id, int count, float scale = 1)
    {
        ID = id;
        Count = count;
        Scale = scale;
        config = ItemConfigMgr.GetItemConfig(id);
    }

    /// <summary>
    /// For a reward that is just a picture: ID stays 0 and config null, so IsNull is true.
    /// </summary>
    public CommonRewardItemData(string imageName, float imageScale, int count, float scale)
    {
        ImageName = imageName;
        ImageScale = imageScale;
        Count = count;
        Scale = scale;
    }

    public int ID { get; set; }
    public int Count { get; set; }
    public ItemConfig? config { get; set; }
    public string ImageName { get; set; } = "";
    public float ImageScale { get; set; }
    public float Scale { get; set; }
}

/// <summary>An item with a multiplier.</summary>
public sealed partial class CommonRewardItemDataWithTimes(int id, int times = 1)
{
    public int ID { get; set; } = id;
    /// <summary>
    /// Starts at 0, as the constructor takes no count; whoever creates the object sets it.
    /// </summary>
    public int Count { get; set; }
    public int Times { get; set; } = times;
    public ItemConfig config { get; set; } = ItemConfigMgr.GetItemConfig(id);
}
