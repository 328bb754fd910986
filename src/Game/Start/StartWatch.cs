using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game;

/// <summary>Goes with the start from the first picture to the first screen. When nothing moves on any more, it says what is missing.</summary>
public sealed partial class StartWatch : Component, IFrame
{
    const double LongestWait = 10;

    double lastProgress;
    string lastError = "", reached = "";

    /// <summary>The start goes on.</summary>
    /// <param name="part">How much of it is done: 0 to 1.</param>
    public void Reach(float part)
    {
        lastProgress = World.RealTime;
        reached = $"Loading stopped at {part:0 %}.";
    }

    public void Frame()
    {
        // A screen is there, and with it a way on for the player: the terms, or the game.
        if (World.Service<StartUp>().Presenter?.HasScreen == true)
        {
            lastProgress = World.RealTime;
            if (World.SceneName == SceneFlow.Main) Node.Destroy();
        }
        var isStuck = World.RealTime - lastProgress > LongestWait;
        if (isStuck != trouble.Active) ShowTrouble(isStuck);
    }

    protected override void Created()
    {
        Reach(0);
        World.Log.Written += Hear;
    }

    protected override void Destroyed() => World.Log.Written -= Hear;

    void Hear(LogEntry entry)
    {
        if (entry.Level != LogLevel.Error) return;
        lastError = entry.Exception == null ? entry.Text : $"{entry.Text}: {entry.Exception.GetBaseException().Message}";
    }

    void ShowTrouble(bool isStuck)
    {
        trouble.Active = isStuck;
        if (!isStuck) return;
        var missing = string.Join(", ", World.Service<StartUp>().Missing);
        var reason = missing != ""
            ? $"These parts are missing: {missing}." : World.SceneName == SceneFlow.Main ? "The first screen does not open." : reached;
        troubleText.PlainText = lastError == "" ? reason : $"{reason}\n\n{lastError}";
        // What began to open may have locked all touches.
        World.Input.ReleaseAll();
        World.Log.Error($"The game does not start. {reason}");
    }
}
