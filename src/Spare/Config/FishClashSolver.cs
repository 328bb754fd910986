namespace Coralby.Game.Config;

/// <summary>Calculates how strong the player's fish can get in a round of the fish clash: at best, and by a greedy rule.</summary>
public static class FishClashSolver
{
    /// <summary>From this round on, always eating the smallest fish first must not be enough to win.</summary>
    public const int FirstHardRound = 10;

    /// <summary>
    /// Returns the greatest strength with which the fish can reach the shark. More strength is never a disadvantage, so the best result of each
    /// column leads to the best result of all.
    /// </summary>
    public static float FindBestFinalStrength(FishClashConfig round) => round.Columns.Aggregate((float)round.hero_initial, FindStrengthAfterColumn);

    /// <summary>
    /// Returns the greatest strength that the greedy rule reaches: eat the smallest fish first, and swallow bubbles either before all fish or when
    /// no fish is small enough.
    /// </summary>
    public static float FindGreedyFinalStrength(FishClashConfig round)
    {
        Func<(int Place, float Value), float>[] bubbleOrders = [static b => b.Value, static b => -b.Value, static b => b.Place, static b => -b.Place];
        return bubbleOrders.Max(order => Math.Max(GetFinalStrength(order, eatsBubblesFirst: false), GetFinalStrength(order, eatsBubblesFirst: true)));

        float GetFinalStrength(Func<(int, float), float> order, bool eatsBubblesFirst) =>
            round.Columns.Aggregate((float)round.hero_initial, (fishStrength, column) => EatGreedily(fishStrength, column, order, eatsBubblesFirst));
    }

    static float FindStrengthAfterColumn(float fishStrength, FishOrBubble[] column)
    {
        // Greatest strength for each set of eaten items, with one bit per item. A set comes after all its subsets, so a single pass is enough.
        var reached = new float[1 << column.Length];
        reached[0] = fishStrength;
        for (var eaten = 0; eaten < reached.Length; eaten++)
        {
            if (reached[eaten] == 0) continue;
            for (var i = 0; i < column.Length; i++)
            {
                var item = column[i];
                if ((eaten & 1 << i) != 0 || !item.IsBubble && reached[eaten] < item.Value) continue;
                ref var next = ref reached[eaten | 1 << i];
                next = Math.Max(next, item.IsBubble ? reached[eaten] * item.Value : reached[eaten] + item.Value);
            }
        }
        return reached.Max();
    }

    static float EatGreedily(float fishStrength, FishOrBubble[] column, Func<(int, float), float> order, bool eatsBubblesFirst)
    {
        var fish = new PriorityQueue<float, float>(column.Where(static item => !item.IsBubble).Select(static item => (item.Value, item.Value)));
        var bubbles = new Queue<float>(column.Select(static (item, place) => (item.IsBubble, Place: place, item.Value))
            .Where(static item => item.IsBubble).OrderBy(item => order((item.Place, item.Value))).Select(static item => item.Value));
        while (true)
        {
            var mayEat = !eatsBubblesFirst || bubbles.Count == 0;
            if (mayEat && fish.TryPeek(out var smallest, out _) && smallest <= fishStrength) fishStrength += fish.Dequeue();
            else if (bubbles.TryDequeue(out var times)) fishStrength *= times;
            else return fishStrength;
        }
    }
}
