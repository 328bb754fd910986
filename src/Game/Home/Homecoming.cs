namespace Coralby.Game.Home;

/// <summary>
/// When the home screen shows what a won deal has brought: first the finds, one after the other, then coins, diamonds and experience. The sounds of
/// the arrivals keep the same time. All in seconds.
/// </summary>
public static class Homecoming
{
    /// <summary>From one find's arrival at its button to the next.</summary>
    public const float Beat = .15f;

    /// <summary>From when a find shows itself to its arrival.</summary>
    public const float FindFlight = .6f;

    /// <summary>From when coins show themselves until the first reaches its counter.</summary>
    public const float CoinFlight = .8f;

    /// <summary>Coins show themselves at last so long after the first find: nobody waits longer for many.</summary>
    public const float LongestLead = .4f;

    /// <summary>In which the buttons come in.</summary>
    public const float Arrives = .4f;

    /// <summary>How long the screen then stands before the first news covers it, if nothing flies in.</summary>
    public const float Stands = .4f;

    /// <summary>When the coins appear after a number of finds: the first coin arrives just after the last find.</summary>
    public static float CoinsAfter(int finds) =>
        finds == 0 ? 0 : Math.Clamp(FindFlight + finds * Beat - CoinFlight, 0, LongestLead);
}
