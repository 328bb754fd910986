namespace Coralby.Engine;

// A second, small world above this one, such as a video, with its own time, input and sound.
public sealed partial class World
{
    Action? coveringWorldEnded;

    /// <summary>The world that covers this one, if any.</summary>
    public World? CoveringWorld { get; private set; }

    /// <summary>The world that the player sees and touches now.</summary>
    public World FrontWorld => CoveringWorld?.FrontWorld ?? this;

    /// <summary>
    /// Covers this world from the next step on. It is paused until the other one has quit; then it goes on,
    /// and <paramref name="ended"/> is called.
    /// </summary>
    public void CoverWith(World above, Action ended)
    {
        if (CoveringWorld != null) throw new InvalidOperationException("Another world already covers this one.");
        CoveringWorld = above;
        coveringWorldEnded = ended;
        above.Screen.Resize(Screen.SizeInPixels.X, Screen.SizeInPixels.Y);
        above.Lifecycle.SendFocus(Lifecycle.HasFocus);
        above.Renderer.GraphicsContext = Renderer.GraphicsContext;
    }

    /// <summary>Quits the covering world. Its result must be known before this world saves for the last time.</summary>
    void EndCoveringWorld()
    {
        if (CoveringWorld is not { } above) return;
        above.Quit();
        RaiseCoveringWorldEnded();
    }

    /// <summary>Steps the covering world. Returns false if there is none, and this world may run.</summary>
    bool StepCoveringWorld(double seconds)
    {
        if (CoveringWorld is not { } above) return false;
        Lifecycle.SetPause(true);
        above.Step(seconds);
        if (!above.HasQuit) return true;
        CoveringWorld = null;
        Input.TakeClickFrom(above.Input);
        above.Dispose();
        MarkChanged();
        Lifecycle.SetPause(false);
        // Called now rather than in the next step, because the player may close the program before that.
        RaiseCoveringWorldEnded();
        return true;
    }

    void RaiseCoveringWorldEnded()
    {
        var ended = coveringWorldEnded;
        coveringWorldEnded = null;
        Raise(ended, "End of the covering world");
    }
}
