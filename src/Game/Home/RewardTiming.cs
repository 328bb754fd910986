namespace Coralby.Game.Home;

/// <summary>
/// Timing of the rewards of a won deal on the home screen: first the items for mini-games, one after the other; then coins, diamonds and
/// experience. The sounds of the arrivals use the same times. All are in seconds.
/// </summary>
public static class RewardTiming
{
    /// <summary>Seconds from the arrival of one item at its button to that of the next.</summary>
    public const float MiniGameItemInterval = .15f;

    /// <summary>Seconds from the appearance of an item to its arrival.</summary>
    public const float MiniGameItemFlightTime = .6f;

    /// <summary>Seconds from the appearance of the coins until the first one reaches the counter.</summary>
    public const float CoinFlightTime = .8f;

    /// <summary>Maximum number of seconds from the appearance of the first item to that of the coins.</summary>
    public const float MaxDelayBeforeCoins = .4f;

    /// <summary>Seconds that the buttons take to slide in.</summary>
    public const float ButtonSlideInTime = .4f;

    /// <summary>Seconds from the arrival of the buttons to the first news, if there are no rewards to show.</summary>
    public const float PauseBeforeNews = .4f;

    /// <summary>Returns the seconds until the coins appear. The first coin arrives just after the last item, or earlier if there are many.</summary>
    public static float GetDelayBeforeCoins(int miniGameItemCount) =>
        miniGameItemCount == 0 ? 0 : Math.Clamp(MiniGameItemFlightTime + miniGameItemCount * MiniGameItemInterval - CoinFlightTime, 0,
            MaxDelayBeforeCoins);
}
