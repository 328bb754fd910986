/*
 * Describes particle effects as data and turns the descriptions into node templates. A few base
 * ParticleSettings combine pictures painted in code with curves, and the `effects` table derives
 * its layers from them through `with`. At startup of the assets, AddTo(Assets) hands over one
 * delegate for each table entry, sea effect and alias; Build runs when such a delegate is called
 * and returns the ParticleLayerSet through which GameEffectMgr.SetLayer later sorts the effect.
 * Template code that needs an effect as a fixed part calls AddTo(Node, string), which accepts only
 * keys of `effects` and throws KeyNotFoundException for others.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Art.Sea;
using SkiaSharp;

namespace Coralby.Game.Effects;

/// <summary>Every particle effect by its catalogue name: one or several layers of particles, the lowest first.</summary>
public static class EffectCatalogue
{
    /// <summary>
    /// The order of the static fields matters, as C# runs their initialisers from top to bottom:
    /// colours and curves first, then picture names, base settings and the table. A base that stood
    /// above a picture name would keep null as its picture.
    /// </summary>
    static readonly SKColor sunColour = new(0xFFFFE27A), iceColour = new(0xFFBDF6FF);

    /// <summary>
    /// The first number of a point is the share of the lifetime, the second a factor on the size or
    /// alpha. With popSizeCurve, a glint of size 34 starts at 34 * 0.3 = 10.2, reaches 34 after a
    /// fifth of its life and ends at 34 * 0.15 = 5.1.
    /// </summary>
    static readonly Curve
        popSizeCurve = new((0, .3f), (.2f, 1), (1, .15f)), swellSizeCurve = new((0, .3f), (.4f, .9f), (1, 1.2f)),
        fadeCurve = new((0, 1), (.5f, .85f), (1, 0)), breathingCurve = new((0, 0), (.3f, 1), (.7f, 1), (1, 0));

    /// <summary>
    /// The glint and the dot are painted plain white, so that one picture can serve effects of
    /// different colours through Tints; Twinkle sets none. The names given here identify pictures
    /// and are separate from the effect names in the table.
    /// </summary>
    static readonly string
        glintPictureName = AddPicture("effect glint", new(40, 40, static c => Ink.PaintSparkle(c, 20, 20, 20, SKColors.White))),
        dotPictureName = AddPicture("effect dot", WidgetArt.Glow(32, SKColors.White)),
        ringPictureName = AddPicture("effect ring", new(220, 220, static c =>
        {
            // The third of the four stops is the strongest, so the light forms a ring rather than
            // a disc. The outermost stop is transparent because the circle touches all four edges
            // of the picture, where any remaining colour would show as a cut.
            using var light = Ink.RadialGradient(110, 110, 110, SKColors.White.A(0), sunColour.A(.15f), sunColour.A(.75f), SKColors.White.A(0));
            c.DrawCircle(110, 110, 110, light);
        })
        { ResolutionScale = .5f }),
        confettiPictureName = AddPicture("effect scraps", new(4 * 32, 32, static c =>
        {
            // Each piece is painted around its own origin, and the transform moves that origin to
            // the middle of a 32 wide cell: piece 2 lands at 2 * 32 + 16 = 80. FrameCount in
            // Confetti must equal the number of cells, or frames would cut through the pieces.
            for (var i = 0; i < 4; i++)
                using (c.Transform(i * 32 + 16, 16)) WidgetArt.PaintConfettiPiece(c, i);
        }));

    /// <summary>
    /// Settings with ParticlesPerBurst play once; those with Rate and Loops go on until the effect
    /// is hidden or removed. Derived settings inherit everything they don't name: Coins keeps the
    /// spin and fade of Stars but resets SizeOverLifetime. A coin thrown straight against gravity
    /// at 620 would, without drag, stop after 620 / 1300 = 0.48 seconds, well within its life of at
    /// least 0.8, so it has time to fall back. Trail keeps up to about 60 * 0.5 = 30 dots alive,
    /// and UsesWorldSpace leaves them where they were born.
    /// </summary>
    static readonly ParticleSettings
        Flash = new() { PictureName = ringPictureName, BlendMode = SKBlendMode.Screen, ParticlesPerBurst = 1, Duration = .1f, Lifetime = (.45f, .45f),
            Size = (220, 220), SizeOverLifetime = swellSizeCurve, AlphaOverLifetime = new Curve((0, .9f), (1, 0)) },
        Glints = new()
        {
            PictureName = glintPictureName, ParticlesPerBurst = 14, Duration = .1f, Lifetime = (.45f, .9f), RingRadius = 44, Speed = (90, 260),
                Drag = 3, Size = (12, 34), Spin = (-120, 120),
            SizeOverLifetime = popSizeCurve,
            Tints = [SKColors.White, sunColour, iceColour],
        },
        Stars = new()
        {
            PictureName = Icon.Star, ParticlesPerBurst = 9, Duration = .1f, Lifetime = (.7f, 1.1f), Speed = (200, 420), Drag = 1.8f,
                Gravity = new(0, -500), Size = (22, 46),
            Spin = (-220, 220), AlphaOverLifetime = fadeCurve, SizeOverLifetime = popSizeCurve,
        },
        Coins = Stars with { PictureName = Icon.Coin, ParticlesPerBurst = 12, Direction = 90, SpreadAngle = 130, Speed = (320, 620), Drag = .4f,
            Gravity = new(0, -1300), Lifetime = (.8f, 1.2f), Size = (30, 50), SizeOverLifetime = null },
        Confetti = new()
        {
            PictureName = confettiPictureName, FrameCount = 4, ParticlesPerBurst = 70, Duration = .2f, Lifetime = (1.8f, 3), Direction = 90,
                SpreadAngle = 110, Speed = (500, 1150), Drag = 1.7f,
            Gravity = new(0, -420), Size = (18, 34),
            Rotation = (0, 360), Spin = (-260, 260), Sway = (22, .8f),
            Tints = [Palette.Coral, Palette.Gold, Palette.Leaf, Palette.Violet, Palette.Lagoon, Palette.Pink],
            AlphaOverLifetime = new Curve((0, 1), (.8f, 1), (1, 0)),
        },
        ThrownConfetti = Confetti with { ParticlesPerBurst = 55, Speed = (900, 2300), Drag = 1.5f, SpreadAngle = 56, Size = (26, 46),
            Lifetime = (1.4f, 2.4f) },
        Twinkle = new() { PictureName = glintPictureName, Rate = 6, Loops = true, PrewarmSeconds = 1, Lifetime = (.7f, 1.3f),
            SpawnArea = new(120, 110), Size = (14, 34), Spin = (-30, 30), AlphaOverLifetime = breathingCurve, SizeOverLifetime = breathingCurve },
        Trail = new() { PictureName = dotPictureName, Rate = 60, Loops = true, Lifetime = (.25f, .5f), SpawnArea = new(10, 10), Speed = (0, 20),
            Size = (14, 30), SizeOverLifetime = new Curve((0, 1), (1, .1f)), AlphaOverLifetime = fadeCurve, UsesWorldSpace = true,
            Tints = [sunColour, SKColors.White] },
        Halo = new() { PictureName = dotPictureName, BlendMode = SKBlendMode.Screen, Rate = 1.4f, Loops = true, PrewarmSeconds = 2,
            Lifetime = (1.6f, 1.6f), Size = (260, 320), AlphaOverLifetime = new Curve((0, 0), (.5f, .5f), (1, 0)), Tints = [iceColour] };

    /// <summary>
    /// The first layer of an entry is the lowest, so Flash comes before what flies out of it. When
    /// a burst is made into a stream, as in Effect_shouye_xingxingtuowei, the inherited values have
    /// to be cancelled too: without ParticlesPerBurst = 0 it would also burst 9 stars, and without
    /// Gravity = default they would drop away from the trail. A key written twice keeps only the
    /// later entry, with no error.
    /// </summary>
    internal static readonly Dictionary<string, ParticleSettings[]> effects = new()
    {
        // For cards.
        ["Effect_shoupai_hongtao"] = [Flash, Glints],
        ["Effect_R5_jiangpai"] = [Flash with { Size = (300, 300) }, Stars],
        ["Effect_table_light"] = [Flash, Glints with { ParticlesPerBurst = 8, Speed = (160, 460), Size = (20, 50) }],
        ["Effect_table_feast"] = [ThrownConfetti with { ParticlesPerBurst = 42 }],
        ["Effect_mafabang_chuxian"] = [Glints with { ParticlesPerBurst = 22, Tints = [SKColors.White, Palette.Violet, Palette.Pink] }],
        ["Effect_mafabang_xiaoshi"] = [Flash with { Tints = [Palette.Violet] }, Glints with { ParticlesPerBurst = 26, Speed = (140, 380) }],
        // For rewards that arrive and chests that open.
        ["Effect_R5_shoujiwu_texiao"] = [Flash with { Size = (160, 160) }, Glints with { ParticlesPerBurst = 10, RingRadius = 26 }],
        ["Effect_R5_Hit_CollectionBtn"] = [Flash with { Size = (150, 150) }, Glints with { ParticlesPerBurst = 8, RingRadius = 30 }],
        ["Effect_flyitem_coin"] = [Flash with { Size = (120, 120) }, Glints with { ParticlesPerBurst = 6, RingRadius = 20, Size = (10, 24) }],
        ["Effect_flyitem_star"] = [Flash with { Size = (130, 130) }, Stars with { ParticlesPerBurst = 4, Size = (14, 24) }],
        ["FxDiceScore"] = [Flash, Stars with { ParticlesPerBurst = 6 }],
        ["Effect_baoxiang_open"] = [Flash with { Size = (420, 420) }, Coins, Glints with { ParticlesPerBurst = 24, Speed = (160, 420) }],
        ["Effect_R5_xingxingbaoxiang_unlock"] = [Flash with { Size = (320, 320) }, Stars with { ParticlesPerBurst = 14 }],
        ["FxCoinBoom"] = [Coins with { ParticlesPerBurst = 22 }, Glints],
        ["Effect_shouye_jinbi"] = [Coins],
        ["fx_rotary_reward_star_fx"] = [Flash with { Size = (300, 300) }, Stars with { ParticlesPerBurst = 16 }, Glints],
        ["Effect_R5_jiesuan_xingxing"] = [Flash with { Size = (260, 260) }, Stars, Glints],
        ["Effect_summary_star"] =
        [
            Flash with { Size = (460, 460) },
            Stars with { ParticlesPerBurst = 13, Speed = (330, 680), Drag = 2.2f, RingRadius = 40, Size = (28, 56) },
            Glints with { ParticlesPerBurst = 22, RingRadius = 60, Speed = (260, 640), Size = (22, 54) },
        ],
        // Explosions of three sizes, and fireworks.
        ["Effect_R5_baozha_small"] = [Flash with { Size = (140, 140) }, Glints with { ParticlesPerBurst = 8 }],
        ["Effect_R5_baozha_mid"] = [Flash with { Size = (240, 240) }, Glints with { ParticlesPerBurst = 16 }],
        ["Effect_R5_baozha_big"] = [Flash with { Size = (380, 380) }, Glints with { ParticlesPerBurst = 28, Speed = (160, 460), Size = (16, 46) }],
        ["fx_lihua_fx"] = [Confetti],
        ["fx_Addlihua_fx"] = [ThrownConfetti],
        // Effects that call for attention, for as long as they are shown.
        ["Effect_Shop_xingxing"] = [Twinkle],
        ["Effect_huangguan_xingxing"] = [Twinkle with { SpawnArea = new(90, 60) }],
        ["Effect_R5_haiyangzhilv_01"] = [Halo, Twinkle],
        ["UI_Particle_BGlight"] = [Halo with { Size = (480, 620) }, Twinkle with { Rate = 12, SpawnArea = new(420, 420) }],
        ["Effect_jiesuan_R5_beijing"] = [Halo with { Size = (700, 900) }, Twinkle with { Rate = 14, SpawnArea = new(700, 500) }],
        // Trails of flying things.
        ["Effect_common_tuowei"] = [Trail],
        ["Effect_huangguan_tuowei"] =
            [Trail with { Rate = 40 }, Twinkle with { Rate = 20, Lifetime = (.3f, .6f), SpawnArea = new(24, 24), Size = (8, 20),
                UsesWorldSpace = true }],
        ["Effect_shouye_xingxingtuowei"] =
            [Trail, Stars with { ParticlesPerBurst = 0, Rate = 16, Loops = true, Speed = (10, 60), Gravity = default, Size = (10, 18),
                UsesWorldSpace = true }],
    };

    /// <summary>Other names for some effects of the catalogue. No screen uses them: new code should use the name on the left.</summary>
    static readonly Dictionary<string, string[]> aliases = new()
    {
        ["Effect_flyitem_coin"] = ["vfx_gather_gold_01"],
        ["Effect_flyitem_star"] = ["Effect_Ani_shouye_xingxingchuxian"],
        ["Effect_R5_baozha_small"] = ["Effect_R5_baozha_inner"],
        ["Effect_R5_dianji_qipao"] = ["Effect_shoupai_R5_qipao", "Effect_Scene_skeleton_chuxian"],
        ["Effect_R5_haiyangzhilv_01"] =
            ["Effect_R5_haiyangzhilv_anniu", "Effect_R5_haiyangzhilv_anniu_02", "Effect_R5_haiyangzhilv_anniu_03", "Effect_R5_Dailyltem_baoxiang_beijing"],
        ["Effect_R5_Hit_CollectionBtn"] = ["fx_CollectionIn_fx", "Ani_ClaimedFlag_Duihao"],
        ["Effect_Shop_xingxing"] =
            ["Effect_Ani_shouye_xingxing", "Effect_meirenrenwu_baoxiang_icon", "fx_saoguang_Fx", "fx_coin_saoguang_Fx", "fx_shell_saoguang_Fx"],
        ["Effect_shouye_jinbi"] = ["Effect_R5_jinbi_01"],
        ["Effect_shouye_xingxingtuowei"] = ["Effect_R5_jiesuan_xingxing_fly"],
        ["FxFlyGold"] = ["FxCoinFly"],
        ["FxFlyShell"] = ["FxDiamondFly"],
        ["GuideHandItem"] = ["TutorialClick"],
        ["UI_Particle_BGlight"] =
        [
            "FxScebgLight", "Effect_R5_daily_bonus_day7_beijing", "Effect_common_zhezhao_01_new", "Effect_common_zhezhao_02_new",
            "Effect_common_zhezhao_03_new",
        ],
    };

    public static void AddTo(Assets assets)
    {
        foreach (var (name, layers) in effects) assets.Add(name, parent => Build(parent, name, layers));
        foreach (var (name, settings) in SeaEffects.All) assets.Add(name, parent => Build(parent, name, settings));
        // An alias fetches its target's template at each build instead of copying the layers, so
        // it follows changes to the target. Build receives the target's name: vfx_gather_gold_01
        // yields a node called Effect_flyitem_coin. Targets outside `effects`, such as
        // GuideHandItem, must be registered by the time their alias is built.
        foreach (var (effect, names) in aliases)
            foreach (var name in names) assets.Add(name, parent => assets.GetTemplate(effect)!(parent));
    }

    /// <summary>Adds an effect as a permanent part of a template that is being built.</summary>
    public static Node AddTo(Node parent, string name) => Build(parent, name, effects[name]).Node;

    static ParticleLayerSet Build(Node parent, string name, params ReadOnlySpan<ParticleSettings> layers)
    {
        var root = parent.Add(name);
        // Children are numbered from 1, so an effect with two layers has Layer1 and Layer2. A new
        // Effect for each layer and call keeps the running state of two copies apart.
        for (var i = 0; i < layers.Length; i++) root.Add($"Layer{i + 1}").Attach(new Effect(layers[i]) { CoversWindow = true });
        return root.Attach<ParticleLayerSet>();
    }

    static string AddPicture(string name, Painting painting) => PictureLibrary.GetOrAdd(name, painting).Name;
}
