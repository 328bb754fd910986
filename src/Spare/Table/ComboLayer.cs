using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Table;

/// <summary>Shows the length of a streak of good moves.</summary>
public sealed class ComboLayer : Component
{
    Routine? showRoutine;

    public required ComboItem item { get; init; }

    public static ComboLayer Build(Node parent, float x = 0, float y = 0)
    {
        var layer = parent.Box(0, 0, x, y, nameof(ComboLayer));
        return layer.Attach(new ComboLayer { item = ComboItem.Build(layer) });
    }

    /// <summary>Shows the length of a streak after a short delay. Replaces the previous streak, even if that is still visible.</summary>
    public void ShowCombo(int comboCount)
    {
        showRoutine?.Stop();
        showRoutine = RunAfter(CommonUIConst.TIME_DELAY_SHOW_COMBO, () => item.Show(comboCount));
    }
}

/// <summary>A banner with the length of a streak. It springs up and fades by itself.</summary>
public sealed class ComboItem : Component
{
    const float Width = 230, Height = 92, Time = CommonUIConst.TIME_DURATION_SHOW_COMBO;

    static readonly AnimationClip appearClip = new AnimationClip("Appear", Time)
        .Scale((0, .5f), (.16f, 1.18f, Ease.OutQuad), (.28f, 1)).Alpha((0, 0), (.08f, 1), (Time - .3f, 1), (Time, 0));

    public required Text countText { get; init; }

    public static ComboItem Build(Node parent)
    {
        var banner = parent.Box(Width, Height, name: nameof(ComboItem));
        banner.Attach<AlphaGroup>().Alpha = 0;
        banner.Picture(PictureLibrary.GetOrAdd("combo", WidgetArt.Badge(Width, Height, Palette.Gold)));
        banner.Animator.Add(appearClip).InitialClipName = "";
        return banner.Attach(new ComboItem { countText = banner.Amount("", Width - 40, size: 64) });
    }

    public void Show(int comboCount)
    {
        countText.Value = ItemHelper.GetItemCountWithX(comboCount);
        Node.Animator.Play("Appear");
    }
}
