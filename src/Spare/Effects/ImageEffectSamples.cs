using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Screens;

namespace Coralby.Game.Effects;

/// <summary>Shows the image effects side by side, for the preview.</summary>
static class ImageEffectSamples
{
    public static void Build(Node root)
    {
        var ground = root.Picture("ui_background_01", 750, 1334);

        // A streak of light in four variants: as it is by default, with hard edges, in the colours behind it, and only on bright parts.
        var streaks = root.Row(24, y: 420);
        foreach (var (softness, highlight, threshold) in new[] { (1f, 1f, 0f), (0, 1, 0), (1, 0, 0), (1, 1, .6f) })
        {
            var image = streaks.Picture("ui_card_back_4", 146);
            var shine = image.Node.Attach(new ShinyEffect
            {
                image = image, m_Width = .5f, m_Rotation = 20, m_Softness = softness, m_Highlight = highlight, m_HighlightThreshold = threshold,
                m_HighlightSoftFactor = .1f,
            });
            image.Node.TweenValue(0, 1, 1.6f, progress => shine.m_Location = progress).Ease(Ease.Linear).Repeat();
        }

        // The glass panels also blur the coins; the panel below them only blurs the background.
        var coins = root.Row(60, y: 120);
        for (var i = 0; i < 5; i++) coins.Icon(Icon.Coin, 90);
        var blur = root.Attach<CommandBufferBlur>();
        for (var level = 0; level < 4; level++) blur.BlurBehind(root.Box(130, 160, -234 + level * 156, 120, "Glass"), level);
        var panel = root.Box(600, 200, 0, -380, "Panel");
        panel.Attach(new BlurBoundsOffsets { TargetBgImage = ground, TargetLittleRectTransform = panel, BlurRadius = 3 });

        var lights = root.Row(40, y: -130);
        for (var i = 0; i < 3; i++) lights.Picture("ui_card_back_2", 130).Node.Attach<MyImage>();
        lights.Attach<MyFadeGroup>().GetMyImages(static () => ImageShadingFactory.LightSweep(pause: .6f), .8f);

        var arch = root.Title("OceanTour_title", 600, y: -560, size: 54, colourBehind: Palette.Violet);
        arch.Node.Attach(new CurveTextComponent { CurveScale = 4 });
    }
}
