using System.Numerics;
using Coralby.Engine;
using SkiaSharp;

namespace Coralby.Game.Effects;

/// <summary>
/// Turns panels into frosted glass of four strengths, each twice as strong as the one before. The blur radius in pixels is the same on all screens.
/// </summary>
public sealed class CommandBufferBlur : Component, ILateUpdate
{
    const int BlurLevelCount = 4;

    /// <summary>Blur radius of the weakest glass, in pixels.</summary>
    const float Offset = 2;

    readonly List<(BackdropBlur Glass, int Level)> blurredPanels = [];
    Vector2 _ScreenResolution;

    /// <summary>Whether the strengths are set for the current screen size.</summary>
    public bool Initialized { get; private set; }

    /// <summary>Turns a panel into glass that blurs everything behind it.</summary>
    /// <param name="panel">A node without a background of its own.</param>
    /// <param name="level">The strength, 0 to 3.</param>
    public void BlurBehind(Node panel, int level)
    {
        blurredPanels.Add((panel.GetOrAttach<BackdropBlur>(), Math.Clamp(level, 0, BlurLevelCount - 1)));
        Cleanup();
    }

    public void LateUpdate()
    {
        if (_ScreenResolution != World.Screen.SizeInPixels) Cleanup();
        if (!Initialized) Initialize();
    }

    protected override void Disabled() => Cleanup();

    void Initialize()
    {
        (Initialized, _ScreenResolution) = (true, World.Screen.SizeInPixels);
        foreach (var (glass, level) in blurredPanels) glass.BlurRadius = Offset * (1 << level) / World.Screen.Scale;
    }

    /// <summary>Removes the blur from all panels until <see cref="Initialize"/> sets it again.</summary>
    void Cleanup()
    {
        Initialized = false;
        foreach (var (glass, _) in blurredPanels) glass.BlurRadius = 0;
    }
}

/// <summary>
/// A panel that shows the background behind it out of focus. It costs nothing while it isn't moved, but nodes between the panel
/// and the background aren't visible through it.
/// </summary>
public sealed class BlurBoundsOffsets : Component
{
    Image blurredImage = null!;

    public required Image TargetBgImage { get; init; }
    public required Node TargetLittleRectTransform { get; init; }

    public float BlurRadius { get; init; } = 1;

    /// <summary>How many times the picture is halved in size before it is blurred. Each time doubles the blur radius.</summary>
    public int downSample { get; init; } = 2;

    /// <summary>How many times the picture is blurred; 0 = not at all.</summary>
    public int iteration { get; init; } = 1;

    /// <summary>The panel's place on the background, as fractions of the background's size: left, width, bottom and height.</summary>
    public Vector4 PanelBounds { get; private set; }

    /// <summary>Updates the panel. To be called again when the panel or the background has moved.</summary>
    public void SetImageSize()
    {
        if (TargetBgImage.Picture is not { } picture) return;
        var (panel, ground) = (TargetLittleRectTransform.GetWorldCorners(), TargetBgImage.Node.GetWorldCorners());
        var (start, size, whole) = (panel[0] - ground[0], panel[2] - panel[0], ground[2] - ground[0]);
        PanelBounds = new(start.X / whole.X, size.X / whole.X, start.Y / whole.Y, size.Y / whole.Y);
        var radius = BlurRadius * (1 << downSample) * MathF.Sqrt(Math.Max(0, iteration));
        blurredImage.Picture = radius > 0 ? PictureLibrary.GetBlurred(picture, radius) : picture;
        blurredImage.SourceRect = SKRect.Create(PanelBounds.X * picture.Size.X, (1 - PanelBounds.Z - PanelBounds.W) * picture.Size.Y,
            PanelBounds.Y * picture.Size.X, PanelBounds.W * picture.Size.Y);
    }

    protected override void Created()
    {
        blurredImage = TargetLittleRectTransform.Add("Glass").Fill().Attach<Image>();
        blurredImage.Node.MoveToBack();
    }

    protected override void Started() => SetImageSize();
}
