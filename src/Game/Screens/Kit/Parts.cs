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

/// <summary>A list entry with an icon, a title and a subtitle. Its right side is free for other widgets.</summary>
public sealed class Cell : Component
{
    public required Image Icon { get; init; }
    public required Text Title { get; init; }
    public required Text Subtitle { get; init; }
}

/// <summary>A reward, shown as an icon with a count.</summary>
public sealed class RewardCell : Component
{
    public required Image Icon { get; init; }
    public required Text Count { get; init; }

    /// <summary>Shows a reward with an icon or any other picture of the catalogue. The count may be empty.</summary>
    public void Show(string icon, string count)
    {
        Icon.Picture = UiKit.GetIconPicture(icon, Palette.Sky);
        Count.Value = count;
    }
}

/// <summary>A row of tabs, one of which is selected.</summary>
public sealed class Tabs : Component
{
    const float SlideTime = 0.18f;

    Action<int>? onChanged;
    Tween? selectionMarkerTween;

    public required Node SelectionMarker { get; init; }
    public required IReadOnlyList<Toggle> All { get; init; }

    /// <summary>Zero-based index of the selected tab.</summary>
    public int SelectedIndex { get; private set; }

    /// <summary>Selects a tab, and sets the callback for selections. The callback also runs at once for this tab.</summary>
    public void Bind(Action<int> onChanged, int selectedIndex = 0)
    {
        this.onChanged = onChanged;
        All[selectedIndex].SetWithoutNotify(true);
        Show(isInstant: true);
        onChanged(selectedIndex);
    }

    protected override void Created()
    {
        Toggle.MakeGroup(All);
        All[0].SetWithoutNotify(true);
        for (var i = 0; i < All.Count; i++)
        {
            var (index, button) = (i, All[i].Button);
            All[i].ValueChanged += isOn =>
            {
                if (!isOn) return;
                SelectedIndex = index;
                Show(isInstant: false);
            };
            // Called once the old tab is off, so that the callback may choose another one.
            All[i].Bind(isOn =>
            {
                if (!isOn || onChanged == null) return;
                SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_click);
                onChanged(index);
            });
            button.Pressed += () => GetTouchHighlight(index).Active = index != SelectedIndex;
            button.Released += () => GetTouchHighlight(index).Active = false;
            button.EnabledChanged += _ => UpdateTextStyle(index);
        }
    }

    // The pool resets the text colours of a returned node, so they have to be set again.
    protected override void Enabled() => Show(isInstant: true);

    Node GetTouchHighlight(int index) => All[index].Node.Find("Touched")!;

    void Show(bool isInstant)
    {
        for (var i = 0; i < All.Count; i++) UpdateTextStyle(i);
        selectionMarkerTween?.Stop();
        var place = All[SelectedIndex].Node.Position;
        if (isInstant) SelectionMarker.Position = place;
        else selectionMarkerTween = SelectionMarker.MoveTo(place, SlideTime);
    }

    void UpdateTextStyle(int index)
    {
        var text = All[index].Node.Find<Text>()!;
        if (index == SelectedIndex)
        {
            text.Tint = SKColors.White;
            text.Style = TextStyle.Outlined(WidgetArt.GetOutlineColour(Palette.Gold));
            return;
        }
        text.Tint = All[index].Button.Enabled ? Palette.Text : Palette.Slate;
        text.Style = TextStyle.Plain;
    }
}

/// <summary>Draws a toggle switch. Its knob slides when the value changes.</summary>
sealed class ToggleSwitchFace : Component
{
    const float SlideTime = 0.16f;

    Tween? slideTween;
    float knobProgress = -1;

    public required Image SwitchedOffImage { get; init; }
    public required Image SwitchedOnImage { get; init; }
    public required Image Knob { get; init; }

    Toggle Toggle => field ??= Node.Get<Toggle>()!;

    protected override void Created()
    {
        Toggle.ValueChanged += _ => Slide();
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
        if (knobProgress < 0 || !IsEnabled) Set(Toggle.Value ? 1 : 0);
        else slideTween = Node.TweenValue(knobProgress, Toggle.Value ? 1f : 0, SlideTime, Set);
    }

    void Set(float progress)
    {
        knobProgress = progress;
        SwitchedOnImage.Alpha = progress;
        Knob.Node.X = (progress - .5f) * (Node.Width - Node.Height);
    }

    void Refresh()
    {
        var height = Node.Height;
        var state = ButtonFace.GetState(Toggle.Button);
        SwitchedOffImage.Picture = PictureLibrary.GetOrAdd($"toggle off {height} {state}", WidgetArt.ToggleTrack(false, height, state));
        SwitchedOnImage.Picture = PictureLibrary.GetOrAdd($"toggle on {height} {state}", WidgetArt.ToggleTrack(true, height, state));
        Knob.Picture = PictureLibrary.GetOrAdd($"knob {height} {state}", WidgetArt.Knob(height, state));
    }
}

/// <summary>Fits the width of its node to a text. The node is never narrower than it is high.</summary>
sealed class TextWidthFitter : ChildLayout
{
    public required Text Text { get; init; }
    public float Margin { get; init; }

    protected override void Arrange() =>
        Node.Width = Text.Node.Active ? Math.Max(Node.Height, MathF.Ceiling(Text.PreferredSize.X) + 2 * Margin) : Node.Height;

    protected override int GetLayoutHash() => HashCode.Combine(Text.Value, Text.Node.Active, Node.Size);
}

/// <summary>Makes its node as high as <see cref="Content"/>, plus a margin.</summary>
sealed class ContentHeightFitter : ChildLayout
{
    public required Node Content { get; init; }
    public float Margin { get; init; }

    protected override void Arrange() => Node.Height = Content.Height + Margin;

    protected override int GetLayoutHash() => HashCode.Combine(Content.Height, Node.Height);
}
