using Coralby.Engine;

namespace Coralby.Game.Common;

/// <summary>Base class of effects on everything behind a node. The material is created on first use.</summary>
public abstract class PostEffectBase : Component
{
    protected Visual _Material => field ??= GenerateMaterial();

    protected abstract Visual GenerateMaterial();
}

/// <summary>Blurs everything behind its node.</summary>
public sealed class GaussianBlur : PostEffectBase, ILateUpdate
{
    public float BlurRadius { get; set; } = 1;

    /// <summary>How many times the picture is halved in size before it is blurred. Each time doubles the blur radius.</summary>
    public int downSample { get; set; } = 2;

    /// <summary>How many times the picture is blurred; 0 = not at all.</summary>
    public int iteration { get; set; } = 1;

    // The radius grows with the square root of the iterations.
    public void LateUpdate() => ((BackdropBlur)_Material).BlurRadius = BlurRadius * (1 << downSample) * MathF.Sqrt(Math.Max(0, iteration));

    protected override Visual GenerateMaterial() => Node.GetOrAttach<BackdropBlur>();
}
