/*
 * Fills the gallery pages that show texts: styles, tags and links, line breaks, fitting, alignment
 * and effects. A page method builds its samples once on the node it is given; after that, sliders,
 * toggles, touches and tweens change the text objects captured by their handlers. Words reach a
 * text in two ways that matter here: through SetText and the creating calls, which are given text
 * keys or tagged strings, and through PlainText, used for what is typed or computed. Helpers local
 * to a page set up samples that recur.
 */
using System.Globalization;
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Common;
using Coralby.Game.Screens;
using SkiaSharp;

namespace Coralby.Game;

// Texts: styles, tags, line breaks and sizes.
partial class Gallery
{
    /// <summary>
    /// Shared by the samples of font weights and of fitted text, so a change of key alters both
    /// pages.
    /// </summary>
    const string AdviceTextKey = "HowToPlay_Tips_5";

    /// <summary>Shows the text styles of the kit, from the most to the least prominent.</summary>
    static void BuildStylesPage(Node page)
    {
        var column = AddSampleColumn(page, 22);
        AddSampleBox(column, "Ribbon", 118).Ribbon("PlayerLevelReward_Title_LevelUp", 540, 104, y: 4);
        AddSampleBox(column, "Title", 60).Title("Aquariums_title", Width);
        var amounts = AddSampleBox(column, "Amount", 60).Row(50);
        foreach (var (amount, role) in new[] { ("+1,250", ColourRole.Price), ("+45", ColourRole.Bonus), ("12", ColourRole.Secondary) })
            amounts.Amount(amount, role: role);
        AddSampleBox(column, "Heading", 48).Heading("StarReward_FishUnlock", Width);
        AddSampleBox(column, "Text", 74).Text("MoveFish_text", 560, 2);
        AddSampleBox(column, "Note", 34).SmallText("RV_leave_text", Width);
        var weights = AddSampleBox(column, "Weights", 120).Column(4);
        // One line for each value of the enum, all with the same words, so that only the weight
        // differs.
        foreach (var weight in Enum.GetValues<FontWeight>()) weights.Text(AdviceTextKey, Width, size: 26).Weight = weight;
    }

    /// <summary>
    /// Shows pictures, colours and links inside a text, and what happens to letters that only look
    /// like tags.
    /// </summary>
    static void BuildRichTextPage(Node page)
    {
        var column = AddSampleColumn(page);
        var figures = AddSampleBox(column, "Pictures between letters", 190).Column(12);
        // Each character becomes the picture of its own name: "x2" turns into the tags for score_x
        // and score_2. A space has no picture here and becomes three spaces, which keeps the
        // groups apart.
        figures.Text(string.Concat("+12345 -67890 x2".Select(static character => character == ' ' ? "   " : GetSpriteTag($"score_{character}"))),
            Width, size: 50);
        figures.Text($"{GetSpriteTag(Icon.Coin)} 250   {GetSpriteTag(Icon.Diamond)} 12   {GetSpriteTag(Icon.Star)} 3   {GetSpriteTag(Icon.Puzzle)} 9",
            Width, size: 40);
        figures.Text($"{GetSpriteTag("24001")} 8   {GetSpriteTag("24002")} 5", Width, size: 40);
        // A closing tag brings back the colour around it, so the second "coral" is coral again and
        // not violet. The last colour has eight digits; the final pair is its opacity, hexadecimal
        // 60, which is 96 of 255.
        AddSampleBox(column, "Colours, one within the other",
            44).Text("Sea <color=#FF6F61>coral <color=#7D5BD9>violet</color> coral</color> sea <color=#21506B60>faint</color>", Width, size: 32);

        var links = AddSampleBox(column, "Links: tap one", 110);
        var words = links.Text("<link=fish><color=#1478A6>Fish</color></link>, <link=shells><color=#1478A6>shells</color></link> or a <link=chest><color=#1478A6>whole chest</color></link>?",
            Width, y: 26, size: 32);
        var answer = links.Heading("...", Width, y: -34);
        // GetLinkAt answers with the id in the link tag, not the words shown: a tap on "whole
        // chest" gives "chest". Beside the links it gives null, and the fallback is shown.
        words.Node.Attach<TouchArea>().Clicked += pointer => answer.PlainText = words.GetLinkAt(pointer.WorldPosition) ?? "beside them";

        AddSampleBox(column, "What is no tag stands as it is", 44).Text("2 < 3 <b>and</b> 4 > 3", Width, size: 32);
        var typed = AddSampleBox(column, "What players type is no tag either", 140);
        var shown = typed.Heading("", Width, y: -42);
        var field = typed.Input("Your name", 560, 72, 0, 30);
        field.MaxLength = 32;
        // PlainText shows the typed characters as they are. With a text that reads tags, a player
        // could colour a name by typing.
        field.Changed += text => shown.PlainText = text;
        // These 18 characters fit in the limit of 32 set above.
        field.Value = "<color=#FF0000>Pip";

        // The name is put between the quotes unchanged, so it must not contain a quote itself.
        static string GetSpriteTag(string name) => $"<sprite name=\"{name}\">";
    }

