using System.Globalization;
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Framework;

namespace Coralby.Game.Screens;

/// <summary>Shows how long something still lasts, and calls back when it is over.</summary>
public sealed partial class SimpleCountDown : Component
{
    Routine? timer;
    DateTime completeTime;
    Action? onComplete;
    string countDownFinishedTip = "";
    bool updateEnabled = true;

    public Text text { get; set; } = null!;

    /// <summary>Counts to the end of an event, and then says that it is over.</summary>
    public void InitForEvent(DateTime endTime, Action? onFinished = null) =>
        Init(endTime, onFinished, finishedText: TextConfigManager.GetText("countdown_finished"));

    /// <summary>
    /// Counts down to a local time. Each call starts a new countdown. At the end, the text is <paramref name="finishedText"/>, or else "00:00:00" in
    /// <paramref name="timeFormat"/>, for example "Time: {0}".
    /// </summary>
    public void Init(DateTime endTime, Action? onFinished, int updateIntervalSeconds = 1, string timeFormat = "", string finishedText = "")
    {
        var nothing = timeFormat.Length > 0 ? string.Format(CultureInfo.InvariantCulture, timeFormat, "00:00:00") : "00:00:00";
        completeTime = endTime;
        onComplete = onFinished;
        updateEnabled = true;
        countDownFinishedTip = finishedText.Length > 0 ? finishedText : nothing;
        timer?.Stop();
        // Otherwise a hidden countdown would come back with its old text.
        ShowRemainingTime();
        // A routine of the world, since one of this component would end when it is hidden. The countdown has to go on when it is shown again.
        timer = World.Routines.Run(Count(Math.Max(1, updateIntervalSeconds)), $"count-down of {Node.Name}");
    }

    public override void Reset() => timer?.Stop();

    protected override void Destroyed() => timer?.Stop();

    protected override void Enabled() => World.LanguageChanged += OnLanguageChanged;

    protected override void Disabled() => World.LanguageChanged -= OnLanguageChanged;

    void OnLanguageChanged()
    {
        if (timer is { HasEnded: false }) UpdateTime();
    }

    IEnumerator<Wait> Count(int updateIntervalSeconds)
    {
        // The callback never runs within Init, because it may start the next countdown.
        if (UpdateTime()) yield return Wait.Frame;
        else
            do yield return Wait.RealSeconds(updateIntervalSeconds);
            while (!UpdateTime());
        onComplete?.Invoke();
    }

    /// <summary>Updates the text if it is visible. Returns true when the time is over.</summary>
    bool UpdateTime() => Node.ActiveInTree && updateEnabled && ShowRemainingTime();

    /// <summary>Updates the text. Returns true when the time is over.</summary>
    bool ShowRemainingTime()
    {
        var rest = completeTime - World.Clock.Local;
        var isOver = rest <= TimeSpan.Zero;
        text.Value = isOver ? countDownFinishedTip : ToolDateTime.GetTimeCountDownStringWithDay(rest);
        return isOver;
    }
}
