namespace Coralby.Desktop;

/// <summary>How far the game moves on in each frame: as far as the clock, but in steps as even as the display's.</summary>
sealed class EvenSteps
{
    const double Longest = 0.25;

    /// <summary>Frames over which a new pace is taken up.</summary>
    const int Memory = 16;

    /// <summary>How long frames take, relative to what the game aims at: 1.2 on a display of 50 hertz.</summary>
    double usual = 1;

    /// <param name="seconds">Since the last frame.</param>
    /// <param name="frame">The seconds that the game aims at.</param>
    public double Next(double seconds, double frame)
    {
        if (Math.Abs(seconds - frame) >= frame / 3) return Math.Min(seconds, Longest);
        // Small differences come from the display or the system's timer, not from the game. Their mean loses no time.
        usual += (seconds / frame - usual) / Memory;
        return frame * usual;
    }
}
