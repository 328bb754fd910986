using System.Collections.Concurrent;
using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine;

/// <summary>
/// How the particles of an effect look and move. Lengths are in design units, times in seconds, angles
/// in degrees counter-clockwise from the right. Pairs are the lowest and the highest random value.
/// </summary>
public sealed record ParticleSettings
{
    static readonly ConcurrentDictionary<string, ParticleSettings> ByName = new();

    /// <summary>The picture of a particle, or <see cref="FrameCount"/> different ones side by side.</summary>
    public required string PictureName { get; init; }

    public int FrameCount { get; init; } = 1;

    /// <summary>Frames per second of an animation, which each particle starts at a random frame. 0 = each particle keeps one frame.</summary>
    public float FramesPerSecond { get; init; }

    /// <summary>Particles that are born at once at the beginning of each round.</summary>
    public int ParticlesPerBurst { get; init; }

    /// <summary>Particles that are born per second during a round.</summary>
    public float Rate { get; init; }

    /// <summary>Length of a round of emission, in seconds.</summary>
    public float Duration { get; init; } = 1;

    public bool Loops { get; init; }

    /// <summary>Seconds that are simulated in advance, so that a looping effect does not start empty.</summary>
    public float PrewarmSeconds { get; init; }

    public (float Low, float High) Lifetime { get; init; } = (1, 1);

    /// <summary>Seconds between the departures of two particles that fly to a target.</summary>
    public float DepartureInterval { get; init; } = .06f;

    /// <summary>Particles are born anywhere in a box of this size around the node's pivot.</summary>
    public Vector2 SpawnArea { get; init; }

    /// <summary>Particles are born on a ring of this radius and move outwards.</summary>
    public float RingRadius { get; init; }

    /// <summary>The direction in which particles start, which is the middle of the spread.</summary>
    public float Direction { get; init; } = 90;

    public float SpreadAngle { get; init; } = 360;

    public (float Low, float High) Speed { get; init; }

    public Vector2 Gravity { get; init; }

    /// <summary>How much particles are slowed down: after t seconds, exp(-Drag * t) of their speed is left.</summary>
    public float Drag { get; init; }

    /// <summary>Sideways swing, like that of rising bubbles: distance from the middle, and swings per second.</summary>
    public (float Width, float Frequency) Sway { get; init; }

    /// <summary>Width of one particle.</summary>
    public (float Low, float High) Size { get; init; } = (20, 20);

    /// <summary>The size over a particle's life, as a factor.</summary>
    public Ease? SizeOverLifetime { get; init; }

    public (float Low, float High) Rotation { get; init; }

    /// <summary>In degrees per second.</summary>
    public (float Low, float High) Spin { get; init; }

    /// <summary>Each particle gets one of these colours.</summary>
    public SKColor[] Tints { get; init; } = [SKColors.White];

    /// <summary>The alpha over a particle's life, as a factor.</summary>
    public Ease AlphaOverLifetime { get; init; } = new Curve((0, 1), (0.6f, 1), (1, 0));

    /// <summary>With Plus, the light of overlapping particles adds up.</summary>
    public SKBlendMode BlendMode { get; init; } = SKBlendMode.SrcOver;

    /// <summary>Whether particles stay behind when the node moves, as trails and bubbles do.</summary>
    public bool UsesWorldSpace { get; init; }

    /// <summary>Adds a preset for all worlds. If the name exists already, the first preset stays.</summary>
    public static void Add(string name, ParticleSettings settings) => ByName.TryAdd(name, settings);

    public static ParticleSettings? Find(string name) => ByName.GetValueOrDefault(name);
}
