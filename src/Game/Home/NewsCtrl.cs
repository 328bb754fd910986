using Coralby.Game.Framework;
using Coralby.Game.Player;

namespace Coralby.Game.Home;

/// <summary>What has happened in the game and is told once on the home screen. The numbers are saved.</summary>
public enum GameNews
{
    Hunt = 1, SaveFish = 2, Puzzle = 3, OceanPass = 4, Dice = 5, RareFish = 6,

    /// <summary>A box is reached, balls want to be drawn.</summary>
    PuzzleBox = 11, ManyBalls = 12,
}

/// <summary>Keeps what the home screen has yet to tell, over many visits if need be. Nothing waits for it: it is only told.</summary>
public sealed partial class NewsCtrl : BaseRecordCtrl<NewsSaveData>
{
    public override string SaveContentKey => SaveModleName.NEWS;

    public bool HasPrizes => saveData.prizes.Count > 0;

    public void Add(GameNews news) => saveData.untold.Add(news);

    /// <summary>True once for each piece of news: it is told now.</summary>
    public bool Take(GameNews news)
    {
        if (!saveData.untold.Remove(news)) return false;
        return true;
    }

    /// <summary>The player owns this already, and will hear of it. A fish swims in its tank from now on.</summary>
    public void AddPrize(int itemId, int count)
    {
        saveData.prizes[itemId] = saveData.prizes.GetValueOrDefault(itemId) + count;
        if (ItemHelper.GetItemClass(itemId) == ItemClass.eFish) GameMain.Event.Broadcast(MessageEventName.FISH_GOT_NEW, itemId);
    }

    /// <summary>All prizes but fish: each of those has a window of its own.</summary>
    public List<CommonRewardItemData> TakePrizes() =>
        [.. saveData.prizes.Keys.Where(static id => ItemHelper.GetItemClass(id) != ItemClass.eFish).ToList().ConvertAll(Take)];

    /// <summary>0 without one.</summary>
    public int TakeFish()
    {
        var fish = saveData.prizes.Keys.FirstOrDefault(static id => ItemHelper.GetItemClass(id) == ItemClass.eFish);
        if (fish > 0) Take(fish);
        return fish;
    }

    CommonRewardItemData Take(int itemId)
    {
        saveData.prizes.Remove(itemId, out var count);
        return new(itemId, count);
    }
}

public sealed class NewsSaveData
{
    public int version = 1;
    public HashSet<GameNews> untold = [];

    /// <summary>Won items and how many.</summary>
    public Dictionary<int, int> prizes = [];
}
