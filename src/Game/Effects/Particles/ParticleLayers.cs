using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Effects;

/// <summary>Belongs on the root of an effect: sets the sorting orders of all its particles and canvases, relative to one base.</summary>
public sealed class ParticleLayerSet : Component
{
    public int TargetLayer { get; set; }

    public void SetTargetLowLayer()
    {
        foreach (var effect in Node.FindAll<Effect>())
            effect.Node.GetOrAttach<Canvas>().Order = TargetLayer + (effect.Node.Get<ParticleBaseInfo>()?.BaseLayer ?? 0);
        foreach (var info in Node.FindAll<ParticleBaseInfo>())
            if (info.Node.Get<Canvas>() is { } canvas) canvas.Order = TargetLayer + info.BaseLayer;
        foreach (var canvas in Node.FindAll<ParticleBaseCanvas>()) canvas.SetCanvas(TargetLayer);
        SetAnchorsAdapt();
    }

    /// <summary>Anchors the small pieces of the effect at their current positions, so that they grow and move with their parents.</summary>
    public void SetAnchorsAdapt()
    {
        foreach (var piece in Node.FindAll<ScreenAdaptLittleImage>()) piece.SetAnchors();
    }
}

/// <summary>Sorting order of a piece of an effect, relative to the effect's base.</summary>
public sealed class ParticleBaseInfo : Component
{
    public int BaseLayer { get; set; }
}

/// <summary>Sorting order of a piece that isn't made of particles, relative to the effect's base.</summary>
public sealed class ParticleBaseCanvas : Component
{
    public int BaseLayer { get; set; }

    public Canvas canvas => field ??= Node.GetOrAttach<Canvas>();

    public void SetCanvas(int sortorder) => canvas.Order = sortorder + BaseLayer;
}

/// <summary>Counts the particles of a stream that have reached their target. Each time the stream is shown, the count starts again.</summary>
public sealed class ParticleSystemTriggerCallback : Component
{
    int enterParticleCount;

    public Action<int>? onFinishFly { get; set; }

    Effect ps => field ??= Node.GetOrAttach<Effect>();

    /// <summary>Sends particles from one point of the world to another.</summary>
    public IWaitable Fly(System.Numerics.Vector2 from, System.Numerics.Vector2 to, int count) =>
        ps.Fly(from, to, count, _ => onFinishFly?.Invoke(++enterParticleCount));

    /// <summary>Sends all particles that still wait to their target now.</summary>
    public void Hurry() => ps.HurryFlights();

    protected override void Enabled() => enterParticleCount = 0;
}
