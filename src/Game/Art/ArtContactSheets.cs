/*
 * Builds named sheets that lay the game's pictures out side by side, as a labelled grid or as a
 * scene placed by hand. All is filled when the class is first used, and ArtPreview steps through
 * it. Grid collects its pictures at once but draws them only when the sheet is painted, while the
 * deals and the widget sheet also create their pictures during painting. Each picture goes through
 * Show, which moves, scales and clips it.
 */
using Coralby.Engine;
using Coralby.Game.Solitaire;
using SkiaSharp;
using static Coralby.Game.Art.Palette;

namespace Coralby.Game.Art;

/// <summary>Contact sheets, one for each family of pictures, to compare them side by side.</summary>
public static class ArtContactSheets
{
    public static readonly IReadOnlyDictionary<string, Painting> All = new Dictionary<string, Painting>
    {
        ["table"] = CardTableSheet(),
        ["small window"] = new(5 * 390, 694, c =>
        {
            // Each deal gets 390 units of the sheet, which at scale .52 are 750 units of the
            // table. Odd decks lie on background 2 and even ones on 1, with card backs 2, 4, 6, 8
            // and 10.
            for (var deck = 1; deck <= 5; deck++)
            {
                using var place = c.Transform((deck - 1) * 390, 0, .52f);
                PaintDeal(c, 1 + deck % 2, deck, deck * 2);
            }
        }),
        ["icons"] = Grid(110, 110, 12, Icons.Names.Select(name =>
            (name, Icons.IsWhiteSymbol(name) ? WidgetArt.Round(96, Sky, name) : Icons.CreatePainting(name)))),
        ["widgets"] = WidgetSheet(),
        ["deck 1"] = CardFaceSheet(1), ["deck 2"] = CardFaceSheet(2), ["deck 3"] = CardFaceSheet(3), ["deck 4"] = CardFaceSheet(4),
            ["deck 5"] = CardFaceSheet(5),
        ["backs"] = Grid(96, 134, 10, Enumerable.Range(1, 10).Select(i => ($"{i}", CardPaintings.Back(i)))),
        ["parts"] = CardPartSheet(),
        ["heads"] = IconArtSheet(160, 160, 10, "headportrait"),
        ["lessons"] = IconArtSheet(280, 200, 6, "ui_help_content", "ui_course", "ui_win_ani"),
        ["windows"] = IconArtSheet(128, 128, 12, "ui_", "EndlessRV", "Home", "ad", "score", "minimerge", "magic", "app"),
        ["clash"] = IconArtSheet(200, 240, 8, "BigEatSmall"),
    };

    /// <summary>
    /// A name needs only one of the prefixes, so a picture can be on several sheets: names with
    /// ui_course are among the lessons and, through ui_, among the windows too.
    /// </summary>
    static Painting IconArtSheet(float width, float height, int columns, params string[] namePrefixes) => Grid(width, height, columns,
        IconArt.Names.Where(name => namePrefixes.Any(name.StartsWith)).Select(name => (name, IconArt.Find(name)!)));

    /// <summary>Pictures in rows, each scaled to fit its cell, with its name below.</summary>
    public static Painting Grid(float width, float height, int columns, IEnumerable<(string Name, Painting Painting)> pictures)
    {
        // Reads the sequence once, because the height needs the count and the paint callback would
        // otherwise run the query again at each painting.
        var all = pictures.ToArray();
        float stepX = width + 24, stepY = height + 40;
        // Adding columns - 1 rounds the rows up: 52 pictures in 13 columns give 64 / 13 = 4 rows,
        // and 53 give 5.
        return new(columns * stepX + 24, (all.Length + columns - 1) / columns * stepY + 24, c =>
        {
            using (var ground = Ink.VerticalGradient(0, 1000, new(0xFF8FD3EA), new(0xFF3F97C0))) c.DrawPaint(ground);
            for (var i = 0; i < all.Length; i++)
            {
                var (name, painting) = all[i];
                // The cap of 1 keeps small pictures at their own size. A picture of 192 x 134 in a
                // cell of 96 x 134 gets scale .5 and is centred with 33.5 free above and below.
                var scale = Math.Min(1, Math.Min(width / painting.Width, height / painting.Height));
                var (x, y) = (24 + i % columns * stepX, 20 + i / columns * stepY);
                Show(c, painting, x + (width - painting.Width * scale) / 2, y + (height - painting.Height * scale) / 2, scale);
                // A long name gets a smaller font to stay within width + 20, since the next column
                // is only width + 24 away.
                Ink.PaintText(c, name, x + width / 2, y + height + 12, Math.Min(12, 12 * (width + 20) / Ink.MeasureTextWidth(name, 12)),
                    SKColors.White, weight: FontWeight.Bold);
            }
        });
    }

    static void Show(SKCanvas c, Painting painting, float x, float y, float scale = 1)
    {
        using var place = c.Transform(x, y, scale);
        var outerMargins = painting.OuterMargins;
        // The clip follows the transform, so its limits are in the picture's own units. Paint
        // beyond the outer margins is cut off.
        c.ClipRect(new(-outerMargins.Left, -outerMargins.Top, painting.Width + outerMargins.Right, painting.Height + outerMargins.Bottom));
        painting.Paint(c);
    }

    static Painting CardFaceSheet(int deck) => Grid(96, 134, 13, Enumerable.Range(1, 52).Select(id => ((PokerCardId)id).ToString())
        .Select(name => (name.Replace('_', ' '), CardPaintings.Face(Enum.Parse<PokerCardId>(name), deck))));

