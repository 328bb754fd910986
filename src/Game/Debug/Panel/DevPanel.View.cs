/*
 * Builds the controls of the developers' panel and fills its rows. The Build methods create the
 * nodes once, while Show may run many times on the same row, because the list hands rows out again
 * for other entries. What the user does in a row goes to DevPanel.Change or ToggleCategory, which
 * then update the list.
 */
using System.Globalization;
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Screens;
using SkiaSharp;

namespace Coralby.Game.Debug;

partial class DevPanel
{
    /// <summary>
    /// RefillList gives the two heights to the list. The boxes built below are 62 and 80 high, so
    /// change these numbers together.
    /// </summary>
    const float Width = 714, HeadingHeight = 66, RowHeight = 84;

    /// <summary>Draws the panel above everything else in the game.</summary>
    const int Order = 30_000;

    EventButtonController close = null!;
    InputField searchField = null!;
    ListView list = null!;
    Text message = null!;

    static DevPanel Build(Node parent)
    {
        var panel = new DevPanel();
        var node = parent.Add(nameof(DevPanel)).Fill();
        node.SurvivesSceneChange = true;
        node.Attach<Canvas>().Order = Order;
        node.Add("Ground").FillWindow().Attach(new SolidRectangle { Tint = new SKColor(0xF2102A44), CoversWindow = true });
        var head = node.Top(110, "Head");
        panel.searchField = head.Input("Search", 560, 72, -68);
        panel.close = head.Close(306, 0, 72);
        panel.message = node.Bottom(54, "Message").Text("", Width, size: 22);
        panel.message.Tint = Palette.Gold;
        // The margins equal the heights of the message (54) and the head (110), which keeps the
        // list clear of both.
        var room = node.Add("Room").Fill(0, 54, 0, 110);
        panel.list = room.List(Width, 100, spacing: 6);
        panel.list.Node.Fill(18, 0, 18, 0);
        return node.Attach(panel);
    }
}

/// <summary>The heading of a category. A tap expands or collapses it.</summary>
sealed class DevCategoryHeading : Component
{
    Text name = null!;
    Button button = null!;

    public static DevCategoryHeading Build(Node parent)
    {
        var heading = new DevCategoryHeading();
        var node = parent.Box(700, 62, name: "Heading");
        node.Attach(new SolidRectangle { Tint = new SKColor(0xFF1D4E7A), Radius = 12 });
        heading.name = node.Heading("", 660, size: 28, align: Alignment.Left);
        heading.name.Tint = SKColors.White;
        heading.button = node.Attach<Button>();
        return node.Attach(heading);
    }

    public void Show(DevPanel panel, string category, int count)
    {
        name.PlainText = string.Create(CultureInfo.InvariantCulture, $"{category}  ({count})");
        button.OnClick(() => panel.ToggleCategory(category));
    }
}

/// <summary>An option, with the control that changes it.</summary>
sealed class DevOptionRow : Component
{
    /// <summary>
    /// A row holds the controls for all kinds of option, and Show activates the one that fits.
    /// </summary>
    Text label = null!, name = null!, value = null!;
    Toggle toggle = null!;
    InputField inputField = null!;
    NormalButtonTextController button = null!;
    DevPanel? panel;
    DevOption? option;

    public static DevOptionRow Build(Node parent)
    {
        const float side = 232;
        var row = new DevOptionRow();
        var node = parent.Box(700, 80, name: "Option");
        node.Attach(new SolidRectangle { Tint = new SKColor(0xFF17395A), Radius = 12 });
        row.label = node.Text("", 440, 2, -118, 13, 24, Alignment.Left);
        row.label.Tint = SKColors.White;
        row.name = node.SmallText("", 440, x: -118, y: -22, size: 19, align: Alignment.Left);
        row.name.Tint = Palette.Lagoon;
        row.value = node.Text("", 210, 2, side, size: 20);
        row.value.Tint = Palette.Gold;
        row.toggle = node.Toggle(side, 0, 50);
        row.inputField = node.Input("", 210, 60, side);
        row.button = node.Button("OK", ColourRole.Main, 150, 60, side);
        // The handlers are attached once and look up the row's current panel and option when they
        // run, so they stay right after the row is reused.
        row.inputField.Deselected += row.ApplyInput;
        row.button.Init(() => row.panel?.Change(row.option!, static option => option.Press()));
        return node.Attach(row);
    }

    public void Show(DevPanel panel, DevOption option)
    {
        // A value that is still being typed belongs to the option shown before.
        inputField.Deselect();
        (this.panel, this.option) = (panel, option);
        button.Node.Name = toggle.Node.Name = inputField.Node.Name = option.Name;
        (label.PlainText, name.PlainText) = (option.Label, option.EnglishLabel);
        // Exactly one of the four conditions holds: a button has no property, a switch can be
        // written, a read-only value can't, and the input field takes the rest.
        button.Node.Active = option.IsButton;
        toggle.Node.Active = option.IsSwitch;
        value.Node.Active = option.IsReadOnly;
        inputField.Node.Active = !option.IsButton && !option.IsSwitch && !option.IsReadOnly;
        // A button has no value to show.
        if (option.IsButton) return;
        var now = option.Value;
        if (option.IsSwitch) toggle.Bind(option.IsOn, SetSwitch);
        else if (option.IsReadOnly) value.PlainText = now;
        else inputField.Value = now;
    }

    void SetSwitch(bool isOn)
    {
        // A switch that already agrees with the option changes nothing, which avoids a needless
        // refresh. Set understands "1" and "0" for bools and numbers alike.
        if (isOn != option!.IsOn) panel?.Change(option, known => known.Set(isOn ? "1" : "0"));
    }

    void ApplyInput()
    {
        // Runs when the field loses focus, which can also happen before the first Show, when there
        // is no option yet. Unchanged text is skipped. If Set ignores the text, as with "abc" for
        // a number, the refresh in Change brings the stored value back.
        if (panel.Exists() && option != null && inputField.Value != option.Value) panel.Change(option, known => known.Set(inputField.Value));
    }
}
