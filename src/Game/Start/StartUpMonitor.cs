using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game;

/// <summary>Watches the start until the first screen opens. If it makes no progress for 10 seconds, shows the player what is missing.</summary>
public sealed partial class StartUpMonitor : Component, IUpdate
{
    const double MaxSecondsWithoutProgress = 10;

    double lastProgressTime;
    string lastError = "", progressText = "";

    /// <summary>Called when the start has made progress.</summary>
    /// <param name="progress">How much of the start is done, 0 to 1.</param>
    public void ReportProgress(float progress)
    {
        lastProgressTime = World.RealTime;
        progressText = $"Loading stopped at {progress:0 %}.";
    }

    public void Update()
    {
        // The player can go on once a window is open, either the terms or the game itself.
        if (World.GetService<StartUp>().Presenter?.HasOpenWindow == true)
        {
            lastProgressTime = World.RealTime;
            if (World.SceneName == SceneSwitcher.Main) Node.Destroy();
        }
        var isStuck = World.RealTime - lastProgressTime > MaxSecondsWithoutProgress;
        if (isStuck != errorPanel.Active) ShowErrorPanel(isStuck);
    }

    protected override void Created()
    {
        ReportProgress(0);
        World.Log.Written += OnLogEntry;
    }

    protected override void Destroyed() => World.Log.Written -= OnLogEntry;

    void OnLogEntry(LogEntry entry)
    {
        if (entry.Level != LogLevel.Error) return;
        lastError = entry.Exception == null ? entry.Text : $"{entry.Text}: {entry.Exception.GetBaseException().Message}";
    }

    void ShowErrorPanel(bool isStuck)
    {
        errorPanel.Active = isStuck;
        if (!isStuck) return;
        var unmetRequirements = string.Join(", ", World.GetService<StartUp>().UnmetRequirements);
        var reason = World.SceneName == SceneSwitcher.Main ? "The first screen does not open." : progressText;
        if (unmetRequirements != "") reason = $"These parts are missing: {unmetRequirements}.";
        errorText.PlainText = lastError == "" ? reason : $"{reason}\n\n{lastError}";
        // A window that began to open may have locked the input.
        World.Input.ReleaseLocks();
        World.Log.Error($"The game does not start. {reason}");
    }
}
