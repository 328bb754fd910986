using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Common;
using Coralby.Game.Config;
using SkiaSharp;

namespace Coralby.Game.Screens;

/// <summary>A number or a time with an icon at its left end.</summary>
public sealed class Chip : Component
{
    public required Image Icon { get; init; }
    public required Text Text { get; init; }
    public required Text Caption { get; init; }
}

/// <summary>An entry of a list: an icon, a name and a line below it. Anything else stands on its right side.</summary>
public sealed class Cell : Component
{
    public required Image Icon { get; init; }
    public required Text Title { get; init; }
    public required Text Note { get; init; }
}

/// <summary>One thing that the player gets: its picture, and how many.</summary>
public sealed class RewardCell : Component
{
    public required Image Icon { get; init; }
    public required Text Count { get; init; }

    /// <summary>Any icon or picture of the catalogue; an empty count is not shown.</summary>
    public void Show(string icon, string count)
    {
        Icon.Picture = Kit.GetIconPicture(icon, Palette.Sky);
        Count.Value = count;
    }
}

/// <summary>Tabs side by side, one of them chosen.</summary>
public sealed class Tabs : Component
{
    const float SlideTime = 0.18f;

    Action<int>? changed;
    Tween? moveTween;

    public required Node Marker { get; init; }
    public required IReadOnlyList<Toggle> All { get; init; }

    /// <summary>The index of the chosen tab, from 0.</summary>
    public int SelectedIndex { get; private set; }

    /// <summary>Chooses a tab, and sets a callback. This is called for that tab at once, and for each one that the player chooses.</summary>
    public void Bind(Action<int> changed, int selectedIndex = 0)
    {
        this.changed = changed;
        All[selectedIndex].SetWithoutNotify(true);
        Show(atOnce: true);
        changed(selectedIndex);
    }

    protected override void Created()
    {
        Toggle.MakeGroup(All);
        All[0].SetWithoutNotify(true);
        for (var i = 0; i < All.Count; i++)
        {
            var (index, button) = (i, All[i].Button);
            All[i].Shown += isOn =>
            {
                if (!isOn) return;
                SelectedIndex = index;
                Show(atOnce: false);
            };
            // Called once the old tab is off, so that the callback may choose another one.
            All[i].Bind(isOn =>
            {
                if (!isOn || changed == null) return;
                SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_click);
                changed(index);
            });
            button.Pressed += () => GetTouchHighlight(index).Active = index != SelectedIndex;
            button.Released += () => GetTouchHighlight(index).Active = false;
            button.EnabledChanged += _ => UpdateTextStyle(index);
        }
    }

    // Also needed after a stay in the pool, which resets the colours of the texts.
    protected override void Enabled() => Show(atOnce: true);

    Node GetTouchHighlight(int index) => All[index].Node.Find("Touched")!;

    void Show(bool atOnce)
    {
        for (var i = 0; i < All.Count; i++) UpdateTextStyle(i);
        moveTween?.Stop();
        var place = All[SelectedIndex].Node.Position;
        if (atOnce) Marker.Position = place;
        else moveTween = Marker.MoveTo(place, SlideTime);
    }

    void UpdateTextStyle(int index)
    {
        var text = All[index].Node.Find<Text>()!;
        if (index == SelectedIndex)
        {
            text.Tint = SKColors.White;
            text.Style = TextStyle.Outlined(Ui.OutlineColour(Palette.Gold));
            return;
        }
        text.Tint = All[index].Button.Enabled ? Palette.Text : Palette.Slate;
        text.Style = TextStyle.Plain;
    }
}

/// <summary>A switch whose knob slides over.</summary>
sealed class ToggleFace : Component
{
    const float SlideTime = 0.16f;

    Tween? slideTween;
    float shown = -1;

    public required Image OffImage { get; init; }
    public required Image OnImage { get; init; }
    public required Image Knob { get; init; }

    Toggle Toggle => field ??= Node.Get<Toggle>()!;

    protected override void Created()
    {
        Toggle.Shown += _ => Slide();
        Toggle.Button.Pressed += Refresh;
        Toggle.Button.Released += Refresh;
        Toggle.Button.EnabledChanged += _ => Refresh();
    }

    // If the value changed while the switch was hidden, the knob doesn't slide.
    protected override void Enabled()
    {
        Refresh();
        Set(Toggle.Value ? 1 : 0);
    }

    void Slide()
    {
        slideTween?.Stop();
        if (shown < 0 || !IsEnabled) Set(Toggle.Value ? 1 : 0);
        else slideTween = Node.TweenValue(shown, Toggle.Value ? 1f : 0, SlideTime, Set);
    }

    void Set(float part)
    {
        shown = part;
        OnImage.Alpha = part;
        Knob.Node.X = (part - .5f) * (Node.Width - Node.Height);
    }

    void Refresh()
    {
        var height = Node.Height;
        var state = ButtonFace.GetState(Toggle.Button);
        OffImage.Picture = Pictures.Of($"toggle off {height} {state}", Ui.ToggleGroove(false, height, state));
        OnImage.Picture = Pictures.Of($"toggle on {height} {state}", Ui.ToggleGroove(true, height, state));
        Knob.Picture = Pictures.Of($"knob {height} {state}", Ui.Knob(height, state));
    }
}

/// <summary>Makes its node as wide as a text needs, but never narrower than high.</summary>
sealed class TextWidthFitter : Arrangement
{
    public required Text Text { get; init; }
    public float Margin { get; init; }

    protected override void Arrange() =>
        Node.Width = Text.Node.Active ? Math.Max(Node.Height, MathF.Ceiling(Text.PreferredSize.X) + 2 * Margin) : Node.Height;

    protected override int GetFingerprint() => HashCode.Combine(Text.Value, Text.Node.Active, Node.Size);
}

/// <summary>Makes its node as high as something within it needs.</summary>
sealed class ContentHeightFitter : Arrangement
{
    public required Node Content { get; init; }
    public float Margin { get; init; }

    protected override void Arrange() => Node.Height = Content.Height + Margin;

    protected override int GetFingerprint() => HashCode.Combine(Content.Height, Node.Height);
}
