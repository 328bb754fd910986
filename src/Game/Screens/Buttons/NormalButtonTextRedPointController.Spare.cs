/*
 * Tints the button's label, or does nothing if there is none.
 */
using Coralby.Engine;
using SkiaSharp;

namespace Coralby.Game.Screens;

partial class NormalButtonTextRedPointController
{
    public void SetTextColor(SKColor colour)
    {
        if (buttonInfoLabel.Exists()) buttonInfoLabel.Tint = colour;
    }
}
