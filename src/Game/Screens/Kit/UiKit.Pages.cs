using Coralby.Engine;
using Coralby.Game.Art.Sea;
using Coralby.Game.Config;

namespace Coralby.Game.Screens;

// Builds the pages of the navigation bar.
public static partial class UiKit
{
    /// <summary>Heights of the navigation bar below a page, and of the title bar at its top.</summary>
    public const float PageFooterHeight = 130, PageHeaderHeight = 118;

    /// <summary>Builds a page with a title at the top, room for the navigation bar at the bottom, and water in the given colours.</summary>
    public static T BuildSeaPage<T>(Node parent, string title, WaterPalette water, Action<T, Node> build,
        float footerHeight = PageFooterHeight) where T : UIWindowBase, new()
    {
        var ui = Window<T>(parent);
        var page = ui.Node.Add("Page").Fill();
        // In a wide window, everything on the page is visible beside the game's area while the page slides.
        page.Attach(new AlphaGroup { CoversWindow = true });
        page.Sea(water);
        var body = page.Add("Body").Fill(0, footerHeight, 0, PageHeaderHeight);
        var head = AddHead(page, water);
        // Narrow enough for long titles to keep their distance from the counter.
        head.Title(title, 306, size: 50, colourBehind: water.WindowHeaderColour, x: 10, y: 6).Node.Name = "Title";
        build(ui, body);
        MoveInAndOut(page, UIAnimConfigEnum.MainMenu_In, UIAnimConfigEnum.MainMenu_Out);
        return ui;
    }

    /// <summary>Adds a page's water and empty title bar to another node. Returns null if the window isn't such a page.</summary>
    public static Node? CopyEmptyPage(UIWindowBase page, Node parent)
    {
        if (page.Node.Find<SeaBackground>()?.Water is not { } water) return null;
        var copy = parent.Add("Empty page").Fill();
        copy.Sea(water);
        AddHead(copy, water);
        return copy;
    }

    static Node AddHead(Node page, WaterPalette water)
    {
        var head = page.Top(PageHeaderHeight, "Head");
        var band = head.Picture(PictureLibrary.GetOrAdd($"page head {water.Name}",
            WaterArt.Surface(4500, PageHeaderHeight, water.WindowHeaderColour)));
        band.TakesTouch = band.CoversWindow = true;
        return head;
    }

    /// <summary>Adds a strip to a page's header, with room for counters to the left of the title and a round button to the right.</summary>
    public static Node AddCounterStrip(this Node body) => body.Parent!.Find("Head")!.Box(750, PageHeaderHeight, name: "Counters");
}
