using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Common;

namespace Coralby.Game.Debug;

/// <summary>Blurs one region of the window, to try out how strong a blur looks and what it costs.</summary>
public sealed class TestBlurRender : Component, ILateUpdate
{
    GaussianBlur blur = null!;

    /// <summary>The instance in the tree, or null.</summary>
    public static TestBlurRender? Instance => World.Current.Root.Find<TestBlurRender>();

    public float BlurRadius { get; set; } = 1;
    public int downSample { get; set; } = 1;
    public int iteration { get; set; } = 1;

    /// <summary>Whether the blur is switched off.</summary>
    public bool renderLock { get; set; } = true;

    /// <summary>Size of the blurred region, as a fraction of this node's size.</summary>
    public Vector2 scaleInfo { get; private set; }

    /// <summary>Lower left corner of the blurred region, as a fraction of this node's size.</summary>
    public Vector2 offsetInfo { get; private set; }

    /// <summary>Blurs the region that a node covers.</summary>
    public void SetImageSize(Node nodeToBlur)
    {
        var corners = nodeToBlur.GetWorldCorners();
        var (low, high) = Node.Bounds;
        var whole = high - low;
        scaleInfo = (Node.PointFromWorld(corners[2]) - Node.PointFromWorld(corners[0])) / whole;
        offsetInfo = (Node.PointFromWorld(corners[0]) - low) / whole;
    }

    public void LateUpdate()
    {
        (blur.Node.AnchorMin, blur.Node.AnchorMax) = (offsetInfo, offsetInfo + scaleInfo);
        (blur.BlurRadius, blur.downSample, blur.iteration) = (BlurRadius, downSample, renderLock ? 0 : iteration);
    }

    protected override void Created() => blur = Node.Add("Region").Fill().Attach<GaussianBlur>();
}
