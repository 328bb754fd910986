using Coralby.Engine;
using SkiaSharp;

namespace Coralby.Game.Screens;

// The game doesn't use these members.
partial class NormalButtonTextRedPointController
{
    public void SetTextColor(SKColor colour)
    {
        if (buttonInfoLabel.Exists()) buttonInfoLabel.Tint = colour;
    }
}
