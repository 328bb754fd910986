using Coralby.Engine;
using Coralby.Game.Art;
using SkiaSharp;

namespace Coralby.Game.Screens;

// Adds panels and other surfaces. Containers return the node to which their content is added.
public static partial class UiKit
{
    static readonly AnimationClip turnClip = new AnimationClip("Turn", 60).Loop().Rotate((0, 0), (60, -360, Ease.Linear));

    /// <summary>Adds a light panel with a coloured rim.</summary>
    public static Node Panel(this Node parent, float width, float height, float x = 0, float y = 0, ColourRole rimRole = ColourRole.Secondary)
    {
        var panel = parent.Box(width, height, x, y, "Panel");
        Show(panel, GetPanelPicture(rimRole.GetColour(), width)).TakesTouch = true;
        return panel;
    }

    /// <summary>Adds water in front of the lower edge of a screen. In a wide window it continues at both sides.</summary>
    public static Image Wave(this Node parent, float height)
    {
        // A whole number of waves, so that the copies join without a seam.
        const float width = 4500;
        var picture = PictureLibrary.GetOrAdd($"wave {height}", WidgetArt.Wave(width, height));
        var water = Add(parent, 0);
        // These copies are only visible in the widest windows.
        Add(water.Node, -width);
        Add(water.Node, width);
        return water;

        Image Add(Node parent, float x)
        {
            var part = parent.Picture(picture, x: x);
            // Taps beside a button must not reach what lies behind the water.
            part.TakesTouch = part.CoversWindow = true;
            return part;
        }
    }

    /// <summary>Adds a sunken panel, for settings, tabs and lists.</summary>
    public static Node SunkenPanel(this Node parent, float width, float height, float x = 0, float y = 0)
    {
        var panel = parent.Box(width, height, x, y, "Well");
        Show(panel, PictureLibrary.GetOrAdd("well", WidgetArt.SunkenPanel(80, 80)));
        return panel;
    }

    /// <summary>Adds a raised panel, for a list entry or a reward.</summary>
    public static Node RaisedPanel(this Node parent, float width, float height, float x = 0, float y = 0)
    {
        var panel = parent.Box(width, height, x, y, "Field");
        Show(panel, PictureLibrary.GetOrAdd("field", WidgetArt.Row(80, 110)));
        return panel;
    }

    /// <summary>Adds a curved ribbon, whose tails extend beyond its width, and returns its title. The text may be changed later.</summary>
    public static Text Ribbon(this Node parent, string text, float width = 480, float height = 92, float x = 0, float y = 0,
        ColourRole role = ColourRole.Refuse)
    {
        var ribbon = parent.Box(width, height, x, y, "Ribbon");
        Show(ribbon, PictureLibrary.GetOrAdd($"ribbon {width} {height} {role}", WidgetArt.Ribbon(width, height, role.GetColour())));
        var title = ribbon.Title(text, width - 50, size: MathF.Round(height * .5f), colourBehind: role.GetColour(), y: height * .05f);
        // The text follows the curve of the ribbon. A shorter text covers less of the curve, and bends less.
        title.BaselineCurve = textWidthFraction =>
        {
            var length = MathF.Min(1, title.PreferredSize.X / width);
            return WidgetArt.GetRibbonCurveHeight(height) * (1 - MathF.Pow(textWidthFraction * 2 - 1, 2)) * length * length;
        };
        return title;
    }

    /// <summary>Adds a player's portrait in a coloured frame, and returns its picture, which may be changed later.</summary>
    public static Image Portrait(this Node parent, string picture, float size = 120, float x = 0, float y = 0,
        ColourRole rimRole = ColourRole.Secondary)
    {
        var frame = parent.Box(size, size, x, y, "Portrait");
        // A small shadow, as below a button: only windows float high above their background.
        Show(frame, PictureLibrary.GetOrAdd($"portrait frame {rimRole}",
            WidgetArt.Panel(110, 110, rimRole.GetColour(), 30, 9, elevation: 4))).TakesTouch = true;
        var inside = size - 20;
        var face = frame.Picture(picture, inside, inside);
        face.Node.Attach<Mask>().Radius = 22;
        return face;
    }

    /// <summary>Adds a tick that marks something the player already has.</summary>
    public static Image CheckMark(this Node parent, float size = 70, float x = 0, float y = 0)
    {
        var checkMark = parent.Icon(Game.Icon.Check, size, x, y);
        checkMark.Node.Name = "Tick";
        return checkMark;
    }

    /// <summary>Adds rays that turn slowly behind a prize.</summary>
    public static Image Rays(this Node parent, float size, float x = 0, float y = 0)
    {
        var rays = parent.Picture(PictureLibrary.GetOrAdd($"rays {size}", WidgetArt.Rays(size)), x: x, y: y);
        rays.Node.Name = "Rays";
        rays.CoversWindow = true;
        rays.Node.Animator.Add(turnClip);
        rays.Node.Attach<IdleSlowdown>();
        return rays;
    }

    static Picture GetPanelPicture(SKColor rim, float width) => width < 300
        ? PictureLibrary.GetOrAdd($"small panel {rim}", WidgetArt.Panel(110, 110, rim, 30, 9))
        : PictureLibrary.GetOrAdd($"panel {rim}", WidgetArt.Panel(140, 300, rim));
}
