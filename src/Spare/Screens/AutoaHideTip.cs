using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>Hides its node 4 seconds after it was shown.</summary>
public sealed class AutoaHideTip : Component
{
    const float DisplaySeconds = 4;

    Action? hideCallback;

    /// <summary>Sets the callback for when the node is hidden, by this component or by other code.</summary>
    public void SetHideCallback(Action? callback) => hideCallback = callback;

    protected override void Enabled() => RunAfter(DisplaySeconds, () => Node.Active = false);

    protected override void Disabled() => hideCallback?.Invoke();
}
