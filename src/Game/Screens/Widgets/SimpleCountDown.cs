using System.Globalization;
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Framework;

namespace Coralby.Game.Screens;

/// <summary>Shows the remaining time, and calls back when it is over.</summary>
public sealed partial class SimpleCountDown : Component
{
    Routine? timer;
    Action? onComplete;
    string countDownFinishedTip = "";
    bool updateEnabled = true;

    /// <summary>In UTC, because summer time may begin or end before this time, and the player may travel.</summary>
    DateTime completeTime;

    public Text text { get; set; } = null!;

    /// <summary>Counts down to the end of an event, then shows that the event is over.</summary>
    public void InitForEvent(DateTime endTime, Action? onFinished = null) =>
        Init(endTime, onFinished, finishedText: TextConfigManager.GetText("countdown_finished"));

    /// <summary>
    /// Counts down to a local time, replacing any earlier countdown. At the end, it shows <paramref name="finishedText"/>, or if that is empty,
    /// "00:00:00" formatted with <paramref name="timeFormat"/>, such as "Time: {0}".
    /// </summary>
    public void Init(DateTime endTime, Action? onFinished, int updateIntervalSeconds = 1, string timeFormat = "", string finishedText = "")
    {
        var nothing = timeFormat.Length > 0 ? string.Format(CultureInfo.InvariantCulture, timeFormat, "00:00:00") : "00:00:00";
        completeTime = TimeUtil.GetUtcTimeFromLocal(endTime);
        onComplete = onFinished;
        updateEnabled = true;
        countDownFinishedTip = finishedText.Length > 0 ? finishedText : nothing;
        timer?.Stop();
        // Updates the text even if the countdown is hidden, so that it doesn't reappear with the old text.
        ShowRemainingTime();
        // Runs as a routine of the world, because hiding this component would end its own routines. The countdown must go on when it is shown again.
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
        // Not simply Clock.Utc: in the hour that the clocks repeat in autumn, both times must be converted alike.
        var rest = completeTime - TimeUtil.GetUtcTimeFromLocal(World.Clock.Local);
        var isOver = rest <= TimeSpan.Zero;
        text.Value = isOver ? countDownFinishedTip : ToolDateTime.GetTimeCountDownStringWithDay(rest);
        return isOver;
    }
}
