using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>Hides its node a while after it was shown.</summary>
public sealed class AutoaHideTip : Component
{
    const float StaySeconds = 4;

    Action? hidden;

    /// <summary>Takes who hears that it is hidden, by itself or by others.</summary>
    public void SetHideCallback(Action? callback) => hidden = callback;

    protected override void Enabled() => After(StaySeconds, () => Node.Active = false);

    protected override void Disabled() => hidden?.Invoke();
}
