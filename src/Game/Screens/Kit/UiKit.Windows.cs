using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Art.Sea;
using Coralby.Game.Config;
using Coralby.Game.Effects;

namespace Coralby.Game.Screens;

// Builds whole windows. A callback sets the window's fields and fills its body.
public static partial class UiKit
{
    // Plants for the lower corners of a celebration window.
    static Picture branchCoralPicture => PictureLibrary.GetOrAdd("celebration coral", new(170, 140, static c =>
    {
        SeaGardenArt.PaintBranchCoral(c, 70, 128, 1.1f, Palette.Coral);
        using (c.Transform(122, 104, .46f, 8)) Creatures.PaintStarfish(c, Palette.Gold);
    }) { OuterMargins = Ink.UniformMargins(6) });

    static Picture tubeCoralPicture => PictureLibrary.GetOrAdd("celebration tubes", new(170, 140, static c =>
    {
        SeaGardenArt.PaintTubeCoral(c, 108, 128, 1.15f, Palette.Violet);
        using (c.Transform(48, 104, .5f, -8)) Creatures.PaintShell(c, Palette.Pink);
    }) { OuterMargins = Ink.UniformMargins(6) });

    /// <summary>Builds a dialog with a title and a close button. The origin of its body is the centre.</summary>
    public static T BuildPopup<T>(Node parent, float width, float height, string title, Action<T, Node> build,
        ColourRole rimRole = ColourRole.Secondary) where T : UIWindowBase, new()
    {
        var ui = Window<T>(parent);
        var panel = ui.Node.Box(width, height, name: "Panel");
        Show(panel, PictureLibrary.GetOrAdd($"window {rimRole}", WidgetArt.Window(140, 340, rimRole.GetColour()))).TakesTouch = true;
        // Body and header follow the panel when its size changes.
        var body = panel.Add("Body").Fill(13, 13, 13, WidgetArt.HeaderHeight);
        build(ui, body);
        AddHeader(ui, panel, panel.Top(WidgetArt.HeaderHeight, "Head").Title(title, width - 190, size: 46, colourBehind: rimRole.GetColour(), y: -2),
            new(-34, -30));
        MoveInAndOut(panel, UIAnimConfigEnum.StandardPopup_In, UIAnimConfigEnum.StandardPopup_Out);
        return ui;
    }

    /// <summary>Builds a dialog for good news, with a ribbon across its upper edge and rays behind it.</summary>
    public static T BuildCelebration<T>(Node parent, float width, float height, string title, Action<T, Node> build,
        ColourRole rimRole = ColourRole.Secondary, ColourRole ribbonRole = ColourRole.Refuse) where T : UIWindowBase, new()
    {
        var ui = Window<T>(parent);
        var piece = ui.Node.Box(width, height, name: "Panel");
        piece.Rays(1100, y: height / 2 - 40);
        piece.AddPeepingFish("red guest", Palette.Coral, Palette.Gold, 1, -width / 2 - 16, height * .16f);
        piece.AddPeepingFish("blue guest", Palette.Sky, Palette.Lagoon, -1, width / 2 + 16, height * -.1f);
        // The panel follows the piece when its size changes.
        var panel = piece.Panel(width, height, rimRole: rimRole).Fill();
        var body = panel.Add("Body").Fill(14, 14, 14, 56);
        build(ui, body);
        panel.Picture(branchCoralPicture).Node.Place((0, 0), (34, 30), (170, 140));
        panel.Picture(tubeCoralPicture).Node.Place((1, 0), (-34, 26), (170, 140));
        AddHeader(ui, panel, panel.Top(0, "Head").Ribbon(title, width - 60, 104, y: -6, role: ribbonRole), new(0, 78)).SetCloseButtonShowState(false);
        MoveInAndOut(piece, UIAnimConfigEnum.BonusPopup_In, UIAnimConfigEnum.BonusPopup_Out);
        return ui;
    }

    /// <summary>Builds a full-screen window with a title and a close button at the top, and the body below them.</summary>
    public static T BuildPage<T>(Node parent, string title, Action<T, Node> build) where T : UIWindowBase, new()
    {
        const float head = 120;
        var ui = Window<T>(parent);
        var page = ui.Node.Add("Page").Fill();
        page.Sea(WaterPalette.Lagoon);
        var body = page.Add("Body").Fill(0, 0, 0, head);
        build(ui, body);
        var top = page.Top(head);
        AddHeader(ui, top, top.Title(title, 520, size: 50, colourBehind: Palette.Sea), new(-62, -60));
        MoveInAndOut(page, UIAnimConfigEnum.ScreenPopup_In, UIAnimConfigEnum.ScreenPopup_Out);
        return ui;
    }

    /// <summary>Keeps the height of a dialog's panel fitted to the content.</summary>
    public static void FitToContent(this UIWindowBase window, Node content, float margin = 34) =>
        window.Node.Find("Panel")!.Attach(new ContentHeightFitter { Content = content, Margin = WidgetArt.HeaderHeight + 13 + 2 * margin });

    /// <summary>Returns the header of a window, with its title and close button.</summary>
    public static BaseDialogUIController GetHeader(this UIWindowBase window) => window.Node.Find<BaseDialogUIController>()!;

    /// <summary>Builds an empty full-screen window, for windows with a design of their own.</summary>
    public static T Window<T>(Node parent) where T : UIWindowBase, new() => parent.Add(typeof(T).Name).Fill().Attach<T>();

    /// <summary>Lets a node of a window fade, grow or slide in when it opens, and out when it closes.</summary>
    public static void MoveInAndOut(Node movingNode, UIAnimConfigEnum show, UIAnimConfigEnum hide)
    {
        var group = movingNode.GetOrAttach<AlphaGroup>();
        // With an off-screen layer the node fades as a whole, so that nothing shines through its panels.
        movingNode.GetOrAttach<OffscreenLayer>();
        movingNode.Attach(new UIItemShowAnimation { animationType = show, alphaPoint = group, scalePoint = movingNode });
        movingNode.Attach(new UIItemHideAnimation { animationType = hide, alphaPoint = group, scalePoint = movingNode });
    }

    /// <summary>Adds a fish that looks out from behind a panel.</summary>
    static void AddPeepingFish(this Node parent, string name, SkiaSharp.SKColor colour, SkiaSharp.SKColor stripeColour, int direction, float x,
        float y)
    {
        const float size = 104;
        var image = parent.Picture(PictureLibrary.GetOrAdd(name,
            new(size, size, c => Creatures.PaintFish(c, colour, stripeColour, size / 2, size / 2, direction))
            { OuterMargins = Ink.UniformMargins(4) }), x: x, y: y);
        image.CoversWindow = true;
        image.Node.Animator.Add(new AnimationClip("Swim", 3.2f).Loop().Move((0, 0, 0), (1.6f, -direction * 14, 10, Ease.InOutSine),
            (3.2f, 0, 0, Ease.InOutSine)));
    }

    static BaseDialogUIController AddHeader(UIWindowBase ui, Node panel, Text title, Vector2 closeButtonPosition)
    {
        var close = panel.Close();
        close.Node.Place((1, 1), (closeButtonPosition.X, closeButtonPosition.Y), (76, 76));
        close.Init(ui.CloseView);
        return panel.Attach(new BaseDialogUIController { titleLabel = title, closeButtonCtrl = close });
    }
}
