namespace Coralby.Engine;

// Lets a second world, such as a video, cover this one. Each world has its own time, input and sound.
public sealed partial class World
{
    Action? onOverlayWorldEnded;

    /// <summary>The world that covers this one, if any.</summary>
    public World? OverlayWorld { get; private set; }

    /// <summary>The world that the player sees and touches now.</summary>
    public World FrontWorld => OverlayWorld?.FrontWorld ?? this;

    /// <summary>
    /// Covers this world with another one from the next step on. This world is paused until the other one has quit;
    /// then <paramref name="onEnded"/> is called.
    /// </summary>
    public void ShowOverlayWorld(World overlayWorld, Action onEnded)
    {
        if (OverlayWorld != null) throw new InvalidOperationException("Another world already covers this one.");
        OverlayWorld = overlayWorld;
        onOverlayWorldEnded = onEnded;
        overlayWorld.Screen.Resize(Screen.SizeInPixels.X, Screen.SizeInPixels.Y);
        overlayWorld.Lifecycle.SendFocusState(Lifecycle.HasFocus);
        overlayWorld.Renderer.GraphicsContext = Renderer.GraphicsContext;
    }

    /// <summary>Quits the overlay world. Its result must be known before this world saves for the last time.</summary>
    void QuitOverlayWorld()
    {
        if (OverlayWorld is not { } overlayWorld) return;
        overlayWorld.Quit();
        RaiseOverlayWorldEnded();
    }

    /// <summary>Steps the overlay world. Returns false if there is none, so that this world may run.</summary>
    bool StepOverlayWorld(double seconds)
    {
        if (OverlayWorld is not { } overlayWorld) return false;
        Lifecycle.SetPause(true);
        overlayWorld.Step(seconds);
        if (!overlayWorld.HasQuit) return true;
        OverlayWorld = null;
        Input.TakeClickFrom(overlayWorld.Input);
        overlayWorld.Dispose();
        MarkChanged();
        Lifecycle.SetPause(false);
        // Called now rather than in the next step, because the player may close the program before that.
        RaiseOverlayWorldEnded();
        return true;
    }

    void RaiseOverlayWorldEnded()
    {
        var onEnded = onOverlayWorldEnded;
        onOverlayWorldEnded = null;
        Raise(onEnded, "End of the covering world");
    }
}
