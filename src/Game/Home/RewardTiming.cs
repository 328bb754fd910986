namespace Coralby.Game.Home;

/// <summary>
/// When the home screen shows the rewards of a won deal: first the items for mini-games, one after the other; then coins, diamonds and
/// experience. The sounds of the arrivals use the same times. All are in seconds.
/// </summary>
public static class RewardTiming
{
    /// <summary>From the arrival of one item at its button to that of the next.</summary>
    public const float MiniGameItemInterval = .15f;

    /// <summary>From the appearance of an item to its arrival.</summary>
    public const float MiniGameItemFlightTime = .6f;

    /// <summary>From the appearance of the coins until the first one reaches the counter.</summary>
    public const float CoinFlightTime = .8f;

    /// <summary>The longest time from the appearance of the first item to that of the coins, however many items there are.</summary>
    public const float MaxDelayBeforeCoins = .4f;

    /// <summary>How long the buttons take to come in.</summary>
    public const float ButtonSlideInTime = .4f;

    /// <summary>How long the screen then stands before the first news covers it, if nothing flies in.</summary>
    public const float PauseBeforeNews = .4f;

    /// <summary>When the coins appear after a number of items: the first coin arrives just after the last item.</summary>
    public static float GetDelayBeforeCoins(int miniGameItemCount) =>
        miniGameItemCount == 0 ? 0 : Math.Clamp(MiniGameItemFlightTime + miniGameItemCount * MiniGameItemInterval - CoinFlightTime, 0,
            MaxDelayBeforeCoins);
}
