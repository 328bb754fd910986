using Coralby.Engine;

namespace Coralby.Game.Effects;

/// <summary>
/// On an image without holes that fills the screen: while nothing shines through it, the background rests. It brings along what
/// a window that is wider than the game shows at its sides.
/// </summary>
public sealed class HidesBackground : Component
{
    sealed class All
    {
        public readonly List<HidesBackground> Shown = [];
        public Picture? SidesBehind;
    }

    public static bool IsHidden => World.Current.Service<All>().Shown.Exists(static cover => cover.IsOpaque());

    /// <summary>The sides where nothing hides the background.</summary>
    public static Picture? SidesBehind
    {
        set
        {
            World.Current.Service<All>().SidesBehind = value;
            ShowSides(World.Current);
        }
    }

    public Picture? Sides
    {
        get;
        set
        {
            field = value;
            if (IsEnabled) ShowSides(World);
        }
    }

    Image Image => field ??= Node.Get<Image>()!;

    protected override void Enabled()
    {
        var all = World.Service<All>();
        all.SidesBehind ??= World.Renderer.Backdrop;
        all.Shown.Add(this);
        ShowSides(World);
    }

    protected override void Disabled()
    {
        World.Service<All>().Shown.Remove(this);
        ShowSides(World);
    }

    static void ShowSides(World world)
    {
        var all = world.Service<All>();
        world.Renderer.Backdrop = all.Shown.FindLast(static cover => cover.Sides != null)?.Sides ?? all.SidesBehind;
    }

    bool IsOpaque()
    {
        if (Image is not { IsEnabled: true, Alpha: 1, Picture.IsReady: true }) return false;
        for (var node = Node; node != null; node = node.Parent)
            if (node.Parked || node.Get<Group>() is { Alpha: < 1 }) return false;
        return true;
    }
}
