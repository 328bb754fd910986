using Coralby.Engine;

namespace Coralby.Game.Common;

/// <summary>An effect on all that lies behind its node. What it is drawn with is made at its first use.</summary>
public abstract class PostEffectBase : Component
{
    protected Visual _Material => field ??= GenerateMaterial();

    protected abstract Visual GenerateMaterial();
}

/// <summary>Blurs all that lies behind its node.</summary>
public sealed class GaussianBlur : PostEffectBase, ILateFrame
{
    public float BlurRadius { get; set; } = 1;

    /// <summary>How often the picture is halved before it is blurred: each time the blur reaches twice as far.</summary>
    public int downSample { get; set; } = 2;

    /// <summary>How often it is blurred; 0 = not at all.</summary>
    public int iteration { get; set; } = 1;

    // Rounds add up like the lengths of a right angle's sides.
    public void LateFrame() => ((Frost)_Material).BlurRadius = BlurRadius * (1 << downSample) * MathF.Sqrt(Math.Max(0, iteration));

    protected override Visual GenerateMaterial() => Node.GetOrAttach<Frost>();
}
