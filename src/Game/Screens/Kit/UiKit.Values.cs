using Coralby.Engine;
using Coralby.Game.Art;
using SkiaSharp;

namespace Coralby.Game.Screens;

// Widgets that show a value or let the player change it.
public static partial class UiKit
{
    /// <summary>Adds a toggle switch. <c>Bind</c> sets its value and a callback for changes.</summary>
    public static Toggle Toggle(this Node parent, float x = 0, float y = 0, float height = 56)
    {
        var node = parent.Box(height * 1.9f, height, x, y, "Toggle");
        var button = node.Attach<Button>();
        button.ShrinksWhenPressed = false;
        var off = Show(node.Add("Off").Fill(), null);
        var on = Show(node.Add("On").Fill(), null);
        var knob = Show(node.Box(height, height, name: "Knob"), null);
        var toggle = node.Attach<Toggle>();
        node.Attach(new ToggleSwitchFace { SwitchedOffImage = off, SwitchedOnImage = on, Knob = knob });
        return toggle;
    }

    /// <summary>Adds a progress bar. <c>UpdateProgress</c> moves it, <c>UpdateDisplayContent</c> sets its text.</summary>
    public static BaseProgressBarUIController Progress(this Node parent, float width = 360, float height = 36, float x = 0, float y = 0,
        ColourRole role = ColourRole.Main)
    {
        var node = parent.Box(width, height, x, y, "Progress");
        var bar = node.Attach<BaseProgressBarUIController>();
        bar.progressBar = AddProgressFill(node, role);
        bar.progressType = ProgressType.RectSize;
        bar.minWidth = height;
        bar.maxWidth = width;
        bar.progressBar.Node.Width = 0;
        bar.progressBar.Node.Active = false;
        bar.contentText = node.Title("", width - height, size: MathF.Round(height * .62f), colourBehind: Palette.Sea);
        return bar;
    }

    /// <summary>Adds tabs for switching between pages.</summary>
    public static Tabs Tabs(this Node parent, string[] texts, float width = 600, float height = 76, float x = 0, float y = 0)
    {
        const float margin = 6;
        var panel = parent.SunkenPanel(width, height, x, y);
        panel.Name = "Tabs";
        var tab = (width - 2 * margin) / texts.Length;
        var marker = Show(panel.Box(tab, height - 2 * margin, name: "Marker"),
            PictureLibrary.GetOrAdd($"tab {height}", WidgetArt.Tab(height * 1.2f, height - 2 * margin)));
        var toggles = texts.Select((text, i) =>
        {
            var node = panel.Box(tab, height, (i + 0.5f) * tab - width / 2 + margin, name: $"Tab{i + 1}");
            node.Attach<Button>().ShrinksWhenPressed = false;
            var touched = node.Box(tab - 8, height - 2 * margin - 6, name: "Touched").Attach<SolidRectangle>();
            touched.Tint = Ink.Tone(Palette.Sea, .1f).A(.28f);
            touched.Radius = height * .3f;
            touched.TakesTouch = false;
            touched.Node.Active = false;
            node.Heading(text, tab - 24, size: MathF.Round(height * .4f)).Node.Name = "Text";
            return node.Attach<Toggle>();
        }).ToArray();
        return panel.Attach(new Tabs { SelectionMarker = marker.Node, All = toggles });
    }

    /// <summary>Adds a red dot with a number or an exclamation mark to the upper right corner of a node. It is hidden at first.</summary>
    public static RedPointItem Badge(this Node parent, float x = -10, float y = -10, float size = 42)
    {
        var node = parent.Add("Badge").Place((1, 1), (x, y), (size, size));
        var badge = node.Attach<RedPointItem>();
        var layer = badge.redPointLayer = node.Box(size, size, name: "Layer");
        Show(layer, PictureLibrary.GetOrAdd($"badge {size}", WidgetArt.Badge(size * 1.1f, size, Palette.Red)));
        badge.tipNumText = AddLabel("Number", "");
        badge.exclamationMark = AddLabel("Mark", "!").Node;
        layer.Attach(new TextWidthFitter { Text = badge.tipNumText, Margin = size * .24f });
        layer.Active = false;
        return badge;

        Text AddLabel(string name, string value)
        {
            var text = layer.Add(name).Fill().Attach<Text>();
            text.FontSize = size * .6f;
            text.Weight = FontWeight.Black;
            text.Tint = SKColors.White;
            text.WordWrap = false;
            text.Value = value;
            return text;
        }
    }

