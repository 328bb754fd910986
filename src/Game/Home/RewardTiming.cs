namespace Coralby.Game.Home;

/// <summary>
/// When the home screen shows the rewards of a won deal: first the items for events (the "finds"), one after the other; then coins, diamonds and
/// experience. The sounds of the arrivals use the same times. All are in seconds.
/// </summary>
public static class RewardTiming
{
    /// <summary>From the arrival of one find at its button to that of the next.</summary>
    public const float FindInterval = .15f;

    /// <summary>From the appearance of a find to its arrival.</summary>
    public const float FindFlight = .6f;

    /// <summary>From the appearance of the coins until the first one reaches the counter.</summary>
    public const float CoinFlight = .8f;

    /// <summary>The longest time from the appearance of the first find to that of the coins, however many finds there are.</summary>
    public const float MaxCoinDelay = .4f;

    /// <summary>How long the buttons take to come in.</summary>
    public const float ButtonsSlideIn = .4f;

    /// <summary>How long the screen then stands before the first news covers it, if nothing flies in.</summary>
    public const float PauseBeforeNews = .4f;

    /// <summary>When the coins appear after a number of finds: the first coin arrives just after the last find.</summary>
    public static float CoinDelay(int finds) =>
        finds == 0 ? 0 : Math.Clamp(FindFlight + finds * FindInterval - CoinFlight, 0, MaxCoinDelay);
}
