using Coralby.Engine;

namespace Coralby.Game.Home;

/// <summary>The loading bar. It moves towards its target at its own pace, never back, and tells once when it is full.</summary>
public sealed partial class LoadingProcessItem : Component, IFrame
{
    const float MIN_VALUE = 0.07f, SPEED = 0.4f, HeadFrom = 0.15f;

    Action? finishCallBack;
    float cur;
    bool isFinish;

    public float target { get; private set; }

    /// <summary>Part of the whole that shows.</summary>
    public float Shown => cur;

    public void Init(Action? finish)
    {
        finishCallBack = finish;
        target = MIN_VALUE;
        cur = 0;
        isFinish = false;
        Show();
    }

    public void SetTarget(int current, int maximum) => target = current >= maximum ? 1 : Math.Max(MIN_VALUE, current / (float)maximum);

    public void Frame()
    {
        if (isFinish) return;
        // A target may be lower than the last one; what was reached stays.
        cur = Math.Max(cur, Math.Min(target, cur + World.FrameTime * SPEED));
        Show();
        if (cur < 1) return;
        isFinish = true;
        finishCallBack?.Invoke();
    }

    void Show()
    {
        progressBar.Show(cur);
        barHeadPoint.Active = cur > target * HeadFrom;
        barHeadPoint.X = progressBar.Node.Width * (cur - 0.5f);
    }
}
