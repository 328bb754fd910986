using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>Celebrates a great win.</summary>
public static class Confetti
{
    const float Lasts = 3, FromMiddle = 280;

    /// <summary>Lets scraps of paper fly up from both lower corners of the window, in front of everything in it.</summary>
    public static void ShowConfetti(this UIWindowBase window) =>
        window.Node.ShowConfetti("fx_Addlihua_fx", -window.World.Screen.Size.Y / 2, static effect => effect.ToFront());

    /// <summary>Lets scraps of paper fly up on both sides of the node's middle, behind what the node shows.</summary>
    /// <param name="foot">The height at which the scraps start.</param>
    public static void ShowConfetti(this Node node, string template, float foot, Action<Node>? then = null)
    {
        foreach (var x in (ReadOnlySpan<float>)[-FromMiddle, FromMiddle])
            node.ShowEffect(template, Lasts, effect =>
            {
                if (effect == null) return;
                effect.Position = new(x, foot);
                then?.Invoke(effect);
            });
    }
}
