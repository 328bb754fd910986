using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Screens;
using SkiaSharp;

namespace Coralby.Game.Aquarium;

/// <summary>The last row of the tour, which announces that there is more to come.</summary>
public sealed class OceanTourUpcomingItemView : Component
{
    public required Text goalNumberText { get; init; }

    public static OceanTourUpcomingItemView Build(Node parent)
    {
        var row = parent.Box(738, 300, name: "Later");
        row.Bubble(214, y: -10).Alpha = .75f;
        row.Picture(PictureLibrary.Get("fishtank_icon_comingsoon_wenhao"), 108, 144, 0, -4);
        row.Title("OceanTour_end", 640, y: -138, size: 32, colourBehind: Palette.Sea);
        // A tap does nothing, but the row reacts to it like its neighbours.
        row.MakeTappable().Init(static () => { });
        return row.Attach(new OceanTourUpcomingItemView { goalNumberText = row.AddRouteMarker(66, new(0xFF4C93AE), 0, 118) });
    }
}

static class OceanTourExtensions
{
    /// <summary>Adds a round marker for the number of a goal.</summary>
    public static Text AddRouteMarker(this Node parent, float size, SKColor colour, float x = 0, float y = 0)
    {
        var marker = parent.Box(size, size, x, y, "Marker");
        marker.Picture(PictureLibrary.GetOrAdd($"marker {size} {colour}", WidgetArt.Round(size, colour)), size, size);
        return marker.Title("", size - 12, y: 2, size: MathF.Round(size * .46f), colourBehind: colour);
    }

    /// <summary>Fills a node with a strip of the route.</summary>
    public static void PaintRoute(this Node node, SKColor colour, float opacity)
    {
        var image = node.Attach<Image>();
        image.TakesTouch = false;
        image.Picture = PictureLibrary.GetOrAdd($"way {colour} {opacity}", new(18, 60, c =>
        {
            var strip = Ink.Box(0, 0, 18, 60, 9);
            Ink.PaintLine(c, strip, SKColors.White.A(opacity * .9f), 5);
            Ink.FillShape(c, strip, colour.A(MathF.Min(1, opacity + .2f)));
            Ink.PaintLine(c, "M6,10 V50", Ink.Tone(colour, .5f).A(opacity), 4);
        }) { SliceMargins = Ink.UniformMargins(8), OuterMargins = Ink.UniformMargins(4) });
    }
}
