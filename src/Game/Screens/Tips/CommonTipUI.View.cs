using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Effects;
using SkiaSharp;

namespace Coralby.Game.Screens;

partial class CommonTipUI
{
    const float MaxTextWidth = 560;

    static readonly AnimationClip
        openClip = new AnimationClip("Open", 0.25f).Alpha((0, 0), (0.15f, 1)).Scale((0, 0.7f), (0.25f, 1, Ease.OutBack)),
        closeClip = new AnimationClip("Close", 0.2f).Alpha((0, 1), (0.2f, 0)).Move((0, 0, 0), (0.2f, 0, 40, Ease.InQuad));

    UIItemAnimator tipAnim = null!;
    Vector2 margin;
    float minWidth;

    /// <summary>Builds a tip for plain messages, on a dark pill.</summary>
    public static CommonTipUI Build(Node parent)
    {
        var tip = Build<CommonTipUI>(parent, "CommonTipUI", PictureLibrary.GetOrAdd("tip", WidgetArt.Chip(200, 84)), new(48, 22));
        tip.tipText.Tint = SKColors.White;
        // High enough not to cover the button that was just pressed, which is usually in the middle or at the bottom.
        tip.Node.AnchorMin = tip.Node.AnchorMax = new(.5f, .78f);
        return tip;
    }

    /// <summary>Builds a tip on a ribbon, for celebrations.</summary>
    public static CommonTipUI BuildLevelUpTip(Node parent)
    {
        var tip = Build<CommonTipUI>(parent, "CommonTipLevelUpItem", PictureLibrary.GetOrAdd("tip ribbon", WidgetArt.Ribbon(480, 92, Palette.Coral)),
            new(60, 20));
        tip.tipText.FontSize = 44;
        tip.tipText.Tint = SKColors.White;
        tip.tipText.Style = TextStyle.Outlined(WidgetArt.GetOutlineColour(Palette.Coral));
        return tip;
    }

    /// <summary>Builds a tip on a light panel, which announces something new.</summary>
    public static CommonTipUI BuildCollectionTip(Node parent)
    {
        var tip = Build<CommonTipUI>(parent, "CommonTipCollection",
            PictureLibrary.GetOrAdd("tip panel", WidgetArt.Panel(300, 120, Palette.Leaf, 32, 9)), new(44, 30));
        tip.tipText.Tint = Palette.Text;
        return tip;
    }

    private protected static T Build<T>(Node parent, string name, Picture background, Vector2 margin, float minWidth = 0) where T : CommonTipUI, new()
    {
        var node = parent.Add(name).Place(0, 0, 400, 84);
        node.Animator.InitialClipName = "";
        node.Animator.Add(openClip, closeClip);
        node.Attach<AlphaGroup>();
        var image = node.Attach<Image>();
        (image.Picture, image.TakesTouch) = (background, false);
        var tip = node.Attach<T>();
        tip.tipAnim = node.Attach<UIItemAnimator>();
        tip.tipText = node.Add("Text").Fill(margin.X, margin.Y, margin.X, margin.Y).Attach<Text>();
        tip.tipText.FontSize = 32;
        (tip.margin, tip.minWidth) = (margin, minWidth);
        return tip;
    }

    /// <summary>Sets the text, and resizes the tip to fit it.</summary>
    private protected void Write(string text)
    {
        tipText.Value = text;
        var wish = tipText.MeasureSize(MaxTextWidth);
        // One pixel wider, so that rounding doesn't break the line.
        Node.Size = new Vector2(Math.Max(minWidth, MathF.Ceiling(wish.X) + 1), MathF.Ceiling(wish.Y)) + 2 * margin;
    }
}

partial class CommonTipArrowUI
{
    public static new CommonTipArrowUI Build(Node parent)
    {
        // The arrow needs room beside the round corners.
        var tip = Build<CommonTipArrowUI>(parent, "CommonTipArrowUI", TipBubble.Body, new(34, 24), minWidth: 120);
        tip.tipText.Tint = Palette.Text;
        // This node lies at the tip of the arrow, outside of the body.
        tip.arrowPoint = tip.Node.Add("Arrow").Place(0, 0, 0, 0);
        tip.arrow = tip.arrowPoint.Add("Picture").Place(0, 0, TipBubble.ArrowWidth, TipBubble.ArrowHeight).Attach<Image>();
        tip.arrow.TakesTouch = false;
        return tip;
    }
}

/// <summary>The pictures of a speech bubble, and of the small arrow on its rim that points to what the bubble explains.</summary>
static class TipBubble
{
    public const float ArrowWidth = 50, ArrowHeight = 32;

    const float RimWidth = 4;

    public static Picture Body => PictureLibrary.GetOrAdd("tip bubble", WidgetArt.Panel(200, 90, Palette.Sky, 30, 7));

    public static Picture UpArrow =>
        PictureLibrary.GetOrAdd("tip arrow up",
            new Painting(ArrowWidth, ArrowHeight, static c =>
                PaintArrow(c, Palette.Sky, .5f, ArrowHeight)) { OuterMargins = new(3, 3, 3, RimWidth) });

    /// <summary>The arrow below a bubble, as dark as the bubble's lower rim.</summary>
    public static Picture DownArrow => PictureLibrary.GetOrAdd("tip arrow down", new Painting(ArrowWidth, ArrowHeight, static c =>
    {
        c.Scale(1, -1, 0, ArrowHeight / 2);
        PaintArrow(c, Ink.Tone(Palette.Sky, -.2f), 0, ArrowHeight);
    }) { OuterMargins = new(3, RimWidth, 3, 3) });

    static void PaintArrow(SKCanvas c, SKColor colour, float highlightOpacity, float baseY)
    {
        using (new SKAutoCanvasRestore(c))
        {
            // The arrow's outline ends at the rim of the bubble, which has its own.
            c.ClipRect(new(-3, -3, ArrowWidth + 3, baseY));
            Ink.PaintShaded(c, Ink.ParsePath($"M{ArrowWidth / 2},2 L{ArrowWidth - 2},{baseY + 8} L2,{baseY + 8}Z").Rounded(7), colour, 3,
                highlightOpacity, edgeColour: Ink.GetEdgeColour(Palette.Sky));
        }
        using var fill = Ink.Fill(Ink.Tone(colour, -.1f));
        c.DrawRect(6, baseY - .5f, ArrowWidth - 12, RimWidth + .5f, fill);
    }
}
