namespace Coralby.Engine;

// A second, small world above this one, such as a video, with its own time, input and sound.
public sealed partial class World
{
    Action? afterAbove;

    /// <summary>The world that covers this one, if any.</summary>
    public World? Above { get; private set; }

    /// <summary>The world that the player sees and touches now.</summary>
    public World Front => Above?.Front ?? this;

    /// <summary>
    /// Covers this world from the next step on. It is paused until the other one has quit; then it goes on,
    /// and <paramref name="ended"/> is called.
    /// </summary>
    public void Cover(World above, Action ended)
    {
        if (Above != null) throw new InvalidOperationException("Another world already covers this one.");
        Above = above;
        afterAbove = ended;
        above.Screen.Resize(Screen.Pixels.X, Screen.Pixels.Y);
        above.Notices.SendFocus(Notices.HasFocus);
        above.Renderer.Card = Renderer.Card;
    }

    /// <summary>Quits the covering world. Its result must be known before this world saves for the last time.</summary>
    void EndAbove()
    {
        if (Above is not { } above) return;
        above.Quit();
        RaiseAboveEnded();
    }

    /// <summary>Steps the covering world. Returns false if there is none, and this world may run.</summary>
    bool StepAbove(double seconds)
    {
        if (Above is not { } above) return false;
        Notices.SetPause(true);
        above.Step(seconds);
        if (!above.HasQuit) return true;
        Above = null;
        Input.TakeOverClick(above.Input);
        above.Dispose();
        MarkChanged();
        Notices.SetPause(false);
        // Called now rather than in the next step, because the player may close the program before that.
        RaiseAboveEnded();
        return true;
    }

    void RaiseAboveEnded()
    {
        var ended = afterAbove;
        afterAbove = null;
        Raise(ended, "End of the covering world");
    }
}
