using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>Something great was won.</summary>
public static class Feast
{
    const float Lasts = 3, FromMiddle = 280;

    /// <summary>Scraps of paper fly up from both lower corners of the window, in front of all that it shows.</summary>
    public static void ShowFeast(this UIWindowBase window)
    {
        var foot = -window.World.Screen.Size.Y / 2;
        foreach (var x in (ReadOnlySpan<float>)[-FromMiddle, FromMiddle])
            window.Node.ShowEffect("fx_Addlihua_fx", Lasts, effect =>
            {
                if (effect == null) return;
                effect.Position = new(x, foot);
                effect.ToFront();
            });
    }
}
