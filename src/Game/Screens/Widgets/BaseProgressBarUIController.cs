using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;

namespace Coralby.Game.Screens;

public enum ProgressType { FillAmount, RectSize }

/// <summary>A progress bar with a label, a sound and a glow at its moving end.</summary>
public sealed partial class BaseProgressBarUIController : Component
{
    const float EmptyThreshold = 0.00001f;

    public Image? progressBar { get; set; }
    public Text? contentText { get; set; }
    public ProgressType progressType { get; set; }

    /// <summary>Shown while the bar moves.</summary>
    public Node? progressEffect { get; set; }

    public float minWidth { get; set; }
    public float maxWidth { get; set; }
    public float customAnimTime { get; set; } = 0.2f;
    public bool WithProgressSound { get; set; } = true;

    ProgressBar Bar => field ??= Node.GetOrAttach<ProgressBar>();

    public void SetAnimTime(float seconds) => customAnimTime = seconds;

    public void ShowProgressEffect(bool isShown)
    {
        if (progressEffect.Exists()) progressEffect.Active = isShown;
    }

    public void UpdateDisplayContent(string text)
    {
        if (contentText.Exists()) contentText.Value = text;
    }

    /// <summary>
    /// Shows a value from 0 to 1. The callback runs after the animation. Without an animation, it only runs if a RectSize bar becomes empty.
    /// </summary>
    public void UpdateProgress(float value, bool withAnim = false, Action? action = null)
    {
        if (!progressBar.Exists()) return;
        var isWidened = progressType == ProgressType.RectSize;
        if (isWidened) Bar.SetIndicator(progressBar.Node, minWidth, Math.Max(minWidth, maxWidth));
        else Bar.SetIndicator(progressBar);
        // With ProgressType.FillAmount, the effect doesn't move with the bar, and stays visible.
        Bar.Glow = isWidened ? progressEffect : null;
        if (isWidened && value < EmptyThreshold) Bar.Show(0, 0, action);
        else if (!withAnim) Bar.Show(value);
        else
        {
            ShowProgressEffect(true);
            if (WithProgressSound) SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_ProgressBar);
            Bar.Show(value, customAnimTime, action);
        }
    }
}
