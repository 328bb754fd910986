using System.Collections.Concurrent;
using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine;

/// <summary>
/// How the particles of an effect look and move. Lengths are design units, times seconds, angles degrees counter-clockwise from
/// the right. Pairs are the least and the most that chance may give.
/// </summary>
public sealed record Particles
{
    static readonly ConcurrentDictionary<string, Particles> ByName = new();

    /// <summary>The picture of one particle, or several side by side, of which each particle gets one.</summary>
    public required string Picture { get; init; }

    public int Frames { get; init; } = 1;

    /// <summary>Frames a second when they are a film; each particle begins at another one.</summary>
    public float Film { get; init; }

    /// <summary>At once, at the beginning of each round.</summary>
    public int Burst { get; init; }

    /// <summary>Born per second during a round.</summary>
    public float Rate { get; init; }

    /// <summary>How long a round brings forth particles.</summary>
    public float Length { get; init; } = 1;

    public bool Loops { get; init; }

    /// <summary>Seconds that are already over when it begins, so that a looping effect does not start empty.</summary>
    public float Ahead { get; init; }

    public (float Low, float High) Life { get; init; } = (1, 1);

    /// <summary>They are born anywhere in a box of this size around the node's pivot.</summary>
    public Vector2 Area { get; init; }

    /// <summary>They are born on a ring of this radius and leave it outwards.</summary>
    public float Ring { get; init; }

    /// <summary>Where they set out for, the middle of the spread.</summary>
    public float Direction { get; init; } = 90;

    public float Spread { get; init; } = 360;

    public (float Low, float High) Speed { get; init; }

    public Vector2 Gravity { get; init; }

    /// <summary>The part of its speed that a particle would lose in a second at its present rate.</summary>
    public float Drag { get; init; }

    /// <summary>Swings to both sides, as rising bubbles do: how far, and how often in a second.</summary>
    public (float Width, float Often) Sway { get; init; }

    /// <summary>Width of one particle.</summary>
    public (float Low, float High) Size { get; init; } = (20, 20);

    /// <summary>Parts of the size over a particle's life.</summary>
    public Ease? SizeOverLife { get; init; }

    public (float Low, float High) Turn { get; init; }

    /// <summary>Degrees in a second.</summary>
    public (float Low, float High) Spin { get; init; }

    /// <summary>Each particle gets one of them.</summary>
    public SKColor[] Tints { get; init; } = [SKColors.White];

    /// <summary>Parts of the alpha over a particle's life.</summary>
    public Ease AlphaOverLife { get; init; } = new Curve((0, 1), (0.6f, 1), (1, 0));

    /// <summary>Plus lets light add up.</summary>
    public SKBlendMode Blend { get; init; } = SKBlendMode.SrcOver;

    /// <summary>What is born stays where it is when the node moves: tails and bubbles.</summary>
    public bool StaysBehind { get; init; }

    /// <summary>Shared by all worlds; the first of a name stays.</summary>
    public static void Add(string name, Particles particles) => ByName.TryAdd(name, particles);

    public static Particles? Find(string name) => ByName.GetValueOrDefault(name);
}
