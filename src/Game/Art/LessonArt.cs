/*
 * Draws the picture pages that teach the card game, the weekly challenge and the events.
 * CreatePage gives each page the same underwater ground and white border and runs the page's own
 * lambda in between. The lambdas place cards, icons, arrows and a hand through small helpers,
 * which draw straight on the canvas they are given. What is drawn later covers what was drawn
 * before, so the order of calls decides which card lies on top.
 */
using Coralby.Engine;
using Coralby.Game.Solitaire;
using SkiaSharp;
using static Coralby.Game.Art.Palette;
using static Coralby.Game.Solitaire.PokerCardId;

namespace Coralby.Game.Art;

/// <summary>Pictures that explain the rules and the events without words.</summary>
static class LessonArt
{
    /// <summary>
    /// The beams and the sand in CreatePage and the positions in the pages are plain numbers for
    /// 560 by 400, so they don't follow when these constants change.
    /// </summary>
    const float Width = 560, Height = 400;

    /// <summary>The pages of the rules: 1 the goal, 2 building down, 3 a king on an empty column, 4 the stock, 5 a tap is enough, 6 help.</summary>
    public static readonly Painting[] Pages =
    [
        CreatePage(c =>
        {
            foreach (var (i, card) in new[] { Heart_3, Diamond_K, Club_A }.Index()) PaintCard(c, 42 + i * 124, 40, 1.1f, card);
            Paint(c, CardPaintings.Slot(PokerSuit.Spade), 414, 40, 1.1f);
            PaintCard(c, 228, 236, 1.1f, Spade_A);
            PaintArrow(c, "M352,280 C430,276 462,250 464,206", 464, 196, -90);
        }),
        CreatePage(c =>
        {
            PaintColumn(c, 90, 40, Heart_10, Club_9, Diamond_8);
            PaintColumn(c, 372, 130, Spade_7, Heart_6);
            PaintArrow(c, "M356,190 C310,186 290,206 254,226", 240, 234, 150);
        }),
        CreatePage(c =>
        {
            Paint(c, CardPaintings.Slot(), 90, 120, 1.2f);
            for (var i = 0; i < 3; i++) Paint(c, CardPaintings.Back(1), 372, 60 + i * 20, 1.2f);
            PaintCard(c, 372, 120, 1.2f, Club_K);
            PaintArrow(c, "M354,200 C310,176 270,176 228,196", 216, 203, 152);
        }),
        CreatePage(c =>
        {
            foreach (var (i, card) in new[] { Spade_4, Diamond_J, Club_8 }.Index()) PaintCard(c, 60 + i * 44, 120, 1.25f, card);
            // Counts down, so the backs are painted at y = 112, 116 and 120. The last one lies in
            // front, and the others show only as thin edges above it.
            for (var i = 2; i >= 0; i--) Paint(c, CardPaintings.Back(1), 392, 120 - i * 4, 1.25f);
            PaintArrow(c, "M384,100 C350,50 300,54 268,92", 260, 104, 118);
            PaintPointingHand(c, 468, 246);
        }),
        CreatePage(c =>
        {
            PaintColumn(c, 90, 60, Spade_Q, Diamond_J);
            PaintCard(c, 372, 120, 1.2f, Club_10);
            PaintArrow(c, "M356,180 C310,150 270,160 226,184", 214, 192, 146);
            PaintPointingHand(c, 442, 230);
        }),
        CreatePage(c =>
        {
            // Each picture shows what its button does: show a card, take one back. The magic wand, which finds a card, has no button: it
            // is offered when no move is left.
            foreach (var (i, (icon, colour)) in new[] { (Icon.Hint, Sky), (Icon.Undo, Amber) }.Index())
                Paint(c, WidgetArt.Round(112, colour, icon), 52 + i * 172, 30);
            Icons.Draw(c, Icon.MagicStick, 452, 92, 128);
            Paint(c, CardPaintings.Halo(Gold), 52 + 8, 186, 1.08f);
            PaintCard(c, 52 + 8, 186, 1.08f, Heart_7);
            PaintCard(c, 224, 186, 1.08f, Club_5);
            using (c.Transform(340, 214, .72f)) PaintArrow(c, "M12,144 C56,120 58,58 22,26", 10, 16, -138);
            using (c.Transform(404, 200, 1, -9)) Paint(c, CardPaintings.Back(1), 0, 0, 1.02f);
            using (c.Transform(432, 184, 1, 8)) PaintCard(c, 0, 0, 1.02f, Diamond_A);
            foreach (var (x, y, radius) in new[] { (412f, 196f, 13f), (538, 206, 16), (528, 330, 11), (404, 322, 9) })
                Ink.PaintSparkle(c, x, y, radius);
        }),
    ];

