/*
 * Builds dialogs directly from nodes: a window root with its panel, then a title, a close button
 * and buttons to put on it. Popup comes first, since it creates the panel that Title and
 * CloseButton are placed on. Title and the generic Button both get their text from Label and then
 * add their own fitting and outline.
 */
using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Common;
using SkiaSharp;

namespace Coralby.Game.Screens;

/// <summary>What all dialogs are made of.</summary>
static class DialogParts
{
    /// <summary>
    /// The clips find their target by the name that Popup gives the panel, so the root itself
    /// doesn't fade or scale. On opening, the panel is opaque after 0.15 seconds, while its scale
    /// still overshoots and settles until 0.3.
    /// </summary>
    static readonly Clip
        open = new Clip("Open", 0.3f).On("Panel").Alpha((0, 0), (0.15f, 1)).Scale((0, 0.8f), (0.3f, 1, Ease.OutBack)),
        close = new Clip("Close", 0.2f).On("Panel").Alpha((0, 1), (0.2f, 0)).Scale((0, 1), (0.2f, 0.9f, Ease.InQuad));

    /// <summary>The root of a window with a panel in its middle that pops up and away.</summary>
    public static (T Window, Node Panel) Popup<T>(Node parent, float width, float height) where T : UIWindowBase, new()
    {
        var root = parent.Add(typeof(T).Name).Fill();
        var window = root.Attach<T>();
        root.Attach<Canvas>();
        UIWindowBaseAnimation.Add(root, open, close);
        var panel = root.Add("Panel").Place(0, 0, width, height);
        panel.Attach<Group>();
        panel.Attach<Image>().Picture = Pictures.Of("window", Ui.Window(400, 300));
        return (window, panel);
    }

    public static Text Title(Node panel)
    {
        // The width is read from the panel once, so the panel must have its size by now: a panel
        // of 620 leaves 450 for the title, which keeps long titles clear of the close button.
        var title = Label(panel.Add("Title").Place((0.5f, 1), (0, -47), (panel.Width - 170, 70)), 46, SKColors.White);
        title.Fit(46, 26);
        title.Look = TextLook.Outlined(Ink.Tone(Palette.Sky, -.55f));
        return title;
    }

    public static EventButtonController CloseButton(Node panel)
    {
        // Anchored to the upper right corner, so the button doesn't depend on the panel's width as
        // the title does.
        var node = panel.Add("Close").Place((1, 1), (-22, -18), (78, 78));
        node.Attach<Image>().Picture = Pictures.Of("close button", Ui.Round(78, Palette.Coral, "close"));
        return node.Attach<EventButtonController>();
    }

    public static NormalButtonController Button(Node parent, string name, SKColor colour, Vector2 position, float width)
    {
        var button = Button<NormalButtonController>(parent, name, colour, position, width);
        // Finds the label that the generic overload has just added below the button. No key is
        // passed there, so the caller has to supply the text.
        button.buttonInfoLabel = button.Node.Below<Text>();
        return button;
    }

    /// <summary>
    /// The position counts from the middle of the parent's lower edge. Without a key, no
    /// StyledTextBind is attached and the label gets no text here.
    /// </summary>
    public static T Button<T>(Node parent, string name, SKColor colour, Vector2 position, float width, string? key = null) where T : BaseButtonColtroller, new()
    {
        const float height = 100;
        var node = parent.Add(name).Place((0.5f, 0), (position.X, position.Y), (width, height));
        // The key holds the colour because only that varies between these pictures: they are
        // painted 200 wide whatever the button's width.
        node.Attach<Image>().Picture = Pictures.Of($"button {colour}", Ui.Button(200, height, colour));
        var text = Label(node.Add("Text").Fill(20, 6, 20, 0), 42, SKColors.White);
        text.Fit(42, 20);
        text.Look = TextLook.Outlined(Ui.Outline(colour));
        if (key != null) text.Node.Attach<StyledTextBind>().Key = key;
        return node.Attach<T>();
    }

    public static Text Label(Node node, float size, SKColor? colour = null)
    {
        var text = node.Attach<Text>();
        (text.Size, text.Tint) = (size, colour ?? Palette.Text);
        return text;
    }
}
