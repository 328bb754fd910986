using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>Celebrates a great win.</summary>
public static class Confetti
{
    const float Duration = 3, BurstDistanceFromCentre = 280;

    /// <summary>Shoots confetti up from behind a popup, so that its texts stay readable, or from the lower corners of a full-screen window.</summary>
    public static void ShowConfetti(this UIWindowBase window)
    {
        // Directly behind the panel, because a window may have a picture of its own behind that.
        if (window.Node.Find("Panel") is { } panel) window.Node.ShowConfetti("fx_Addlihua_fx", 0, effect => effect.Index = panel.Index - 1);
        else window.Node.ShowConfetti("fx_Addlihua_fx", -window.World.Screen.Size.Y / 2, static effect => effect.MoveToFront());
    }

    /// <summary>Shoots confetti up on both sides of the node's centre, behind the node's content.</summary>
    /// <param name="bottomY">Vertical position at which the confetti starts.</param>
    public static void ShowConfetti(this Node node, string template, float bottomY, Action<Node>? then = null)
    {
        foreach (var x in (ReadOnlySpan<float>)[-BurstDistanceFromCentre, BurstDistanceFromCentre])
            node.ShowEffect(template, Duration, effect =>
            {
                if (effect == null) return;
                effect.Position = new(x, bottomY);
                then?.Invoke(effect);
            });
    }
}
