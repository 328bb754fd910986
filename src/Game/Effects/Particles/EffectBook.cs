/*
 * Builds the particle effects from a few base recipes and registers a template for each name with
 * Assets. The static fields form a chain: colours and curves, pictures drawn in code, base
 * Particles, and then the table `all`, whose entries vary the bases through `with`. AddTo(Assets)
 * registers that table, the sea effects and the aliases; when a template is built, its delegate
 * calls Build, which makes one node with a child per layer. AddTo(Node, string) builds at once
 * instead and looks only in `all`, so a sea effect or an alias throws KeyNotFoundException there.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Art.Sea;
using SkiaSharp;

namespace Coralby.Game.Effects;

/// <summary>Every particle effect by its catalogue name: one or several layers of particles, the lowest first.</summary>
public static class EffectBook
{
    /// <summary>
    /// Static fields are initialised in the order they are written, and those below read those
    /// above. A base effect moved above its picture or curve would take in null without an error.
    /// </summary>
    static readonly SKColor sun = new(0xFFFFE27A), ice = new(0xFFBDF6FF);

    /// <summary>
    /// Each point pairs a share of the particle's life with a factor. pops starts at 0.3, is full
    /// at 0.2 of the life and has shrunk to 0.15 at the end; breathes is 0 at both ends, so looping
    /// particles don't appear or vanish abruptly.
    /// </summary>
    static readonly Curve
        pops = new((0, .3f), (.2f, 1), (1, .15f)), swells = new((0, .3f), (.4f, .9f), (1, 1.2f)), fades = new((0, 1), (.5f, .85f), (1, 0)),
        breathes = new((0, 0), (.3f, 1), (.7f, 1), (1, 0));

    /// <summary>
    /// These hold names, not pictures: Painted registers the drawing and hands back its name, so
    /// they fit wherever an Icon name does.
    /// </summary>
    static readonly string
        glint = Painted("effect glint", new(40, 40, static c => Ink.Sparkle(c, 20, 20, 20, SKColors.White))),
        dot = Painted("effect dot", Ui.Glow(32, SKColors.White)),
        ring = Painted("effect ring", new(220, 220, static c =>
        {
            // Alpha is 0 at both ends of the gradient: the centre stays clear, and the disc shows
            // no hard rim where its radius of 110 meets the edge of the 220 wide picture.
            using var light = Ink.Glow(110, 110, 110, SKColors.White.A(0), sun.A(.15f), sun.A(.75f), SKColors.White.A(0));
            c.DrawCircle(110, 110, 110, light);
        })
        { Detail = .5f }),
        scraps = Painted("effect scraps", new(4 * 32, 32, static c =>
        {
            // Piece i is centred at i * 32 + 16, so at 16, 48, 80 and 112 of a strip 128 wide. The
            // strip's width, this bound and Frames in Confetti must change together.
            for (var i = 0; i < 4; i++)
                using (c.Transform(i * 32 + 16, 16)) Ui.ConfettiPiece(c, i);
        }));

    /// <summary>
    /// `with` copies whatever isn't named, so a change to Stars also reaches Coins, and one to
    /// Confetti reaches Thrown. Coins sets SizeOverLife to null to drop the inherited pops, but
    /// keeps fades. Halo starts a particle about every 1 / 1.4 = 0.71 seconds and each lives 1.6,
    /// so two or three overlap and the glow has no gap.
    /// </summary>
    static readonly Particles
        Flash = new() { Picture = ring, Blend = SKBlendMode.Screen, Burst = 1, Length = .1f, Life = (.45f, .45f), Size = (220, 220), SizeOverLife = swells,
            AlphaOverLife = new Curve((0, .9f), (1, 0)) },
        Glints = new()
        {
            Picture = glint, Burst = 14, Length = .1f, Life = (.45f, .9f), Ring = 44, Speed = (90, 260), Drag = 3, Size = (12, 34), Spin = (-120, 120),
            SizeOverLife = pops,
            Tints = [SKColors.White, sun, ice],
        },
        Stars = new()
        {
            Picture = Icon.Star, Burst = 9, Length = .1f, Life = (.7f, 1.1f), Speed = (200, 420), Drag = 1.8f, Gravity = new(0, -500), Size = (22, 46),
            Spin = (-220, 220), AlphaOverLife = fades, SizeOverLife = pops,
        },
        Coins = Stars with { Picture = Icon.Coin, Burst = 12, Direction = 90, Spread = 130, Speed = (320, 620), Drag = .4f, Gravity = new(0, -1300),
            Life = (.8f, 1.2f), Size = (30, 50), SizeOverLife = null },
        Confetti = new()
        {
            Picture = scraps, Frames = 4, Burst = 70, Length = .2f, Life = (1.8f, 3), Direction = 90, Spread = 110, Speed = (500, 1150), Drag = 1.7f,
            Gravity = new(0, -420), Size = (18, 34),
            Turn = (0, 360), Spin = (-260, 260), Sway = (22, .8f),
            Tints = [Palette.Coral, Palette.Gold, Palette.Leaf, Palette.Violet, Palette.Lagoon, Palette.Pink],
            AlphaOverLife = new Curve((0, 1), (.8f, 1), (1, 0)),
        },
        Thrown = Confetti with { Burst = 55, Speed = (900, 2300), Drag = 1.5f, Spread = 56, Size = (26, 46), Life = (1.4f, 2.4f) },
        Twinkle = new() { Picture = glint, Rate = 6, Loops = true, Prewarm = 1, Life = (.7f, 1.3f), Area = new(120, 110), Size = (14, 34), Spin = (-30, 30),
            AlphaOverLife = breathes, SizeOverLife = breathes },
        Tail = new() { Picture = dot, Rate = 60, Loops = true, Life = (.25f, .5f), Area = new(10, 10), Speed = (0, 20), Size = (14, 30),
            SizeOverLife = new Curve((0, 1), (1, .1f)), AlphaOverLife = fades, StaysBehind = true, Tints = [sun, SKColors.White] },
        Halo = new() { Picture = dot, Blend = SKBlendMode.Screen, Rate = 1.4f, Loops = true, Prewarm = 2, Life = (1.6f, 1.6f), Size = (260, 320),
            AlphaOverLife = new Curve((0, 0), (.5f, .5f), (1, 0)), Tints = [ice] };

    /// <summary>
    /// The indexer form lets a repeated key replace the earlier entry without an error, so look for
    /// a name before adding it. Effect_shouye_xingxingtuowei turns a burst into a stream: Burst = 0
    /// cancels the 9 stars it would inherit, while Rate and Loops keep new ones coming.
    /// </summary>
    internal static readonly Dictionary<string, Particles[]> all = new()
    {
        // Cards.
        ["Effect_shoupai_hongtao"] = [Flash, Glints],
        ["Effect_R5_jiangpai"] = [Flash with { Size = (300, 300) }, Stars],
        ["Effect_table_light"] = [Flash, Glints with { Burst = 8, Speed = (160, 460), Size = (20, 50) }],
        ["Effect_table_feast"] = [Thrown with { Burst = 42 }],
        ["Effect_mafabang_chuxian"] = [Glints with { Burst = 22, Tints = [SKColors.White, Palette.Violet, Palette.Pink] }],
        ["Effect_mafabang_xiaoshi"] = [Flash with { Tints = [Palette.Violet] }, Glints with { Burst = 26, Speed = (140, 380) }],
        // Something good arrives or opens.
        ["Effect_R5_shoujiwu_texiao"] = [Flash with { Size = (160, 160) }, Glints with { Burst = 10, Ring = 26 }],
        ["Effect_R5_Hit_CollectionBtn"] = [Flash with { Size = (150, 150) }, Glints with { Burst = 8, Ring = 30 }],
        ["Effect_flyitem_coin"] = [Flash with { Size = (120, 120) }, Glints with { Burst = 6, Ring = 20, Size = (10, 24) }],
        ["Effect_flyitem_star"] = [Flash with { Size = (130, 130) }, Stars with { Burst = 4, Size = (14, 24) }],
        ["FxDiceScore"] = [Flash, Stars with { Burst = 6 }],
        ["Effect_baoxiang_open"] = [Flash with { Size = (420, 420) }, Coins, Glints with { Burst = 24, Speed = (160, 420) }],
        ["Effect_R5_xingxingbaoxiang_unlock"] = [Flash with { Size = (320, 320) }, Stars with { Burst = 14 }],
        ["FxCoinBoom"] = [Coins with { Burst = 22 }, Glints],
        ["Effect_shouye_jinbi"] = [Coins],
        ["fx_rotary_reward_star_fx"] = [Flash with { Size = (300, 300) }, Stars with { Burst = 16 }, Glints],
        ["Effect_R5_jiesuan_xingxing"] = [Flash with { Size = (260, 260) }, Stars, Glints],
        ["Effect_summary_star"] =
        [
            Flash with { Size = (460, 460) }, Stars with { Burst = 13, Speed = (330, 680), Drag = 2.2f, Ring = 40, Size = (28, 56) },
            Glints with { Burst = 22, Ring = 60, Speed = (260, 640), Size = (22, 54) },
        ],
        // Explosions of three sizes, and fireworks.
        ["Effect_R5_baozha_small"] = [Flash with { Size = (140, 140) }, Glints with { Burst = 8 }],
        ["Effect_R5_baozha_mid"] = [Flash with { Size = (240, 240) }, Glints with { Burst = 16 }],
        ["Effect_R5_baozha_big"] = [Flash with { Size = (380, 380) }, Glints with { Burst = 28, Speed = (160, 460), Size = (16, 46) }],
        ["fx_lihua_fx"] = [Confetti],
        ["fx_Addlihua_fx"] = [Thrown],
        // Effects that call for attention, for as long as they are shown.
        ["Effect_Shop_xingxing"] = [Twinkle],
        ["Effect_huangguan_xingxing"] = [Twinkle with { Area = new(90, 60) }],
        ["Effect_R5_haiyangzhilv_01"] = [Halo, Twinkle],
        ["UI_Particle_BGlight"] = [Halo with { Size = (480, 620) }, Twinkle with { Rate = 12, Area = new(420, 420) }],
        ["Effect_jiesuan_R5_beijing"] = [Halo with { Size = (700, 900) }, Twinkle with { Rate = 14, Area = new(700, 500) }],
        // Tails of flying things.
        ["Effect_common_tuowei"] = [Tail],
        ["Effect_huangguan_tuowei"] =
            [Tail with { Rate = 40 }, Twinkle with { Rate = 20, Life = (.3f, .6f), Area = new(24, 24), Size = (8, 20), StaysBehind = true }],
        ["Effect_shouye_xingxingtuowei"] =
            [Tail, Stars with { Burst = 0, Rate = 16, Loops = true, Speed = (10, 60), Gravity = default, Size = (10, 18), StaysBehind = true }],
    };

    /// <summary>Other names under which the catalogue knows some effects. No screen uses them: new code takes the name on the left.</summary>
    static readonly Dictionary<string, string[]> otherNames = new()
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
        foreach (var (name, layers) in all) assets.Add(name, parent => Build(parent, name, layers));
        foreach (var (name, particles) in SeaEffects.All) assets.Add(name, parent => Build(parent, name, particles));
        // The target is looked up when the alias is built, so it may be registered after the
        // alias, but must exist by then or the call fails on null. FxFlyGold, for one, isn't in
        // `all` and has to come from another source.
        foreach (var (effect, names) in otherNames)
            foreach (var name in names) assets.Add(name, parent => assets.GetTemplate(effect)!(parent));
    }

    /// <summary>Builds an effect into a template, of which it becomes a fixed part.</summary>
    public static Node AddTo(Node parent, string name) => Build(parent, name, all[name]).Node;

    /// <summary>
    /// Sorting orders are set only once SetTargetLowLayer runs on the returned set, as
    /// GameEffectMgr.SetLayer does. No layer gets a ParticleBaseInfo here, so they then all share
    /// one order, and only their order as children tells them apart.
    /// </summary>
    static ParticleLayerSet Build(Node parent, string name, params ReadOnlySpan<Particles> layers)
    {
        var root = parent.Add(name);
        for (var i = 0; i < layers.Length; i++) root.Add($"Layer{i + 1}").Attach(new Effect(layers[i]) { CoversWindow = true });
        return root.Attach<ParticleLayerSet>();
    }

    static string Painted(string name, Painting painting) => Pictures.Of(name, painting).Name;
}
