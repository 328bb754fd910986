using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Screens;
using SkiaSharp;

namespace Coralby.Game.MiniGames;

/// <summary>The picture above the ribbon of a prize window: a pile of treasure in front of a light.</summary>
static class PrizeDisplay
{
    public const float Width = 620, Height = 476;

    public static Node Add(UIWindowBase window, string name, string lightName, SKColor lightColour, string treasureName, Painting treasure)
    {
        var panel = window.Node.Find("Panel")!;
        panel.Y = -190;
        var display = panel.Box(0, 0, 0, Height / 2 + 96, name);
        display.Index = 1;
        display.Picture(PictureLibrary.GetOrAdd(lightName, WidgetArt.Glow(760, lightColour)), y: 140);
        display.Picture(PictureLibrary.GetOrAdd(treasureName, treasure), y: -22);
        return display;
    }
}
