using System.Globalization;

namespace Coralby.Economy;

/// <summary>A player's earnings on one day, and their belongings at its end.</summary>
/// <param name="ReachedGoalCount">Number of goals reached in the ocean tour.</param>
/// <param name="Left">Number of fish in the shop, win dances and goals of the tour that the player still lacks.</param>
/// <param name="NextPurchasePrice">Price in coins of the cheapest new fish or win dance that can be bought; 0 if there is none.</param>
/// <param name="PurchaseCount">Number of fish kinds and win dances bought with coins so far.</param>
/// <param name="News">Fish, tanks, decorations, win dances and cards that the player got for the first time.</param>
public sealed record Day(int Number, int PlayerLevel, int EarnedCoins, int Coins, int Diamonds, int Fish, int FishKindCount, int TankCount,
    int ReachedGoalCount, int Left, int NextPurchasePrice, int PurchaseCount, IReadOnlyList<string> News);

/// <summary>The simulated days of one player, and how long the player waited for something new.</summary>
public sealed class PlayerHistory(IReadOnlyList<Day> days)
{
    const int Month = 30;

    public IReadOnlyList<Day> Days => days;

    /// <summary>The first day that ends with nothing new to buy for coins. Null if there is none.</summary>
    public Day? FirstDayWithoutOffers => days.FirstOrDefault(static day => day.NextPurchasePrice == 0);

    /// <summary>The longest wait for something new, in days, and the day on which it ended. 1 means something new every day.</summary>
    public (int Days, int Until) LongestWaitForNews => FindLongestWait(static (day, _) => day.News.Count > 0);

    /// <summary>The longest wait between two purchases of something new, in days, and the day on which it ended.</summary>
    public (int Days, int Until) LongestWaitBetweenPurchases =>
        FindLongestWait(static (day, before) => day.PurchaseCount > before.PurchaseCount || day.NextPurchasePrice == 0);

    /// <summary>The share of all coins earned so far that is unspent at the end of a day.</summary>
    public double GetUnspentCoinShare(int day) => days[day - 1].Coins / (double)days.Take(day).Sum(static past => past.EarnedCoins);

    public void Print(TextWriter to, Func<Day, bool> isShown)
    {
        to.WriteLine(" day level earned   coins diamonds fish kinds tanks goals left   next  new that day");
        foreach (var day in days.Where(isShown))
            to.WriteLine($"{day.Number,4} {day.PlayerLevel,5} {day.EarnedCoins,6} {day.Coins,7} {day.Diamonds,8} {day.Fish,4} {day.FishKindCount,5} {day.TankCount,5} {day.ReachedGoalCount,5} "
                + $"{day.Left,4} {day.NextPurchasePrice,6}  {string.Join(", ", day.News)}");
        var ((wait, waitsUntil), (saving, savesUntil)) = (LongestWaitForNews, LongestWaitBetweenPurchases);
        to.WriteLine($"Longest wait for anything new: {wait} days, until day {waitsUntil}; days without: {days.Count(static day => day.News.Count == 0)}");
        to.WriteLine($"Longest saving for something new: {saving} days, until day {savesUntil}");
        to.WriteLine($"Nothing new for coins from day: {(FirstDayWithoutOffers is { } last ? last.Number : "none")}");
        for (var month = Month; month <= days.Count; month += Month)
            to.WriteLine(string.Create(CultureInfo.InvariantCulture, $"Unspent of all coins earned by day {month}: {GetUnspentCoinShare(month):P0}"));
    }

    /// <param name="endsWait">Called with a day and the one before it. Returns whether the wait ends on that day.</param>
    (int Days, int Until) FindLongestWait(Func<Day, Day, bool> endsWait)
    {
        var ends = days.Zip(days.Skip(1)).Where(pair => endsWait(pair.Second, pair.First)).Select(static pair => pair.Second.Number);
        var all = ends.Prepend(1).Append(days.Count).ToList();
        return all.Zip(all.Skip(1), static (from, to) => (to - from, to)).Max();
    }
}
