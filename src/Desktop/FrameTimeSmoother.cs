namespace Coralby.Desktop;

/// <summary>
/// Smooths the time step of each frame, so that motion is as even as the display's refresh. The smoothed steps still add up to the real time.
/// </summary>
sealed class FrameTimeSmoother
{
    /// <summary>In seconds. If a frame took longer, the rest of its time is ignored.</summary>
    const double MaxFrameSeconds = 0.25;

    /// <summary>The mean adapts to a change over about this many frames.</summary>
    const int AveragedFrameCount = 16;

    /// <summary>Mean duration of a frame relative to the target duration: 1.2 on a 50 Hz display.</summary>
    double frameTimeToTargetRatio = 1;

    /// <param name="elapsedSeconds">Time since the last frame.</param>
    /// <param name="frame">Target duration of a frame, in seconds.</param>
    public double Next(double elapsedSeconds, double frame)
    {
        if (Math.Abs(elapsedSeconds - frame) >= frame / 3) return Math.Min(elapsedSeconds, MaxFrameSeconds);
        // Small differences come from the display or the system's timer, not from the game. Averaging them loses no time overall.
        frameTimeToTargetRatio += (elapsedSeconds / frame - frameTimeToTargetRatio) / AveragedFrameCount;
        return frame * frameTimeToTargetRatio;
    }
}
