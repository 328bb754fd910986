using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;

namespace Coralby.Game.Screens;

public enum ProgressType { FillAmount, RectSize }

/// <summary>A progress bar with a label, a sound and a glow that rides on its end.</summary>
public sealed class BaseProgressBarUIController : Component
{
    const float Nothing = 0.00001f;

    Tween? running;

    public Image? progressBar { get; set; }
    public Text? contentText { get; set; }
    public ProgressType progressType { get; set; }

    /// <summary>Seen while the bar moves.</summary>
    public Node? progressEffect { get; set; }

    public float minWidth { get; set; }
    public float maxWidth { get; set; }
    public float customAnimTime { get; set; } = 0.2f;
    public bool WithProgressSound { get; set; } = true;

    public float GetMaxWidth() => maxWidth;

    public void SetAnimTime(float seconds) => customAnimTime = seconds;

    public void ShowProgressEffect(bool isShown)
    {
        if (progressEffect.Exists()) progressEffect.Active = isShown;
    }

    public void UpdateDisplayContent(string text)
    {
        if (contentText.Exists()) contentText.Value = text;
    }

    public void PlayAnimOnDisplayContentChange()
    {
        if (contentText.Exists()) contentText.Node.Sequence().Add(contentText.Node.ScaleTo(1.6f, 0.12f)).Add(contentText.Node.ScaleTo(1, 0.12f));
    }

    /// <summary>Shows a value from 0 to 1. The action follows the movement; without one it runs only when a widened bar vanishes.</summary>
    public void UpdateProgress(float value, bool withAnim = false, Action? action = null)
    {
        if (!progressBar.Exists()) return;
        running?.Stop();
        var box = progressBar.Node;
        var isWidened = progressType == ProgressType.RectSize;
        if (isWidened)
        {
            box.Active = Math.Abs(value) > Nothing;
            if (!box.Active)
            {
                box.Width = 0;
                action?.Invoke();
                return;
            }
        }
        var width = Math.Clamp(maxWidth * value, minWidth, Math.Max(minWidth, maxWidth));
        if (!withAnim)
        {
            if (isWidened) box.Width = width;
            else progressBar.Filled = value;
            return;
        }
        ShowProgressEffect(true);
        if (WithProgressSound) SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_ProgressBar);
        running = isWidened ? Node.Vary(box.Width, width, customAnimTime, Widen) : progressBar.FillTo(value, customAnimTime);
        running.Then(() =>
        {
            if (isWidened) ShowProgressEffect(false);
            action?.Invoke();
        });
    }

    void Widen(float width)
    {
        var box = progressBar!.Node;
        box.Width = width;
        if (!progressEffect.Exists()) return;
        var (low, high) = box.Bounds;
        progressEffect.WorldPosition = box.PointToWorld(new Vector2(high.X, (low.Y + high.Y) / 2));
    }
}
