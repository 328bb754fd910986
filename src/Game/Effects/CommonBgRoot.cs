using System.Globalization;
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Config;

namespace Coralby.Game.Effects;

/// <summary>What lies behind all windows for the whole run: the sea that the player has chosen for his cards.</summary>
public sealed class CommonBgRoot : Component
{
    /// <summary>So much of a height is stretched away: a window that is being resized does not ask for a new picture at each frame.</summary>
    const float HeightStep = 60;

    Image sea = null!;
    int number = 1;

    public static CommonBgRoot Instance => World.Current.First<CommonBgRoot>() ?? Build(World.Current.Root);

    /// <summary>Goes below everything that is there.</summary>
    public static CommonBgRoot Build(Node parent)
    {
        var node = parent.Add(nameof(CommonBgRoot)).Fill();
        (node.Persistent, node.Index) = (true, 0);
        var root = node.Attach<CommonBgRoot>();
        root.sea = node.Add("Sea").Fill().Attach<Image>();
        root.sea.Touch = false;
        return root;
    }

    public void Show(BackgroundSourceConfig background)
    {
        number = int.Parse(background.BgSuffix, CultureInfo.InvariantCulture);
        FillScreen();
    }

    protected override void Created() => World.Screen.Resized += FillScreen;

    protected override void Destroyed() => World.Screen.Resized -= FillScreen;

    /// <summary>Painted for about the window's height, so that the sand stays at its foot.</summary>
    void FillScreen()
    {
        var height = Scene.Height + MathF.Ceiling((World.Screen.Size.Y - Scene.Height) / HeightStep) * HeightStep;
        sea.Picture = Pictures.Of(FormattableString.Invariant($"sea {number} {height}"), Scene.Background(number, Scene.Width, height));
        World.Renderer.Backdrop = sea.Picture;
    }
}
