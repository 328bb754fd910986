using Coralby.Game.Framework;
using Coralby.Game.Player;

namespace Coralby.Game.Home;

/// <summary>What has happened in the game and is told once on the home screen. The numbers are saved.</summary>
public enum GameNews
{
    Hunt = 1, SaveFish = 2, Puzzle = 3, OceanPass = 4, Dice = 5, RareFish = 6, Treasure = 7,

    /// <summary>A box is reached, balls want to be drawn.</summary>
    PuzzleBox = 11, ManyBalls = 12,

    /// <summary>Other records know of these. Here is only kept since when they wait.</summary>
    EndOfTournament = 22, Prizes = 23, EndOfBingo = 24,
}

/// <summary>Keeps what the home screen has yet to tell, over many visits if need be. Nothing waits for it: it is only told.</summary>
public sealed partial class NewsCtrl : BaseRecordCtrl<NewsSaveData>
{
    public override string SaveContentKey => SaveModleName.NEWS;

    /// <summary>Since when news without an end waits to be told. It is saved: who always closes the game on a deal's results hears it only at a start.</summary>
    public Dictionary<int, DateTime> WaitingSince => saveData.waitingSince;

    public bool HasPrizes => saveData.prizes.Count > 0;

    public void Add(GameNews news) => saveData.untold.Add(news);

    public bool Has(GameNews news) => saveData.untold.Contains(news);

    /// <summary>True once for each piece of news: it is told now.</summary>
    public bool Take(GameNews news) => saveData.untold.Remove(news);

    /// <summary>The player owns this already, and will hear of it. A fish swims in its tank from now on.</summary>
    /// <param name="itemId">What was won.</param>
    /// <param name="count">How many.</param>
    /// <param name="from">The text that names the game or event that pays it.</param>
    public void AddPrize(int itemId, int count, string from)
    {
        saveData.prizes[itemId] = saveData.prizes.GetValueOrDefault(itemId) + count;
        var games = saveData.from.GetValueOrDefault(itemId, "").Split(' ', StringSplitOptions.RemoveEmptyEntries);
        saveData.from[itemId] = string.Join(' ', games.Append(from).Distinct());
        if (itemId == ItemConst.GoldID) gameCtrl.PlayerPropertyCtrl.SetAside(count);
        if (itemId == ItemConst.Diamond)
        {
            saveData.uncountedDiamonds += count;
            GameMain.Event.Broadcast(MessageEventName.DIAMOND_COUNT_CHANGED);
        }
        if (ItemHelper.GetItemClass(itemId) == ItemClass.eFish) GameMain.Event.Broadcast(MessageEventName.FISH_GOT_NEW, itemId);
    }

    /// <summary>Diamonds of prizes whose window has yet to open: counters leave them out before.</summary>
    public int UncountedDiamonds => Math.Min(saveData.uncountedDiamonds, saveData.prizes.GetValueOrDefault(ItemConst.Diamond));

    /// <summary>Counters show all diamonds from now on. Answers with how many they have left out.</summary>
    public int CountDiamonds()
    {
        var count = saveData.uncountedDiamonds;
        saveData.uncountedDiamonds = 0;
        return count;
    }

    /// <summary>All prizes but fish: each of those has a window of its own.</summary>
    public List<CommonRewardItemData> TakePrizes() =>
        [.. saveData.prizes.Keys.Where(static id => ItemHelper.GetItemClass(id) != ItemClass.eFish).ToList().ConvertAll(Take)];

    /// <summary>The texts that name what all prizes but fish are for, or what one of them is for.</summary>
    public IReadOnlyList<string> GetGames(int itemId = 0) =>
        [.. saveData.from.Where(pair => itemId > 0 ? pair.Key == itemId : ItemHelper.GetItemClass(pair.Key) != ItemClass.eFish)
            .SelectMany(static pair => pair.Value.Split(' ')).Distinct()];

    /// <summary>0 without one.</summary>
    public int TakeFish()
    {
        var fish = NextFish;
        if (fish > 0) Take(fish);
        return fish;
    }

    /// <inheritdoc cref="TakeFish"/>
    public int NextFish => saveData.prizes.Keys.FirstOrDefault(static id => ItemHelper.GetItemClass(id) == ItemClass.eFish);

    CommonRewardItemData Take(int itemId)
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

    /// <summary>By the number of the news: an older program couldn't read a name that it doesn't know.</summary>
    public Dictionary<int, DateTime> waitingSince = [];

    /// <summary>Won items and how many.</summary>
    public Dictionary<int, int> prizes = [];

    /// <summary>How many of the diamonds among them no counter has shown yet.</summary>
    public int uncountedDiamonds;

    /// <summary>The texts that name the games that paid them, with spaces between.</summary>
    public Dictionary<int, string> from = [];
}
