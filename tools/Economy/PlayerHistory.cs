using System.Globalization;

namespace Coralby.Economy;

/// <summary>What a player earned on one day, and what they have at its end.</summary>
/// <param name="ReachedGoalCount">How many goals of the ocean tour are reached.</param>
/// <param name="Left">How many fish of the shop, win dances and goals of the tour the player still lacks.</param>
/// <param name="NextPurchasePrice">The coins for the next new thing that can be bought; 0 when there is none.</param>
/// <param name="PurchaseCount">How many kinds of fish and win dances were bought so far for coins.</param>
/// <param name="News">Fish, tanks, decorations, win dances and cards that the player never had before.</param>
public sealed record Day(int Number, int PlayerLevel, int EarnedCoins, int Coins, int Diamonds, int Fish, int FishKindCount, int TankCount,
    int ReachedGoalCount, int Left, int NextPurchasePrice, int PurchaseCount, IReadOnlyList<string> News);

/// <summary>The days of one player, and how long they waited and saved for something new.</summary>
public sealed class PlayerHistory(IReadOnlyList<Day> days)
{
    const int Month = 30;

    public IReadOnlyList<Day> Days => days;

    /// <summary>The first day at whose end nothing new can be bought for coins. Null if there is none.</summary>
    public Day? FirstDayWithoutOffers => days.FirstOrDefault(static day => day.NextPurchasePrice == 0);

    /// <summary>The most days from one new thing to the next, and the day on which that wait ended. 1 means something new every day.</summary>
    public (int Days, int Until) LongestWaitForNews => FindLongestWait(static (day, _) => day.News.Count > 0);

    /// <summary>The most days from one purchase of something new to the next, and the day on which that wait ended.</summary>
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