    /// <summary>The pages of the weekly challenge: 1 a day has three deals, 2 they fill the day's medal, and the medals fill a cup.</summary>
    public static readonly Painting[] ChallengePages =
    [
        CreatePage(c =>
        {
            Icons.Draw(c, Icon.Calendar, 122, 176, 190);
            // The scale works from the corner of the page, so it shrinks positions too: the head
            // at 366,222 lands at about 293,178. The line is also thinner, 12 instead of 15.
            using (c.Transform(0, 0, .8f)) PaintArrow(c, "M282,220 C306,196 330,196 352,212", 366, 222, 40);
            for (var i = 0; i < 3; i++)
                using (c.Transform(328 + i * 64, 130 + i % 2 * 16, 1, -10 + i * 10)) Paint(c, CardPaintings.Back(i + 1), 0, 0, 1.05f);
        }),
        CreatePage(c =>
        {
            for (var i = 0; i < 3; i++) Icons.Draw(c, Icon.Check, 78, 84 + i * 104, 88);
            using (c.Transform(0, 0, .8f)) PaintArrow(c, "M170,220 C200,200 222,204 240,214", 256, 224, 36);
            Icons.Draw(c, Icon.GoldMedal, 282, 184, 172);
            using (c.Transform(0, 0, .8f)) PaintArrow(c, "M462,220 C482,204 500,206 512,214", 524, 224, 36);
            Icons.Draw(c, Icon.GoldTrophy, 474, 178, 138);
        }),
    ];

    /// <summary>An icon in a round window, with an arrow to a second icon if it has a result.</summary>
    public static Painting EventIntroductionStep(string iconName, string? result) => new(220, 220, c =>
    {
        WidgetArt.Porthole(220, new(0xFFE9FBFF), new(0xFF9FDDF2)).Paint(c);
        foreach (var (x, y, radius) in new[] { (48f, 70f, 7f), (62, 46, 4), (170, 168, 6) })
            Ink.PaintLine(c, Ink.Oval(x, y, radius), SKColors.White, 2.4f);
        if (result == null)
        {
            Icons.Draw(c, iconName, 110, 108, 136);
            return;
        }
        Icons.Draw(c, iconName, 78, 82, 88);
        using (c.Transform(0, 0, .5f)) PaintArrow(c, "M262,96 C312,92 344,118 350,156", 352, 166, 84);
        Icons.Draw(c, result, 130, 138, 100);
    })
    { OuterMargins = Ink.UniformMargins(4) };

    static Painting CreatePage(Action<SKCanvas> paint) => new(Width, Height, c =>
    {
        var frame = Ink.Box(0, 0, Width, Height, 28);
        // The clip must end before the border is painted, or the border would lose the outer half
        // of its width. That half, 2.5 of 5, is why the outer margins are 3.
        using (c.ClipTo(frame))
        {
            using (var water = Ink.VerticalGradient(0, Height, new(0xFF7FE3EC), new(0xFF2E9CC8), new(0xFF4CBFD8))) c.DrawPath(frame, water);
            // Each beam widens from 50 to 130: for x = 60 it covers 60 to 110 at y = -10 and 40 to
            // 170 at y = 430. The ends beyond the page are clipped.
            foreach (var x in new[] { 60f, 240, 430 }) Ink.FillShape(c, Ink.ParsePath($"M{x},-10 l50,0 l60,440 l-130,0Z"), SKColors.White.A(.12f));
            Ink.FillShape(c, Ink.ParsePath("M0,360 C120,330 220,372 330,356 S500,338 560,356 V400 H0Z"), new(0xFFF6DFA4));
            paint(c);
        }
        Ink.PaintLine(c, frame, SKColors.White, 5);
    })
    { OuterMargins = Ink.UniformMargins(3) };

