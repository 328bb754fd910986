using Coralby.Engine;
using Coralby.Game.Art;
using SkiaSharp;

namespace Coralby.Game.Screens;

/// <summary>Shows the state of a button: its face sinks while it is pressed, and is grey while it is disabled.</summary>
public sealed class ButtonFace : Component
{
    public required Image Face { get; init; }

    /// <summary>Container for the text and the icon, which sink with the face.</summary>
    public required Node Content { get; init; }

    public required Func<SKColor, WidgetState, Picture> GetPicture { get; init; }

    public Text? Label { get; set; }
    public Image? Icon { get; set; }

    /// <summary>Name of the icon. It can be changed at any time, like <see cref="Role"/>.</summary>
    public string? IconName
    {
        get;
        set
        {
            field = value;
            if (IsEnabled) Refresh();
        }
    }

    public ColourRole Role
    {
        get;
        set
        {
            field = value;
            if (IsEnabled) Refresh();
        }
    }

    Button Button => field ??= Node.Get<Button>()!;

    /// <summary>State to show regardless of the button's own state; null to follow the button.</summary>
    public WidgetState? FixedState
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Refresh();
        }
    }

    protected override void Created()
    {
        Button.Pressed += Refresh;
        Button.Released += Refresh;
        Button.EnabledChanged += _ => Refresh();
    }

    // The pool resets the pictures of a returned node, so they have to be set again.
    protected override void Enabled() => Refresh();

    internal static WidgetState GetState(Button button)
    {
        if (!button.Enabled) return WidgetState.Disabled;
        return button.IsPressed ? WidgetState.Pressed : WidgetState.Normal;
    }

    void Refresh()
    {
        var state = FixedState ?? GetState(Button);
        // All disabled buttons look alike, and share their pictures.
        var colour = state == WidgetState.Disabled ? Palette.DisabledGrey : Role.GetColour();
        Face.Picture = GetPicture(colour, state);
        Content.Position = new(0, state == WidgetState.Pressed ? -WidgetArt.GetPressDepth(Node.Height) : 0);
        if (Label != null)
        {
            Label.Tint = state == WidgetState.Disabled ? SKColors.White.WithAlpha(200) : SKColors.White;
            Label.Style = TextStyle.Outlined(WidgetArt.GetOutlineColour(colour, state));
        }
        if (Icon != null && IconName != null)
        {
            Icon.Picture = UiKit.GetIconPicture(IconName, colour, state);
            if (!Icons.Has(IconName)) Icon.Alpha = state == WidgetState.Disabled ? .5f : 1;
        }
    }
}

/// <summary>An icon and a text side by side in the middle of a button. The text shrinks when there is no room for it.</summary>
sealed class Caption : ChildLayout
{
    const float Margin = .17f, IconGap = .12f;

    public Image? Icon { get; set; }
    public Text Text { get; set; } = null!;
    public float MaxTextSize { get; set; }

    protected override void Arrange()
    {
        var (width, height) = (Node.Width, Node.Height);
        var icon = Icon == null ? 0 : Icon.Node.Width + (Text.Value.Length > 0 ? height * IconGap : 0);
        var room = width - 2 * height * Margin - icon;
        Text.FitFontSize(MaxTextSize, MaxTextSize * .4f);
        Text.Node.Size = new(room, height * .9f);
        var wish = Text.Value.Length == 0 ? 0 : Math.Min(room, Text.FittedWidth + 2);
        Text.Node.Position = new(icon / 2, height * .02f);
        if (Icon != null) Icon.Node.Position = new(Text.Value.Length > 0 ? -(wish + icon) / 2 + Icon.Node.Width / 2 : 0, 0);
    }

    protected override int GetLayoutHash() => HashCode.Combine(Node.Size, Text.Value, World.Language, Icon?.Node.Size);
}
