using Coralby.Engine;
using Coralby.Game.Art.Sea;
using Coralby.Game.Config;

namespace Coralby.Game.Screens;

// Pages of the navigation bar.
public static partial class UiKit
{
    /// <summary>The room at the foot of a page that belongs to the navigation bar, and the band with the title.</summary>
    public const float PageFooterHeight = 130, PageHeaderHeight = 118;

    /// <summary>A page that the navigation bar opens, with a title and water in its own colours. The body lies between title and bar.</summary>
    public static T BuildSeaPage<T>(Node parent, string title, WaterPalette water, Action<T, Node> build,
        float footerHeight = PageFooterHeight) where T : UIWindowBase, new()
    {
        var ui = Window<T>(parent);
        var page = ui.Node.Add("Page").Fill();
        page.Sea(water);
        var body = page.Add("Body").Fill(0, footerHeight, 0, PageHeaderHeight);
        var head = page.Top(PageHeaderHeight, "Head");
        var band = head.Picture(PictureLibrary.GetOrAdd($"page head {water.Name}",
            WaterArt.Surface(4500, PageHeaderHeight, water.WindowHeaderColour)));
        band.TakesTouch = band.CoversWindow = true;
        // Narrow enough for long titles to keep their distance from the counter.
        head.Title(title, 306, size: 50, colourBehind: water.WindowHeaderColour, x: 10, y: 6).Node.Name = "Title";
        build(ui, body);
        MoveInAndOut(page, UIAnimConfigEnum.MainMenu_In, UIAnimConfigEnum.MainMenu_Out);
        return ui;
    }

    /// <summary>Adds a strip over a page's title, with room for counters at its left end and a round button at its right.</summary>
    public static Node AddCounterStrip(this Node body) => body.Parent!.Find("Head")!.Box(750, PageHeaderHeight, name: "Counters");
}
