using Coralby.Game.Framework;
using Coralby.Game.Player;

namespace Coralby.Game.Home;

/// <summary>News that is shown once on the home screen. The values are saved as numbers.</summary>
public enum GameNews
{
    Hunt = 1, SaveFish = 2, Puzzle = 3, OceanPass = 4, Dice = 5, RareFish = 6, Treasure = 7,

    /// <summary>PuzzleBox: a box of the puzzle can be opened. ManyBalls: many balls can be drawn in the bingo.</summary>
    PuzzleBox = 11, ManyBalls = 12,

    /// <summary>News that is derived from other data. These values are only used to save when such news began to wait.</summary>
    EndOfTournament = 22, Prizes = 23, EndOfBingo = 24,
}

/// <summary>Keeps news until the home screen has shown it, over several visits if necessary. Showing it starts no event and pays no reward.</summary>
public sealed partial class NewsCtrl : BaseRecordCtrl<NewsSaveData>
{
    public override string SaveContentKey => SaveModleName.NEWS;

    /// <summary>
    /// The dates since which news that never expires has been waiting. Saved, because players who always quit after a deal see news only at startup.
    /// </summary>
    public Dictionary<int, DateTime> NewsWaitStartTimes => saveData.waitingSince;

    public bool HasUnshownPrizes => saveData.prizes.Count > 0;

    public void Add(GameNews news) => saveData.untold.Add(news);

    public bool Has(GameNews news) => saveData.untold.Contains(news);

    /// <summary>Removes a piece of news because it is shown now. Returns false if it wasn't there.</summary>
    public bool Remove(GameNews news) => saveData.untold.Remove(news);

    /// <summary>Adds a prize that the home screen has yet to show. The player owns it already; if it is a fish, it appears in its tank now.</summary>
    /// <param name="itemId">What was won.</param>
    /// <param name="count">How many.</param>
    /// <param name="gameNameKey">The key of the text that names the game or event that pays it.</param>
    public void AddPrize(int itemId, int count, string gameNameKey)
    {
        saveData.prizes[itemId] = saveData.prizes.GetValueOrDefault(itemId) + count;
        var games = saveData.from.GetValueOrDefault(itemId, "").Split(' ', StringSplitOptions.RemoveEmptyEntries);
        saveData.from[itemId] = string.Join(' ', games.Append(gameNameKey).Distinct());
        if (itemId == ItemConst.GoldID) gameCtrl.PlayerPropertyCtrl.ReservePrizeCoins(count);
        if (itemId == ItemConst.Diamond)
        {
            saveData.uncountedDiamonds += count;
            GameMain.Event.Broadcast(MessageEventName.DIAMOND_COUNT_CHANGED);
        }
        if (ItemHelper.GetItemClass(itemId) == ItemClass.eFish) GameMain.Event.Broadcast(MessageEventName.FISH_GOT_NEW, itemId);
    }

    /// <summary>Diamonds of prizes whose window hasn't opened yet. Counters leave them out until then.</summary>
    public int UnshownDiamondCount => Math.Min(saveData.uncountedDiamonds, saveData.prizes.GetValueOrDefault(ItemConst.Diamond));

    /// <summary>Lets counters show all diamonds from now on. Returns how many they had left out.</summary>
    public int TakeUnshownDiamondCount()
    {
        var count = saveData.uncountedDiamonds;
        saveData.uncountedDiamonds = 0;
        return count;
    }

    /// <summary>Removes and returns all prizes except fish, each of which has a window of its own.</summary>
    public List<CommonRewardItemData> TakePrizes() =>
        [.. saveData.prizes.Keys.Where(static id => ItemHelper.GetItemClass(id) != ItemClass.eFish).ToList().ConvertAll(Remove)];

    /// <summary>Returns the text keys of the games in which an item was won. An id of 0 stands for all items except fish.</summary>
    public IReadOnlyList<string> GetGameNameKeys(int itemId = 0) =>
        [.. saveData.from.Where(pair => itemId > 0 ? pair.Key == itemId : ItemHelper.GetItemClass(pair.Key) != ItemClass.eFish)
            .SelectMany(static pair => pair.Value.Split(' ')).Distinct()];

    /// <summary>Removes the next fish from the prizes and returns its id. 0 if there is none.</summary>
    public int TakeNextUnshownFishId()
    {
        var fish = NextUnshownFishId;
        if (fish > 0) Remove(fish);
        return fish;
    }

    /// <summary>The id of the next fish among the prizes. 0 if there is none.</summary>
    public int NextUnshownFishId => saveData.prizes.Keys.FirstOrDefault(static id => ItemHelper.GetItemClass(id) == ItemClass.eFish);

    CommonRewardItemData Remove(int itemId)
    {
        saveData.prizes.Remove(itemId, out var count);
        saveData.from.Remove(itemId);
        return new(itemId, count);
    }
}

public sealed class NewsSaveData
{
    public int version = 1;
    public HashSet<GameNews> untold = [];

    /// <summary>Keyed by the number of the news, because older versions of the game couldn't read an unknown name.</summary>
    public Dictionary<int, DateTime> waitingSince = [];

    /// <summary>Counts of the won items, by item id.</summary>
    public Dictionary<int, int> prizes = [];

    /// <summary>The number of diamonds in <see cref="prizes"/> that no counter has shown yet.</summary>
    public int uncountedDiamonds;

    /// <summary>Text keys of the games and events that paid an item, separated by spaces, by item id.</summary>
    public Dictionary<int, string> from = [];
}