    /// <summary>Shows where lines break at different widths.</summary>
    static void BuildLineBreaksPage(Node page)
    {
        var column = AddSampleColumn(page, 20);
        var box = AddSampleBox(column, "Lines break between words; in Japanese between phrases", 480);
        var panel = box.SunkenPanel(560, 470);
        // The text fills the panel less a margin, so it follows when the slider changes the
        // panel's width, and its lines break anew.
        var text = panel.Add("Text").Fill(16, 10, 16, 10).Attach<Text>();
        (text.Tint, text.FontSize) = (Palette.Text, 32);
        text.SetText("Optout_iOS_Content");
        var more = AddSampleBox(column, "Width, size and room between the lines", 210).Column(0);
        // Gives widths from 160 to 640 and starts at 160 + 480 * .9 = 592, which replaces the
        // panel's first width of 560.
        AddSlider("Width", 0.9f, fraction => panel.Width = 160 + 480 * fraction);
        // Rounded to whole sizes from 18 to 58. The start is 18 + 40 * .6 = 42.
        AddSlider("Size", 0.6f, fraction => text.FontSize = MathF.Round(18 + 40 * fraction));
        // Runs from .8 to 1.3 and starts at .8 + .4 * .5 = 1.
        AddSlider("Spacing", 0.4f, fraction => text.LineSpacing = .8f + fraction * .5f);
        var row = AddSampleBox(column, "Wrapped, underlined", 60).Row(60);
        // Bound with true, so the page begins with wrapping on.
        row.Toggle().Bind(true, value => text.WordWrap = value);
        row.Toggle().Bind(value => text.Underline = value);
        AddSampleBox(column, "CR LF is one break", 80).Text("One\r\ntwo", Width, 2, size: 30);

        // Adds a labelled slider to the box named more. The handler goes on before the value is
        // set, so the starting value is applied to the sample and not only shown on the slider.
        void AddSlider(string name, float value, Action<float> onChanged)
        {
            var line = more.Box(Width, 70, name: name);
            line.Text(name, 150, x: -230, align: Alignment.Left);
            var slider = line.Slider(420, 90);
            slider.Changed += onChanged;
            slider.Value = value;
        }
    }

    /// <summary>Shows the same text in boxes of different sizes.</summary>
    static void BuildTextFittingPage(Node page)
    {
        var panel = page.Panel(710, 1180);
        // Position and size of six boxes in three rows. The rows all reach from -320 to 320, with
        // gaps of 20: the second, for example, covers -320 to -10 and 10 to 320. Change a width
        // and its neighbours must move as well.
        foreach (var (x, y, width, height) in new[] { (0f, 430f, 640f, 240f), (-165, 200, 310, 180), (165, 200, 310, 180), (-230, 20, 180, 140),
            (-10, 20, 220, 140), (220, 20, 200, 140) })
            AddFittedText(panel.SunkenPanel(width, height, x, y));
        panel.SmallText("Drag the corner", Width, y: -90);
        var box = panel.SunkenPanel(520, 340, 0, -290);
        AddFittedText(box);
        // Tied to the lower right corner of the box, so the handle travels with it while the box
        // is resized.
        var corner = box.Add("Corner").Place((1, 0), (-6, 6), (64, 64));
        corner.Picture(PictureLibrary.GetOrAdd("gallery corner", WidgetArt.Knob(64)));
        var area = corner.Attach<TouchArea>();
        area.Dragged += pointer =>
        {
            // Dragging to the right widens the box, and dragging down, where Y falls, makes it
            // taller; hence the -1. A drag of (30, -20) turns 520 by 340 into 550 by 360. The
            // clamp keeps the box between 110 by 70 and 580 by 360.
            var size = System.Numerics.Vector2.Clamp(box.Size + pointer.Delta * new System.Numerics.Vector2(1, -1), new(110, 70), new(580, 360));
            // Place takes the centre, so the centre must move for the upper left corner to stay
            // put. In the same example the left edge is -260 and the top -120, and the new centre
            // is (-260 + 275, -120 - 180) = (15, -300).
            box.Place((box.Position.X - box.Width / 2) + size.X / 2, (box.Position.Y + box.Height / 2) - size.Y / 2, size.X, size.Y);
        };

        // Fills a box with the advice text and lets its size range from 60 down to 12. As the text
        // fills the box, dragging the corner changes the room it has.
        static void AddFittedText(Node box)
        {
            var text = box.Add("Text").Fill(12, 8, 12, 8).Attach<Text>();
            text.Tint = Palette.Text;
            text.FitFontSize(60, 12);
            text.SetText(AdviceTextKey);
        }
    }

