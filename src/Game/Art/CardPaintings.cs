using Coralby.Engine;
using Coralby.Game.Solitaire;
using SkiaSharp;
using static Coralby.Game.Art.Palette;

namespace Coralby.Game.Art;

/// <summary>
/// Paints cards of 96 x 134 units, complete or in separate parts. A covered face-up card in a column shows its upper 37 units, with the rank on
/// the left and the suit on the right. The parts have the same places in all decks, so that templates work with any deck.
/// </summary>
public static class CardPaintings
{
    public const float Width = 96, Height = 134, CornerRadius = 10;

    /// <summary>Areas of the parts on the card.</summary>
    public static readonly SKRect
        RankArea = new(4, 4, 46, 40), SuitArea = new(62, 5, 92, 35), CentreArea = new(3, 28, 93, 131), BonusArea = new(56, 92, 92, 128);

    static readonly string[] ranks = ["A", "2", "3", "4", "5", "6", "7", "8", "9", "10", "J", "Q", "K"];
    static readonly SKRect shadowMargins = new(5, 3, 5, 11);

    /// <summary>A whole card with its shadow, painted as one picture.</summary>
    public static Painting Face(PokerCardId card, int deck = 1, bool bold = true)
    {
        var (suit, rank, look) = (PorkerCardIdHelper.GetPokerSuit(card), PorkerCardIdHelper.GetPokerNum(card), DeckStyle.GetByNumber(deck));
        return new(Width, Height, c =>
        {
            BlankFace(c, look);
            look.PaintCentre(c, suit, rank);
            PaintRankAndSuit(c, look, suit, rank, bold);
        })
        { OuterMargins = shadowMargins };
    }

    public static Painting BlankFace(int deck) => new(Width, Height, c => BlankFace(c, DeckStyle.GetByNumber(deck))) { OuterMargins = shadowMargins };

    public static Painting Rank(int deck, bool isRed, int rank, bool bold = true) =>
        CreatePartPainting(RankArea, c => Rank(c, DeckStyle.GetByNumber(deck), isRed, rank, bold));

    public static Painting SmallSuit(int deck, PokerSuit suit) => CreatePartPainting(SuitArea, c => SmallSuit(c, DeckStyle.GetByNumber(deck), suit));

    /// <summary>
    /// The large picture in the middle of a card. The catalogue has only one for the ace and all number cards of a suit, except in the fifth deck.
    /// </summary>
    public static Painting Centre(int deck, PokerSuit suit, int rank) =>
        CreatePartPainting(CentreArea, c => DeckStyle.GetByNumber(deck).PaintCentre(c, suit, rank));

    /// <summary>An item that lies on a card until it is collected: its icon on a small seal.</summary>
    public static Painting Bonus(int deck, string icon) => new(BonusArea.Width, BonusArea.Height, c =>
    {
        var middle = BonusArea.Width / 2;
        var seal = Ink.Oval(middle, middle, middle);
        Ink.PaintShadow(c, seal, 2, 2, .4f);
        Ink.PaintShaded(c, seal, Gold, 1.2f, .8f);
        Ink.FillShape(c, Ink.Oval(middle, middle, middle - 2.6f), DeckStyle.GetByNumber(deck).PaperColours[0]);
        Icons.Draw(c, icon, middle, middle, BonusArea.Width * .74f);
    })
    { OuterMargins = Ink.UniformMargins(5) };

    /// <summary>A deck in one picture: three of its cards as a fan.</summary>
    public static Painting DeckPreview(int deck) => new(200, 190, c =>
    {
        foreach (var (i, card) in new[] { PokerCardId.Spade_K, PokerCardId.Heart_Q, PokerCardId.Club_A }.Index())
        {
            using var place = c.Transform(100 + (i - 1) * 24, 176 + Math.Abs(i - 1) * 3, 1.08f, (i - 1) * 15);
            c.Translate(-Width / 2, -Height);
            Face(card, deck).Paint(c);
        }
    })
    { OuterMargins = Ink.UniformMargins(12) };

    /// <summary>One of the card backs, numbered from 1 to 10.</summary>
    public static Painting Back(int number) => new(Width, Height, c =>
    {
        PaintBlankCard(c, SKColors.White, Ivory, new(0xFFF7EFDD));
        CardBacks.Paint(c, number);
    })
    { OuterMargins = shadowMargins };

