using Coralby.Engine;
using SkiaSharp;

namespace Coralby.Game.Art.Sea;

/// <summary>The particles of the aquarium, under the names by which the game calls its effects.</summary>
public static class SeaEffects
{
    static readonly Curve PopCurve = new((0, 0), (.08f, 1), (.9f, 1), (1, 0)), BreathingCurve = new((0, 0), (.3f, 1), (.7f, 1), (1, 0)),
        SwellCurve = new((0, .3f), (1, 1)), SlightSwellCurve = new((0, .7f), (1, 1)), FadeCurve = new((0, .9f), (.3f, .75f), (1, 0));

    static readonly ParticleSettings Bubbles = new()
    {
        PictureName = "sea_bubbles", FrameCount = 3, Direction = 90, SpreadAngle = 14, Speed = (60, 110), Lifetime = (3, 5), Size = (9, 22),
            Sway = (9, .7f),
        AlphaOverLifetime = PopCurve, SizeOverLifetime = SwellCurve,
    };

    static readonly ParticleSettings Burst =
        Bubbles with { ParticlesPerBurst = 12, Duration = .2f, SpreadAngle = 150, Speed = (70, 190), Drag = 1.6f, Gravity = new(0, 90),
            Lifetime = (.8f, 1.6f), Size = (8, 24),
        SpawnArea = new(70, 40) };

    static readonly ParticleSettings Glints =
        new() { PictureName = "sea_glint", Rate = 9, Loops = true, Lifetime = (.6f, 1.2f), Size = (12, 30), SpawnArea = new(190, 130),
            Spin = (-40, 40),
        AlphaOverLifetime = BreathingCurve, SizeOverLifetime = BreathingCurve, BlendMode = SKBlendMode.Plus };

    /// <summary>The splash of something that falls through the surface and drags air down with it.</summary>
    public static readonly ParticleSettings Splash = new()
    {
        PictureName = "sea_foam", ParticlesPerBurst = 44, Duration = .1f, Direction = 270, SpreadAngle = 150, Speed = (120, 1250), Drag = 3.4f,
            Gravity = new(0, 160), Lifetime = (.7f, 1.6f),
        Size = (22, 84), SpawnArea = new(150, 20), SizeOverLifetime = SlightSwellCurve, AlphaOverLifetime = FadeCurve, Rotation = (0, 360),
    };

    /// <summary>The trail of air behind something that sinks fast.</summary>
    public static readonly ParticleSettings Plume = Splash with
    {
        ParticlesPerBurst = 0, Rate = 110, Loops = true, SpreadAngle = 360, Speed = (5, 40), Gravity = new(0, 60), Lifetime = (.6f, 1.2f),
            Size = (22, 62), SpawnArea = new(64, 40),
        UsesWorldSpace = true,
    };

    public static readonly IReadOnlyDictionary<string, ParticleSettings> All = new Dictionary<string, ParticleSettings>
    {
        // Chains of bubbles that rise from the reef, and single ones all over the water.
        ["Effect_R5_changjing_qipao_01"] = Bubbles with { Rate = 1.6f, Loops = true, PrewarmSeconds = 6, Lifetime = (6, 9), SpawnArea = new(24, 4) },
        ["Effect_R5_changjing_qipao_02"] = Bubbles with { Rate = .8f, Loops = true, PrewarmSeconds = 10, Lifetime = (9, 13), Size = (6, 15),
            SpawnArea = new(700, 60) },
        // Specks that drift in the light: white, golden, and small blue ones far away.
        ["Effect_R5_changjing_guang"] = Specks(5, SKColors.White),
        ["Effect_R5_changjing_guang_02"] = Specks(3, new(0xFFFFF3C0)) with { Size = (5, 11) },
        ["Effect_R5_changjing_guang_03"] = Specks(4, new(0xFFBFE8FF)) with { Size = (2, 5) },
        // For a tapped fish, for a new decoration, and for a new fish that falls into the water.
        ["Effect_R5_dianji_qipao"] = Burst with { ParticlesPerBurst = 16, Size = (14, 34) },
        ["Effect_R5_dropfish_qipao"] =
            Bubbles with { Rate = 90, Loops = true, SpreadAngle = 80, Speed = (20, 90), Lifetime = (.9f, 1.9f), Size = (10, 34),
                SpawnArea = new(80, 60), UsesWorldSpace = true },
        ["Effect_qipao_tuowei"] =
            Bubbles with { Rate = 26, Loops = true, SpreadAngle = 360, Speed = (5, 25), Lifetime = (.5f, 1), Size = (6, 16), SpawnArea = new(16, 16),
                UsesWorldSpace = true },
        // For a new fish in the shop, and for a reached goal of the ocean tour.
        ["Effect_R5_fishname_qipao"] = Burst with { ParticlesPerBurst = 16, SpawnArea = new(260, 30) },
        ["Effect_R5_fishname_jiesuo"] = Glints with { ParticlesPerBurst = 14, Rate = 14, Loops = false, Duration = .8f, SpawnArea = new(280, 70) },
        // For a tank that is selected, hinted at or won.
        ["fx_fishtank_fx"] = Glints,
        ["Effect_R5_shuizuguan_tishi"] = Glints with { Rate = 5 },
        ["Effect_shuizuguan_jiesuo"] = Burst with { ParticlesPerBurst = 34, Speed = (120, 420), Lifetime = (1, 2.2f), Size = (12, 44),
            SpawnArea = new(200, 160) },
        // A curtain of bubbles hides the change from one tank to another.
        ["Effect_R5_zhuti_qipao"] = BubbleCurtain(90, 1.4f),
        ["Effect_R5_zhuti_qiehuan"] = BubbleCurtain(160, .9f),
    };

    public static void Add()
    {
        foreach (var (name, particles) in All) ParticleSettings.Add(name, particles);
    }

    static ParticleSettings Specks(float rate, SKColor colour) => new()
    {
        PictureName = "sea_speck", Rate = rate, Loops = true, PrewarmSeconds = 10, Lifetime = (6, 11), SpawnArea = new(740, 1000), Speed = (3, 14),
            Size = (3, 7),
        Sway = (12, .12f), Tints = [colour], AlphaOverLifetime = BreathingCurve,
    };

    static ParticleSettings BubbleCurtain(float rate, float seconds) =>
        Bubbles with { Rate = rate, Duration = seconds, Speed = (700, 1200), Lifetime = (1.2f, 2), Size = (24, 110), SpawnArea = new(760, 100),
            Sway = (16, .9f) };
}
