namespace Coralby.Desktop;

/// <summary>
/// Smooths the time step of each frame, so that motion is as even as the display's refresh. The smoothed steps still add up to the real time.
/// </summary>
sealed class FrameTimeSmoother
{
    /// <summary>In seconds. If a frame took longer, the rest of its time is ignored.</summary>
    const double MaxFrameSeconds = 0.25;

    /// <summary>Number of frames over which the mean follows a change.</summary>
    const int AveragedFrameCount = 16;

    /// <summary>Mean duration of a frame, relative to the one that the game aims at: 1.2 on a display of 50 hertz.</summary>
    double frameTimeToTargetRatio = 1;

    /// <param name="elapsedSeconds">Time since the last frame.</param>
    /// <param name="frame">Duration of a frame that the game aims at, in seconds.</param>
    public double Next(double elapsedSeconds, double frame)
    {
        if (Math.Abs(elapsedSeconds - frame) >= frame / 3) return Math.Min(elapsedSeconds, MaxFrameSeconds);
        // Small differences come from the display or the system's timer, not from the game. Using their mean loses no time.
        frameTimeToTargetRatio += (elapsedSeconds / frame - frameTimeToTargetRatio) / AveragedFrameCount;
        return frame * frameTimeToTargetRatio;
    }
}