    /// <summary>
    /// Thin ranks, backs and whole faces are left out. The label of ui_card_deck1_bg is deck1_bg.
    /// </summary>
    static Painting CardPartSheet() => Grid(100, 134, 16, CardArt.Names.Where(name => name.StartsWith("ui_card_deck") && !name.Contains("thin"))
        .Select(name => (name["ui_card_".Length..], CardArt.Find(name)!)));

    /// <summary>The card table during two deals, one on each background.</summary>
    static Painting CardTableSheet() => new(Scene.Width * 2 + 20, Scene.Height, c =>
    {
        PaintDeal(c, 1, 1, 1);
        c.Translate(Scene.Width + 20, 0);
        PaintDeal(c, 2, 1, 2);
    });

    static void PaintDeal(SKCanvas c, int background, int deck, int cardBack)
    {
        Show(c, Scene.Background(background), 0, 0);
        Show(c, WidgetArt.Wave(Scene.Width, 158), 0, Scene.Height - 158);
        foreach (var (i, (icon, colour)) in new[] { (Icon.Hint, Sky), (Icon.Undo, Amber), (Icon.MagicStick, Violet), (Icon.Shuffle, Coral), (Icon.Brush, Lagoon) }.Index())
            Show(c, WidgetArt.Round(94, colour, icon), 28 + i * 150, 1188);
        foreach (var (i, icon) in new[] { Icon.Star, Icon.Clock, Icon.Cards }.Index())
        {
            Show(c, WidgetArt.Chip(200, 66), 14 + i * 210, 26);
            Show(c, Icons.CreatePainting(icon, 68), 12 + i * 210, 25);
        }
        Show(c, WidgetArt.Round(76, Gold, Icon.Pause), 658, 20);
        for (var i = 0; i < 4; i++) Show(c, CardPaintings.Slot((PokerSuit)i), 9 + i * 106, 124);
        for (var i = 0; i < 3; i++) Show(c, CardPaintings.Face((PokerCardId)(8 + i * 15), deck), 467 + i * 36, 124);
        Show(c, CardPaintings.Back(cardBack), 645, 124);
        // Each column has 8 cards: as many backs as its index, then faces. Both loops advance the
        // same y, so the faces of the last column begin at 292 + 6 * 18 = 400.
        for (var column = 0; column < 7; column++)
        {
            float x = 9 + column * 106, y = 292;
            for (var i = 0; i < column; i++, y += 18) Show(c, CardPaintings.Back(cardBack), x, y);
            // The rank falls by one per card while the id swaps between the halves 1 to 26 and 27
            // to 52: column 0 begins with 13, 38, 11 and column 1 with 26, 51, 24.
            for (var i = 0; i < 8 - column; i++, y += 37)
                Show(c, CardPaintings.Face((PokerCardId)(13 - i + (i % 2 == 0 ? column % 2 * 13 : 26 + column % 2 * 13)), deck), x, y);
        }
    }

    static Painting WidgetSheet() => new(1180, 900, c =>
    {
        using (var ground = Ink.VerticalGradient(0, 900, new(0xFF8FD3EA), new(0xFF3F97C0))) c.DrawPaint(ground);
        Show(c, WidgetArt.Window(520, 560), 40, 40);
        Ink.PaintText(c, "Reef News", 300, 87, 46, SKColors.White, outline: Ink.Tone(Sky, -.55f), outlineWidth: 8);
        Show(c, WidgetArt.Round(72, Coral, Icon.Close), 502, 28);
        Show(c, WidgetArt.SunkenPanel(440, 66, 28), 80, 150);
        Show(c, WidgetArt.Tab(140, 52), 86, 156);
        Show(c, WidgetArt.Row(440, 110), 80, 240);
        Show(c, Icons.CreatePainting(Icon.MediumCoinHeap, 96), 96, 246);
        Show(c, WidgetArt.Ribbon(420, 92, Coral), 90, 660);
        Show(c, WidgetArt.Panel(460, 110, Leaf, 32, 9), 70, 770);
        Show(c, WidgetArt.Panel(540, 820), 600, 40);
        foreach (var state in Enum.GetValues<WidgetState>())
        {
            // The state's number picks its column: 0 starts at 630, 1 at 800, 2 at 970. A value of
            // 3 would start at 1140, the right edge of the panel behind.
            var x = 630 + (int)state * 170;
            Show(c, WidgetArt.Button(150, 80, Leaf, state), x, 80);
            Show(c, WidgetArt.Button(150, 70, Sky, state), x, 190);
            Show(c, WidgetArt.Round(72, Violet, Icon.MagicStick, state), x, 290);
            Show(c, WidgetArt.Round(72, Gold, Icon.Pause, state), x + 78, 290);
            ShowToggle(true, 52, x, 390);
            ShowToggle(false, 40, x, 460);
            Show(c, WidgetArt.ProgressTrack(150, 34, state), x, 520);
            Show(c, WidgetArt.ProgressFill(100, 34, Leaf, state), x, 520);
            Show(c, WidgetArt.Chip(150, 52, state), x, 580);
            Show(c, WidgetArt.Badge(34, 34, Red, state), x, 660);
            Show(c, WidgetArt.Badge(60, 34, Leaf, state), x + 50, 660);
            Show(c, WidgetArt.Button(150, 100, Coral, state), x, 720);

            void ShowToggle(bool isOn, float height, float x, float y)
            {
                Show(c, WidgetArt.ToggleTrack(isOn, height, state), x, y);
                Show(c, WidgetArt.Knob(height, state), isOn ? x + height * .9f : x, y);
            }
        }
    });
}
