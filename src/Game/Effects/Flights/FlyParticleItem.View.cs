using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Screens;
using SkiaSharp;

namespace Coralby.Game.Effects;

partial class FlyParticleItem
{
    const float CaptionHeight = 140, LineHeight = 66, FontSize = 58;

    /// <summary>Long enough for ten coins to be on their way for as long as touches are locked.</summary>
    const float CurrencyInterval = .23f;

    static readonly AnimationClip
        // The amount pops up, stays for a second, then rises and fades.
        appearClip = new AnimationClip("Appear", 1.3f).AnimateNode("Start/Lines/Whole").Scale((0, .3f), (.22f, 1.15f, Ease.OutQuad), (.34f, 1),
            (1, 1), (1.3f, .9f))
            .Alpha((0, 0), (.1f, 1), (1, 1), (1.3f, 0)).Move((0, 0, -60), (.3f, 0, 0, Ease.OutBack), (.9f, 0, 8), (1.3f, 0, 60, Ease.InQuad)),
        // Above the other amounts: first the single amount appears, then the multiplier hits it, and the whole amount springs out of both.
        multiplierAppearClip = new AnimationClip("MulAppear", 2.4f)
            .AnimateNode("Start/Lines/Single").Scale((0, .3f), (.2f, 1.1f,
                Ease.OutQuad), (.3f, 1), (.72f, 1), (.82f, .6f)).Alpha((0, 0), (.1f, 1), (.74f, 1), (.84f, 0)).Move((0, 0, 70), (.3f, 0, 70),
                (.45f, -55, 70, Ease.OutBack), (.7f, -55, 70), (.82f, 0, 70, Ease.InQuad))
            .AnimateNode("Start/Lines/Times").Scale((0, 0), (.34f, 0), (.35f, 2.2f), (.5f, 1,
                Ease.InQuad), (.72f, 1), (.82f, .6f)).Alpha((0, 0), (.34f, 0), (.42f, 1), (.74f, 1), (.84f, 0)).Move((0, 70, 70), (.7f, 70, 70),
                (.82f, 0, 70, Ease.InQuad))
            .AnimateNode("Start/Lines/Whole").Scale((0, 0), (.8f, .5f), (.96f, 1.5f,
                Ease.OutQuad), (1.1f, 1.25f), (2.1f, 1.25f), (2.4f, 1)).Alpha((0, 0), (.79f, 0), (.84f, 1), (2.1f, 1), (2.4f, 0)).Move((0, 0, 70), (2, 0, 78),
                (2.4f, 0, 130, Ease.InQuad));

    static readonly ParticleSettings
        coins = new() { PictureName = PictureLibrary.GetOrAdd("rolling coin", RollingCoin()).Name, FrameCount = CoinFrameCount, FramesPerSecond = 22,
            Size = (54, 66), SpawnArea = new(140, 150), DepartureInterval = CurrencyInterval },
        diamonds = new() { PictureName = Icon.Diamond, Size = (50, 62), Spin = (-60, 60), SpawnArea = new(130, 140), DepartureInterval = CurrencyInterval },
        experience = new() { PictureName = "ui_item_icon_exp", Size = (50, 62), SpawnArea = new(130, 140), DepartureInterval = .03f };

    /// <summary>Name of the sprite sheet of the rolling coin.</summary>
    public static string CoinPictureName => coins.PictureName;

    public static FlyParticleItem BuildCoinStream(Node parent) => Build(parent, "FxFlyGold", coins);

    public static FlyParticleItem BuildDiamondStream(Node parent) => Build(parent, "FxFlyShell", diamonds, Palette.Sky);

    public static FlyParticleItem BuildExperienceStream(Node parent) => Build(parent, "FxFlyExp", experience, Palette.Violet);

    /// <param name="captionColour">The colour of the amount; null for gold.</param>
    static FlyParticleItem Build(Node parent, string name, ParticleSettings settings, SKColor? captionColour = null)
    {
        var node = parent.Add(name);
        var stream = node.Add("Stream").Attach(new Effect(settings) { PlaysWhenShown = false, CoversWindow = true });
        var (start, end) = (node.Add("Start"), node.Add("End"));
        var captions = start.Add("Lines");
        node.Animator.Add(appearClip, multiplierAppearClip).InitialClipName = "";
        return node.Attach(new FlyParticleItem
        {
            particleSys = stream.Node.Attach<ParticleSystemTriggerCallback>(), startGo = start, endGo = end, captionContainer = captions,
            hasGoldenCaption = captionColour == null, plusNumAppearAnimator = node.Animator,
            plusNumDesText1 = Caption("Single"), mulTimesText = Caption("Times"), plusNumDesText = Caption("Whole"),
        });

        Text Caption(string name)
        {
            var text = captions.Heading("", y: CaptionHeight, size: FontSize);
            text.Node.Name = name;
            if (captionColour is { } colour) (text.Tint, text.Style) =
                (SKColors.White, TextStyle.Outlined(Ink.Tone(colour, -.42f)) with { GradientBottomColour = Ink.Tone(colour, .2f) });
            text.Node.Attach<AlphaGroup>().Alpha = 0;
            return text;
        }
    }

    const int CoinFrameCount = 12;
    const float CoinFrameSize = 72;

    /// <summary>A coin that spins about its vertical axis. The frames show only half a turn, because both sides look the same.</summary>
    static Painting RollingCoin() => new(CoinFrameCount * CoinFrameSize, CoinFrameSize, static c =>
    {
        const float radius = CoinFrameSize / 2 - 2, thickness = 7;
        for (var i = 0; i < CoinFrameCount; i++)
        {
            var (sin, cos) = MathF.SinCos((i + .5f) / CoinFrameCount * MathF.PI);
            using var place = c.Transform((i + .5f) * CoinFrameSize, CoinFrameSize / 2);
            var (width, depth) = (MathF.Max(Math.Abs(cos), .06f), thickness * sin * MathF.Sign(cos));
            // The coin's edge lies on the side that has turned away.
            var side = Ink.Join(Ink.Oval(depth, 1, radius * width, radius * .96f), Ink.Oval(0, 1, radius * width, radius * .96f),
                Ink.Box(MathF.Min(0, depth), 1 - radius * .96f, Math.Abs(depth), radius * 1.92f));
            Ink.PaintShaded(c, side, Ink.Tone(Palette.Amber, -.05f), 1.6f, 0);
            c.Scale(width, 1);
            Icons.PaintCoin(c, 0, 0, radius * 1.02f);
        }
    });
}
