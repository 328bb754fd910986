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
        Icon.Picture = Kit.IconPicture(icon, Palette.Sky);
        Count.Value = count;
    }
}

/// <summary>Tabs side by side, one of them chosen.</summary>
public sealed class Tabs : Component
{
    const float SlideTime = 0.18f;

    Action<int>? changed;
    Tween? moving;

    public required Node Marker { get; init; }
    public required IReadOnlyList<Toggle> All { get; init; }

    /// <summary>The index of the chosen tab, from 0.</summary>
    public int Chosen { get; private set; }

    /// <summary>Chooses a tab, and sets a callback. This is called for that tab at once, and for each one that the player chooses.</summary>
    public void Bind(Action<int> changed, int chosen = 0)
    {
        this.changed = changed;
        All[chosen].SetQuietly(true);
        Show(atOnce: true);
        changed(chosen);
    }

    protected override void Created()
    {
        Toggle.Unite(All);
        All[0].SetQuietly(true);
        for (var i = 0; i < All.Count; i++)
        {
            var (index, button) = (i, All[i].Button);
            All[i].Shown += isOn =>
            {
                if (!isOn) return;
                Chosen = index;
                Show(atOnce: false);
            };
            // Called once the old tab is off, so that the callback may choose another one.
            All[i].Bind(isOn =>
            {
                if (!isOn || changed == null) return;
                SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_click);
                changed(index);
            });
            button.Pressed += () => Touched(index).Active = index != Chosen;
            button.Released += () => Touched(index).Active = false;
            button.EnabledChanged += _ => UpdateTextStyle(index);
        }
    }

    // Also needed after a stay in the pool, which resets the colours of the texts.
    protected override void Enabled() => Show(atOnce: true);

    Node Touched(int index) => All[index].Node.Find("Touched")!;

    void Show(bool atOnce)
    {
        for (var i = 0; i < All.Count; i++) UpdateTextStyle(i);
        moving?.Stop();
        var place = All[Chosen].Node.Position;
        if (atOnce) Marker.Position = place;
        else moving = Marker.MoveTo(place, SlideTime);
    }

    void UpdateTextStyle(int index)
    {
        var text = All[index].Node.Find<Text>()!;
        if (index == Chosen)
        {
            text.Tint = SKColors.White;
            text.Style = TextStyle.Outlined(Ui.Outline(Palette.Gold));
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

    Tween? sliding;
    float shown = -1;

    public required Image OffSide { get; init; }
    public required Image OnSide { get; init; }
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
        sliding?.Stop();
        if (shown < 0 || !IsEnabled) Set(Toggle.Value ? 1 : 0);
        else sliding = Node.Vary(shown, Toggle.Value ? 1f : 0, SlideTime, Set);
    }

    void Set(float part)
    {
        shown = part;
        OnSide.Alpha = part;
        Knob.Node.X = (part - .5f) * (Node.Width - Node.Height);
    }

    void Refresh()
    {
        var height = Node.Height;
        var state = ButtonFace.StateOf(Toggle.Button);
        OffSide.Picture = Pictures.Of($"toggle off {height} {state}", Ui.ToggleGroove(false, height, state));
        OnSide.Picture = Pictures.Of($"toggle on {height} {state}", Ui.ToggleGroove(true, height, state));
        Knob.Picture = Pictures.Of($"knob {height} {state}", Ui.Knob(height, state));
    }
}

/// <summary>Makes its node as wide as a text needs, but never narrower than high.</summary>
sealed class FitsWidth : Arrangement
{
    public required Text Text { get; init; }
    public float Margin { get; init; }

    protected override void Arrange() =>
        Node.Width = Text.Node.Active ? Math.Max(Node.Height, MathF.Ceiling(Text.PreferredSize.X) + 2 * Margin) : Node.Height;

    protected override int Fingerprint() => HashCode.Combine(Text.Value, Text.Node.Active, Node.Size);
}

/// <summary>Makes its node as high as something within it needs.</summary>
sealed class FitsHeight : Arrangement
{
    public required Node Content { get; init; }
    public float Margin { get; init; }

    protected override void Arrange() => Node.Height = Content.Height + Margin;

    protected override int Fingerprint() => HashCode.Combine(Content.Height, Node.Height);
}