    /// <summary>
    /// Shows how a text is placed in a box larger than itself, and a panel that takes its size from
    /// the text instead.
    /// </summary>
    static void BuildTextAlignmentPage(Node page)
    {
        var column = AddSampleColumn(page, 20);
        var grid = AddSampleBox(column, "Nine places in a box", 640).Grid(3, 14);
        // The order of the enum decides which cell shows which alignment. Three panels of 204 and
        // two gaps of 14 make 640.
        foreach (var align in Enum.GetValues<Alignment>())
        {
            var text = grid.SunkenPanel(204, 204).Add("Text").Fill(14, 10, 14, 10).Attach<Text>();
            (text.Tint, text.FontSize, text.Alignment) = (Palette.Text, 26, align);
            text.SetText("Common_tap_to_continue");
        }
        var wish = AddSampleBox(column, "A panel as large as its words wish", 330).Column(12);
        foreach (var key in new[] { "Common_play", "Common_tap_to_continue", "FishStore_help_1" })
        {
            // The width of 0 is only a start: the Row attached next sets it to the width of the
            // words plus 34 at either end. The height stays 84.
            var panel = wish.RaisedPanel(0, 84);
            panel.Attach(new Row { FitsWidthToContent = true, Padding = (34, 0, 34, 0) });
            panel.Text(key, size: 32);
        }
    }

    /// <summary>
    /// Shows outlines, colour runs, shadows, bending and moving changes of a text.
    /// </summary>
    static void BuildTextEffectsPage(Node page)
    {
        var column = AddSampleColumn(page, 20);
        var outlines = AddSampleBox(column, "An outline in the dark of what it lies on", 130).Grid(3, 16);
        foreach (var role in new[] { ColourRole.Main, ColourRole.Secondary, ColourRole.Refuse, ColourRole.Price, ColourRole.Bonus, ColourRole.Theme })
            outlines.Title("Common_play", 190, size: 42, colourBehind: role.GetColour());
        var run = AddSampleBox(column, "A run of colours", 70).Title("DailyReward_title", Width, size: 58, colourBehind: Palette.Amber);
        // The copy made by "with" changes the lower colour alone and keeps the rest of the style
        // that Title chose.
        run.Style = run.Style with { GradientBottomColour = Ink.Tone(Palette.Gold, .2f) };
        var shadows = AddSampleBox(column, "Only a shadow, sharp or soft", 60).Row(40);
        // These styles are new and not copies, so they replace the heading's whole style and only
        // the shadow is set.
        foreach (var style in new TextStyle[] { new() { Shadow = Palette.DeepBlue.A(.3f) },
            new() { Shadow = Palette.DeepBlue.A(.6f), ShadowOffsetX = .08f, ShadowBlur = .1f } })
            shadows.Heading("Aquariums_title", 280, size: 46).Style = style;
        var wave = AddSampleBox(column, "Bent", 90).Title("OceanTour_title", Width, colourBehind: Palette.Violet, size: 54);
        // One full sine wave over the width of the text: 0 at both ends, 16 at a quarter and -16
        // at three quarters.
        wave.BaselineCurve = static textWidthFraction => 16 * MathF.Sin(textWidthFraction * MathF.Tau);
        var ranks = AddSampleBox(column, "Ranks change their dress", 70).Row(40);
        foreach (var (rank, colour) in new[] { (1, Palette.Gold), (2, Palette.Silver), (3, Palette.Bronze), (4, Palette.Sky) })
        {
            var number = ranks.Title($"{rank}", 80, size: 60, colourBehind: colour);
            number.Style = number.Style with { GradientBottomColour = Ink.Tone(colour, .1f) };
        }
        var score = AddSampleBox(column, "Counting", 80).Title("0", Width, colourBehind: Palette.Leaf, size: 70);
        // The invariant culture gives the same commas on any device, as in 9,999.
        score.Node.Count(0, 9999, 4, value => score.PlainText = value.ToString("N0", CultureInfo.InvariantCulture)).Repeat(backAndForth: true);
        var fading = AddSampleBox(column, "Fading, outline and all", 60).Title("Common_continue", Width, size: 46);
        fading.FadeTo(0, 1.2f).Ease(Ease.InOutSine).Repeat(backAndForth: true);
        var tinted = AddSampleBox(column, "In many alphabets at once", 44).Text("Größe · Señor · Prêt · Ação · 続ける · 계속하기", Width, size: 30);
        tinted.TintTo(SKColors.Coral, 2).Repeat(backAndForth: true);
    }
}
