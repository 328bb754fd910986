/*
 * Keeps a list of the enabled covers as a service of the world, and checks their opacity anew at
 * each query, so a fade needs no notification.
 */
using Coralby.Engine;

namespace Coralby.Game.Effects;

/// <summary>On an image without holes that fills the screen: while nothing shines through it, the background rests.</summary>
public sealed class HidesBackground : Component
{
    sealed class All
    {
        public readonly List<HidesBackground> Shown = [];
    }

    public static bool IsHidden => World.Current.Service<All>().Shown.Exists(static cover => cover.IsOpaque());

    Image Image => field ??= Node.Get<Image>()!;

    protected override void Enabled() => World.Service<All>().Shown.Add(this);

    protected override void Disabled() => World.Service<All>().Shown.Remove(this);

    bool IsOpaque()
    {
        // A missing image or picture fails this pattern too, and so does an alpha of 0.99.
        if (Image is not { IsEnabled: true, Alpha: 1, Picture.IsReady: true }) return false;
        // A parent's group can make the image translucent although its own alpha is 1.
        for (var node = Node; node != null; node = node.Parent)
            if (node.Parked || node.Get<Group>() is { Alpha: < 1 }) return false;
        return true;
    }
}