    static void Paint(SKCanvas c, Painting painting, float x, float y, float scale = 1)
    {
        using var place = c.Transform(x, y, scale);
        painting.Paint(c);
    }

    static void PaintCard(SKCanvas c, float x, float y, float scale, PokerCardId card) => Paint(c, CardPaintings.Face(card), x, y, scale);

    static void PaintColumn(SKCanvas c, float x, float y, params PokerCardId[] cards)
    {
        const float scale = 1.2f;
        // The step is scaled like the cards, 37 * 1.2 = 44.4, so a column at y = 40 has its cards
        // at 40, 84.4 and 128.8.
        foreach (var (i, card) in cards.Index()) PaintCard(c, x, y + i * 37 * scale, scale, card);
    }

    /// <summary>
    /// The place of the head isn't derived from the path: x, y and rotation must fit the end of the
    /// line, so change them together. Rotation 0 points right, -90 up. Line and head are united
    /// into one shape, so that edge and shadow run around the whole arrow and not across the joint.
    /// </summary>
    static void PaintArrow(SKCanvas c, string pathData, float x, float y, float rotation)
    {
        var shape = Ink.Join(Ink.ThickLine(pathData, 15), Ink.ParsePath("M-20,-26 L22,0 L-20,26Z").Rounded(6).PlacedAt(x, y, 1, rotation));
        Ink.PaintShadow(c, shape, 5, 4, .35f);
        Ink.PaintShaded(c, shape, Gold, 3, .8f);
    }

    /// <summary>Paints a hand whose finger touches the given point.</summary>
    public static void PaintPointingHand(SKCanvas c, float x, float y, float scale = 1)
    {
        // From here the touched point is the origin. The hand is built below it, with the
        // fingertip reaching 6 above, and the turn of -18 degrees swings the hand to the lower
        // right.
        using var place = c.Transform(x, y, scale, -18);
        Ink.PaintLine(c, Ink.Oval(0, 0, 20), SKColors.White.A(.9f), 5);
        Ink.PaintLine(c, Ink.Oval(0, 0, 32), SKColors.White.A(.5f), 4);
        // Neighbouring fingers overlap by 3, as the first ends at x = 11 and the second starts at
        // 8, so that the union is one piece.
        var hand = Ink.Join(Ink.Box(-11, -6, 22, 66, 11), Ink.Box(8, 30, 20, 42, 10), Ink.Box(25, 36, 19, 38, 9.5f), Ink.Box(41, 44, 17, 32, 8.5f),
            Ink.ParsePath("M-11,40 L58,56 C60,96 44,112 20,112 C-2,112 -14,100 -20,84 L-34,62 C-40,50 -28,42 -20,50 L-11,60Z").Rounded(5));
        Ink.PaintShadow(c, hand, 6, 5, .35f);
        Ink.PaintShaded(c, hand, new(0xFFFFE0C4), 3, .8f, .7f, new(0xFF9C5A36));
        // The union has no edges between the fingers, so these lines draw them, at x = 9, 26 and
        // 42, within the overlaps.
        Ink.PaintLine(c, "M9,44 L9,60 M26,48 L26,62 M42,54 L42,66", new SKColor(0xFF9C5A36).A(.6f), 2.6f);
        Ink.PaintShaded(c, Ink.ParsePath("M-6,108 L50,102 L54,132 L-4,138Z").Rounded(5), Coral, 3, .6f);
    }
}
