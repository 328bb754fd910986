using Coralby.Engine;
using SkiaSharp;

namespace Coralby.Game.Screens;

// Members that only previews or planned features need.
partial class NormalButtonTextRedPointController
{
    public void SetTextColor(SKColor colour)
    {
        if (buttonInfoLabel.Exists()) buttonInfoLabel.Tint = colour;
    }
}
