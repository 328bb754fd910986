using Coralby.Engine;

namespace Coralby.Game.Home;

/// <summary>The loading bar. It fills towards its target at a fixed speed, jumps back to a lower one, and calls back once when it is full.</summary>
public sealed partial class LoadingProcessItem : Component, IUpdate
{
    const float MIN_VALUE = 0.07f, SPEED = 0.4f, BarHeadMinProgress = 0.15f;

    Action? finishCallBack;
    float cur;
    bool isFinish;

    public float target { get; private set; }

    public void Init(Action? onFinished)
    {
        finishCallBack = onFinished;
        target = MIN_VALUE;
        cur = 0;
        isFinish = false;
        Show();
    }

    public void SetTarget(int current, int maximum) => target = current >= maximum ? 1 : Math.Max(MIN_VALUE, current / (float)maximum);

    public void Update()
    {
        if (isFinish) return;
        cur = Math.Min(target, cur + World.FrameTime * SPEED);
        Show();
        if (cur < 1) return;
        isFinish = true;
        finishCallBack?.Invoke();
    }

    void Show()
    {
        progressBar.Show(cur);
        barHeadPoint.Active = cur > target * BarHeadMinProgress;
        barHeadPoint.X = progressBar.Node.Width * (cur - 0.5f);
    }
}