    /// <summary>Adds a small, slightly tilted red sign that says "New".</summary>
    public static Node NewItemTag(this Node parent, float height = 40, float x = 0, float y = 0, float rotation = -8)
    {
        var width = height * 2.3f;
        var tag = parent.Box(width, height, x, y, "New");
        Show(tag, PictureLibrary.GetOrAdd($"new tag {height}", WidgetArt.Badge(width, height, Palette.Red)));
        tag.Title("FishStore_new", width - 10, size: MathF.Round(height * .57f), colourBehind: Palette.Red);
        tag.Rotation = rotation;
        return tag;
    }

    /// <summary>Adds a dark pill with an icon at its left end, a number or a time, and room for a small caption above the number.</summary>
    public static Chip Chip(this Node parent, string icon, float width = 200, float height = 54, float x = 0, float y = 0, string caption = "")
    {
        var node = parent.Box(width, height, x, y, "Chip");
        Show(node, PictureLibrary.GetOrAdd($"chip {height}", WidgetArt.Chip(height * 3, height)));
        var room = width - height * 1.35f;
        var title = node.Heading(caption, room, size: MathF.Round(height * .33f), x: height * .4f, y: height * .25f);
        title.Tint = new(0xFFA9E4F5);
        var text = node.Heading("", room, size: MathF.Round(height * .5f), x: height * .4f, y: caption.Length > 0 ? height * -.17f : 0);
        text.Tint = SKColors.White;
        return node.Attach(new Chip { Icon = node.Icon(icon, height * (caption.Length > 0 ? .94f : 1.16f), height * .42f - width / 2), Text = text,
            Caption = title });
    }

    /// <summary>Adds a countdown. <c>Init</c> starts it.</summary>
    public static SimpleCountDown CountDown(this Node parent, float width = 230, float height = 50, float x = 0, float y = 0)
    {
        var chip = parent.Chip(Game.Icon.Clock, width, height, x, y);
        chip.Node.Name = "CountDown";
        var countDown = chip.Node.Attach<SimpleCountDown>();
        countDown.text = chip.Text;
        return countDown;
    }

    /// <summary>Adds a page indicator between two arrows. <c>InitUsePoint</c> sets the number of pages.</summary>
    public static PageButtonController PageDots(this Node parent, float x = 0, float y = 0)
    {
        var node = parent.Box(300, 62, x, y, "Dots");
        var dots = node.Attach<PageButtonController>();
        dots.lButton = node.Round(Game.Icon.Left, ColourRole.Secondary, 56).clickButton;
        dots.rButton = node.Round(Game.Icon.Right, ColourRole.Secondary, 56).clickButton;
        dots.numberLabel = node.Heading("", 140);
        dots.pointTemplate = static row =>
        {
            var point = PagePointController.Build(row);
            point.point!.Tint = Palette.Sea;
            return point;
        };
        return dots;
    }

    /// <summary>Adds a single-line text field.</summary>
    public static InputField Input(this Node parent, string hint, float width = 420, float height = 76, float x = 0, float y = 0)
    {
        var node = parent.SunkenPanel(width, height, x, y);
        node.Name = "Input";
        var window = node.Add("Window").Fill(12, 4, 12, 4);
        window.Attach<Mask>();
        var highlight = window.Box(0, height * .62f, name: "Mark");
        highlight.Attach(new SolidRectangle { Tint = Palette.Sky.WithAlpha(110), TakesTouch = false });
        var text = window.Text("", width - 40, size: MathF.Round(height * .42f));
        var faint = node.Text(hint, width - 40, size: MathF.Round(height * .38f));
        faint.Alpha = .5f;
        var caret = node.Box(3, height * .5f, name: "Caret");
        var line = caret.Attach<SolidRectangle>();
        (line.Tint, line.TakesTouch) = (Palette.Text, false);
        return node.Attach(new InputField { Text = text, Hint = faint.Node, Caret = caret, SelectionHighlight = highlight });
    }

    /// <summary>Turns a node into the track of a progress bar, and returns the image that fills it from the left end.</summary>
    internal static Image AddProgressFill(Node node, ColourRole role)
    {
        const float rim = 2;
        var (width, height) = (MathF.Round(node.Width), node.Height);
        Show(node, PictureLibrary.GetOrAdd($"groove {height}", WidgetArt.ProgressTrack(height * 3, height)));
        var filling = Show(node.Add("Filling").Place((0, 0.5f), (0, 0), (width, height), (0, 0.5f)), null);
        // The stripes are cut off at the end of the filling. If they were stretched, their width would change with the value.
        var window = filling.Node.Add("Window").Fill(rim, rim, rim, rim);
        window.Attach<Mask>().Radius = height / 2 - rim;
        var stripes = window.Add("Stripes").Place((0, 0.5f), (-rim, 0), (width, height), (0, 0.5f));
        Show(stripes, PictureLibrary.GetOrAdd($"filling {width} {height} {role}", WidgetArt.ProgressFill(width, height, role.GetColour())));
        return filling;
    }
}
