using Coralby.Engine;
using SkiaSharp;

namespace Coralby.Game.Screens;

// What the game itself doesn't call.
partial class NormalButtonTextRedPointController
{
    public void SetTextColor(SKColor colour)
    {
        if (buttonInfoLabel.Exists()) buttonInfoLabel.Tint = colour;
    }
}
