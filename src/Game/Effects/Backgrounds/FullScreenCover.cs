using Coralby.Engine;

namespace Coralby.Game.Effects;

/// <summary>
/// Marks an image that fills the screen. The background behind all windows is hidden while an opaque image covers it completely. Below a
/// translucent image, the background is visible, but doesn't move.
/// </summary>
public sealed class FullScreenCover : Component
{
    sealed class All
    {
        public readonly List<FullScreenCover> ShownCovers = [];
    }

    public static bool IsBackgroundHidden =>
        World.Current.GetService<All>().ShownCovers.Exists(static cover => !cover.IsTranslucent && cover.IsFadedIn());

    public static bool IsBackgroundDimmed =>
        World.Current.GetService<All>().ShownCovers.Exists(static cover => cover.IsTranslucent && cover.IsFadedIn());

    public bool IsTranslucent { get; init; }

    Visual Visual => field ??= Node.Get<Visual>()!;

    protected override void Enabled() => World.GetService<All>().ShownCovers.Add(this);

    protected override void Disabled() => World.GetService<All>().ShownCovers.Remove(this);

    /// <summary>Whether the image has faded in and isn't fading out yet.</summary>
    bool IsFadedIn()
    {
        const float darkEnough = .3f;
        if (!Visual.IsEnabled || Visual.Alpha < (IsTranslucent ? darkEnough : 1) || Visual is Image { Picture.IsReady: false }) return false;
        for (var node = Node; node != null; node = node.Parent)
            if (node.Invisible || node.Get<AlphaGroup>() is { Alpha: < 1 }) return false;
        return true;
    }
}