    /// <summary>An empty place on the card table, painted as a pane of glass. May show a suit, a white symbol or the rank that fits there.</summary>
    public static Painting Slot(PokerSuit? suit = null, string? iconName = null, string rank = "") => new(Width, Height, c =>
    {
        var shape = Ink.Box(0, 0, Width, Height, CornerRadius);
        // An indigo that darkens blue water and evening light alike; plain blue turns to grey over rose.
        var shade = new SKColor(0xFF2052B8);
        using (var fill = Ink.VerticalGradient(0, Height, shade.A(.6f), shade.A(.46f), shade.A(.36f))) c.DrawPath(shape, fill);
        using (c.ClipTo(shape))
        {
            Ink.PaintLine(c, shape, SKColors.White.A(.34f), 12, 5);
            Ink.FillShape(c, Ink.ParsePath($"M{Width * .16f},0 H{Width * .52f} L0,{Height * .62f} V{Height * .2f}Z"), SKColors.White.A(.13f));
            Ink.FillShape(c, Ink.ParsePath($"M{Width * .62f},0 H{Width * .74f} L0,{Height * .9f} V{Height * .74f}Z"), SKColors.White.A(.09f));
        }
        Ink.PaintLine(c, Ink.Box(1.2f, 1.2f, Width - 2.4f, Height - 2.4f, CornerRadius - 1), SKColors.White.A(.8f), 2.2f);
        if (suit is { } shown) Ink.FillShape(c, Suits.GetPath(shown).PlacedAt(Width / 2, Height / 2, .5f), SKColors.White.A(.6f));
        if (iconName != null) Ink.FillShape(c, Icons.GetWhiteSymbolShape(iconName).PlacedAt(Width / 2, Height / 2, .56f), SKColors.White.A(.7f));
        if (rank.Length == 0) return;
        using var font = Ink.Font(66, FontWeight.Black);
        using (var below = Ink.Fill(shade.A(.45f), 2)) c.DrawText(rank, Width / 2, Height / 2 + 26, SKTextAlign.Center, font, below);
        using var ink = Ink.Fill(SKColors.White.A(.8f));
        c.DrawText(rank, Width / 2, Height / 2 + 24, SKTextAlign.Center, font, ink);
    });

    /// <summary>A light around a card, shown behind it as a hint.</summary>
    public static Painting Halo(SKColor colour) => new(Width, Height, c =>
    {
        var shape = Ink.Box(-2, -2, Width + 4, Height + 4, CornerRadius + 2);
        Ink.PaintLine(c, shape, colour.A(.9f), 12, 6);
        Ink.PaintLine(c, shape, Ink.Tone(colour, .3f), 5);
    })
    { OuterMargins = Ink.UniformMargins(26), SliceMargins = Ink.UniformMargins(CornerRadius + 4) };

    /// <summary>The deep soft shadow under a card that is lifted.</summary>
    public static Painting LiftedCardShadow() =>
        new(Width, Height, c => Ink.PaintShadow(c, Ink.Box(4, 4, Width - 4, Height, CornerRadius), 13, 9, .5f))
    {
        OuterMargins = new(26, 10, 26, 44),
        SliceMargins = Ink.UniformMargins(CornerRadius + 20),
        ResolutionScale = .5f,
    };

    /// <summary>Paints the shadow, edge and background that all cards have.</summary>
    internal static void PaintBlankCard(SKCanvas c, params SKColor[] background)
    {
        var shape = Ink.Box(0, 0, Width, Height, CornerRadius);
        Ink.PaintShadow(c, shape, 3.5f, 3.2f, .34f);
        Ink.PaintLine(c, shape, DeepBlue.A(.32f), 1.6f);
        using var fill = Ink.VerticalGradient(0, Height, background);
        c.DrawPath(shape, fill);
        Ink.PaintLine(c, Ink.Box(1.2f, 1.2f, Width - 2.4f, Height - 2.4f, CornerRadius - 1.2f), Ink.Tone(background[0], .5f), 1.6f);
    }

    static void BlankFace(SKCanvas c, DeckStyle deck)
    {
        PaintBlankCard(c, deck.PaperColours);
        deck.PaintPattern?.Invoke(c);
    }

    static void PaintRankAndSuit(SKCanvas c, DeckStyle deck, PokerSuit suit, int rank, bool bold)
    {
        Rank(c, deck, suit <= PokerSuit.Diamond, rank, bold);
        SmallSuit(c, deck, suit);
    }

    static void Rank(SKCanvas c, DeckStyle deck, bool isRed, int rank, bool bold)
    {
        var isWide = rank == 9;
        using var font = Ink.Font(37, bold ? FontWeight.Black : FontWeight.Regular);
        font.ScaleX = isWide ? .82f : 1;
        using var ink = Ink.Fill(isRed ? deck.Red : deck.Black);
        c.DrawText(ranks[rank], isWide ? 4.5f : 7, 32.6f, SKTextAlign.Left, font, ink);
    }

    static void SmallSuit(SKCanvas c, DeckStyle deck, PokerSuit suit) =>
        Ink.FillShape(c, Suits.GetPath(suit).PlacedAt(77, 19.6f, .262f), deck.GetColour(suit));

    static Painting CreatePartPainting(SKRect area, Action<SKCanvas> paint) => new(area.Width, area.Height, c =>
    {
        c.Translate(-area.Left, -area.Top);
        paint(c);
    });
}
