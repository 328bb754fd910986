using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Config;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <summary>Celebrates a new level: its number in a large badge above the window, with rays behind.</summary>
public sealed class LevelUpBadge : Component
{
    const float Size = 264;

    /// <summary>Vertical offset of the panel that makes room for the badge.</summary>
    const float PanelOffsetY = -104;

    static readonly AnimationClip popClip = new AnimationClip("Pop", .6f).Scale((0, 1), (.1f, .8f, Ease.OutQuad), (.3f, 1.3f, Ease.OutQuad),
        (.6f, 1, Ease.InOutSine));

    Node panel = null!, glow = null!, badge = null!;
    Text number = null!;

    internal static LevelUpBadge Build(Node window, Node panel)
    {
        var rays = window.Box(0, 0, 0, panel.Height / 2 + PanelOffsetY + 100, "Light");
        rays.Index = 0;
        rays.Rays(1700);
        rays.Picture(PictureLibrary.GetOrAdd("level light", WidgetArt.Glow(760, new(0xE8FFF6D0))));
        UiKit.MoveInAndOut(rays, UIAnimConfigEnum.BonusPopup_In, UIAnimConfigEnum.BonusPopup_Out);

        var top = panel.Top(0, "Level up");
        var badge = top.Box(Size, Size, 0, 122, "Badge");
        badge.Picture(PictureLibrary.GetOrAdd("level badge", HomeArt.LevelBadge(Size)));
        var number = badge.Title("", Size - 80, size: 112, colourBehind: Palette.Violet, y: 4);
        badge.Animator.Add(popClip).InitialClipName = "";
        return top.Attach(new LevelUpBadge { panel = panel, glow = rays, badge = badge, number = number });
    }

    /// <summary>Shows the badge with the old level, or hides it along with its rays.</summary>
    internal void Show(bool isShown, int level)
    {
        Node.Active = glow.Active = isShown;
        panel.Y = isShown ? PanelOffsetY : 0;
        number.Value = $"{level}";
    }

    /// <summary>Replaces the old level with the new one, with an animation.</summary>
    internal void ShowNewLevel(int level)
    {
        badge.Animator.Play("Pop");
        RunAfter(.1f, () => number.Value = $"{level}");
        badge.ShowEffect("Effect_R5_jiesuan_xingxing", 2, effect => effect?.Index = 0);
        glow.ShowConfetti("Effect_table_feast", -480);
    }
}
