using Coralby.Engine;
using SkiaSharp;

namespace Coralby.Game.Art.Sea;

/// <summary>The particles of the aquarium, under the names by which the game calls its effects.</summary>
public static class SeaEffects
{
    static readonly Curve Pops = new((0, 0), (.08f, 1), (.9f, 1), (1, 0)), Breathes = new((0, 0), (.3f, 1), (.7f, 1), (1, 0)), Swells = new((0, .3f), (1, 1)), Unfolds = new((0, .7f), (1, 1)), Fades = new((0, .9f), (.3f, .75f), (1, 0));

    static readonly Particles Bubbles = new()
    {
        Picture = "sea_bubbles", Frames = 3, Direction = 90, Spread = 14, Speed = (60, 110), Life = (3, 5), Size = (9, 22), Sway = (9, .7f),
        AlphaOverLife = Pops, SizeOverLife = Swells,
    };

    static readonly Particles Burst =
        Bubbles with { Burst = 12, Length = .2f, Spread = 150, Speed = (70, 190), Drag = 1.6f, Gravity = new(0, 90), Life = (.8f, 1.6f), Size = (8, 24),
        Area = new(70, 40) };

    static readonly Particles Glints =
        new() { Picture = "sea_glint", Rate = 9, Loops = true, Life = (.6f, 1.2f), Size = (12, 30), Area = new(190, 130), Spin = (-40, 40),
        AlphaOverLife = Breathes, SizeOverLife = Breathes, Blend = SKBlendMode.Plus };

    /// <summary>The splash of something that falls through the surface and takes air along.</summary>
    public static readonly Particles Splash = new()
    {
        Picture = "sea_foam", Burst = 44, Length = .1f, Direction = 270, Spread = 150, Speed = (120, 1250), Drag = 3.4f, Gravity = new(0, 160), Life = (.7f, 1.6f),
        Size = (22, 84), Area = new(150, 20), SizeOverLife = Unfolds, AlphaOverLife = Fades, Turn = (0, 360),
    };

    /// <summary>The trail of air behind something that sinks fast.</summary>
    public static readonly Particles Plume = Splash with
    {
        Burst = 0, Rate = 110, Loops = true, Spread = 360, Speed = (5, 40), Gravity = new(0, 60), Life = (.6f, 1.2f), Size = (22, 62), Area = new(64, 40),
        StaysBehind = true,
    };

    public static readonly IReadOnlyDictionary<string, Particles> All = new Dictionary<string, Particles>
    {
        // Chains of bubbles that rise from the reef, and single ones all over the water.
        ["Effect_R5_changjing_qipao_01"] = Bubbles with { Rate = 1.6f, Loops = true, Prewarm = 6, Life = (6, 9), Area = new(24, 4) },
        ["Effect_R5_changjing_qipao_02"] = Bubbles with { Rate = .8f, Loops = true, Prewarm = 10, Life = (9, 13), Size = (6, 15), Area = new(700, 60) },
        // Specks that drift in the light: white, golden, and small blue ones far away.
        ["Effect_R5_changjing_guang"] = Specks(5, SKColors.White),
        ["Effect_R5_changjing_guang_02"] = Specks(3, new(0xFFFFF3C0)) with { Size = (5, 11) },
        ["Effect_R5_changjing_guang_03"] = Specks(4, new(0xFFBFE8FF)) with { Size = (2, 5) },
        // A tap on a fish or a new decoration, and a new fish that falls into the water.
        ["Effect_R5_dianji_qipao"] = Burst with { Burst = 16, Size = (14, 34) },
        ["Effect_R5_dropfish_qipao"] =
            Bubbles with { Rate = 90, Loops = true, Spread = 80, Speed = (20, 90), Life = (.9f, 1.9f), Size = (10, 34), Area = new(80, 60), StaysBehind = true },
        ["Effect_qipao_tuowei"] =
            Bubbles with { Rate = 26, Loops = true, Spread = 360, Speed = (5, 25), Life = (.5f, 1), Size = (6, 16), Area = new(16, 16), StaysBehind = true },
        // A fish that shows its name, and one that is new.
        ["Effect_R5_fishname_qipao"] = Burst with { Burst = 16, Area = new(260, 30) },
        ["Effect_R5_fishname_jiesuo"] = Glints with { Burst = 14, Rate = 14, Loops = false, Length = .8f, Area = new(280, 70) },
        // A tank that is chosen, hinted at or won.
        ["fx_fishtank_fx"] = Glints,
        ["Effect_R5_shuizuguan_tishi"] = Glints with { Rate = 5 },
        ["Effect_shuizuguan_jiesuo"] = Burst with { Burst = 34, Speed = (120, 420), Life = (1, 2.2f), Size = (12, 44), Area = new(200, 160) },
        // A curtain of bubbles hides the change from one tank to another.
        ["Effect_R5_zhuti_qipao"] = Curtain(90, 1.4f),
        ["Effect_R5_zhuti_qiehuan"] = Curtain(160, .9f),
    };

    public static void Add()
    {
        foreach (var (name, particles) in All) Particles.Add(name, particles);
    }

    static Particles Specks(float rate, SKColor colour) => new()
    {
        Picture = "sea_speck", Rate = rate, Loops = true, Prewarm = 10, Life = (6, 11), Area = new(740, 1000), Speed = (3, 14), Size = (3, 7),
        Sway = (12, .12f), Tints = [colour], AlphaOverLife = Breathes,
    };

    static Particles Curtain(float rate, float seconds) =>
        Bubbles with { Rate = rate, Length = seconds, Speed = (700, 1200), Life = (1.2f, 2), Size = (24, 110), Area = new(760, 100), Sway = (16, .9f) };
}
