/*
 * Turns the description in a Person into a painted figure. Draw calls the part painters in a fixed
 * order, and each reads the hairstyle, expression or beard to choose its shapes. The parts share
 * no state; they fit because their coordinates all belong to the same card space, so moving one
 * usually means moving its neighbours too. Hat, held item and medal are delegates, which paint on
 * the same canvas in that space.
 */
using SkiaSharp;
using static Coralby.Game.Art.Palette;

namespace Coralby.Game.Art;

/// <summary>
/// Decides more than the face: Cheerful also replaces the collar with a scarf, and Wise relies on a
/// beard for its mouth.
/// </summary>
public enum FacialExpression { Cheerful, Gentle, Wise }

/// <summary>
/// Each style needs an entry in both fringes and backHair, because the painters look it up without
/// a fallback and a missing key throws.
/// </summary>
public enum Hairstyle { Short, Long, Wavy, Buns, Curly }

/// <summary>
/// The order matters. PaintCoat compares with Round, and whatever comes after it counts as long
/// enough to hide the medal.
/// </summary>
public enum Beard { None, Round, Wavy, Kelp, Forked }

/// <summary>A person on a court card or a portrait: colours, hair, hat and what the hand holds.</summary>
public sealed record Person(FacialExpression Face, SKColor Coat, SKColor Neckwear, SKColor Hair, SKColor Skin, Hairstyle Hairstyle,
    Action<SKCanvas> Hat, Action<SKCanvas>? HeldItem = null, Beard Beard = Beard.None)
{
    /// <summary>Paints a medal on the chest. Not called if a long beard covers the chest, or for cheerful people, who wear a scarf there.</summary>
    public Action<SKCanvas>? Medal { get; init; }
}

/// <summary>
/// Paints people from the chest up, in the space of a card of 96 x 134: the head lies around (48, 77), the chest ends at 134.
/// The parts are painted from back to front. <see cref="HatPainters"/> and <see cref="HeldItemPainters"/> paint what people wear and hold.
/// </summary>
public static class PersonArt
{
    public static readonly SKColor
        FairSkin = new(0xFFFFD9B8), TanSkin = new(0xFFEDB383), BrownSkin = new(0xFFB97A50), DeepBrownSkin = new(0xFF8D5A3C),
        BlackHair = new(0xFF3B4260), Auburn = new(0xFFC8502E), Blond = new(0xFFFFC95A), Chestnut = new(0xFF8A4F33),
        WhiteHair = new(0xFFEFF5FA), TealHair = new(0xFF1FA79B);

    /// <summary>
    /// The held item comes after the back hair and before the coat, so the coat covers it where
    /// they meet. The fringe follows the beard and covers its upper ends at the temples, and the
    /// hat comes last so that it sits on the hair.
    /// </summary>
    public static void Draw(SKCanvas c, Person person)
    {
        PaintBackHair(c, person);
        person.HeldItem?.Invoke(c);
        PaintCoat(c, person);
        PaintHead(c, person);
        if (person.Beard != Beard.None) PaintBeard(c, person);
        PaintPart(c, fringes[person.Hairstyle], person.Hair);
        Ink.PaintLine(c, "M36,60 C40,56 46,55 50,55.5", SKColors.White.A(.35f), 2);
        person.Hat(c);
    }

    /// <summary>Paints a shaded shape with the thin edge that fits the scale of a card.</summary>
    internal static void PaintPart(SKCanvas c, SKPath shape, SKColor colour, float highlightOpacity = .5f) =>
        Ink.PaintShaded(c, shape, colour, 1.15f, highlightOpacity);

    /// <summary>
    /// Rounds the corners only for a radius above 0; otherwise the path is used as it was parsed.
    /// </summary>
    internal static void PaintPart(SKCanvas c, string pathData, SKColor colour, float highlightOpacity = .5f, float cornerRadius = 0) =>
        PaintPart(c, cornerRadius > 0 ? Ink.ParsePath(pathData).Rounded(cornerRadius) : Ink.ParsePath(pathData), colour, highlightOpacity);

    internal static void PaintBall(SKCanvas c, float x, float y, float radius, SKColor colour)
    {
        Ink.PaintShaded(c, Ink.Oval(x, y, radius), colour, 1, 0);
        Ink.FillShape(c, Ink.Oval(x - radius * .3f, y - radius * .35f, radius * .32f), SKColors.White.A(.9f));
    }

    static readonly Dictionary<Hairstyle, SKPath> fringes = new()
    {
        [Hairstyle.Short] = Ink.ParsePath("M28,75 C25,50 71,50 68,75 C66,70 63,67 60,65 C52,69 40,68 36,66 C32,68 30,71 28,75Z"),
        [Hairstyle.Long] = Ink.ParsePath("M27,80 C24,48 72,48 69,80 C66,74 64,68 58,64 C52,70 40,72 33,69 C30,72 28,76 27,80Z"),
        [Hairstyle.Wavy] = Ink.ParsePath("M27,82 C24,48 72,48 69,82 C68,74 64,70 60,68 C54,68 50,65 47,62 C44,68 36,70 32,72 C29,75 28,78 27,82Z"),
        [Hairstyle.Buns] = Ink.ParsePath("M28,76 C26,50 70,50 68,76 C66,68 58,66 48,62 C38,66 30,68 28,76Z"),
        [Hairstyle.Curly] = Ink.ParsePath("M28,74 C26,50 70,50 68,74 C65,72 63,69 61,66 C58,70 54,70 51,66 C48,70 43,70 40,66 C37,70 32,70 28,74Z"),
    };

    /// <summary>
    /// Painted before the head, so just the part beyond the face shows. The face is 19.5 wide on
    /// each side of x = 48, so the Short circle of 21.5 leaves a rim of about 2.
    /// </summary>
    static readonly Dictionary<Hairstyle, SKPath> backHair = new()
    {
        [Hairstyle.Short] = Ink.Oval(48, 72, 21.5f),
        [Hairstyle.Long] =
            Ink.ParsePath("M48,52 C22,52 22,78 25,92 C27,106 20,114 22,126 C34,130 62,130 74,126 C76,114 69,106 71,92 C74,78 74,52 48,52Z"),
        [Hairstyle.Wavy] = Ink.Join(Ink.Oval(48, 76, 25), Ink.Oval(26, 88, 9), Ink.Oval(70, 88, 9), Ink.Oval(23, 102, 9.5f), Ink.Oval(73, 102, 9.5f),
            Ink.Oval(26, 116, 9), Ink.Oval(70, 116, 9)),
        [Hairstyle.Buns] = Ink.Oval(48, 76, 23),
        [Hairstyle.Curly] = Ink.Join(Ink.Oval(48, 72, 20), Ink.Oval(29, 68, 8), Ink.Oval(67, 68, 8), Ink.Oval(27, 79, 7), Ink.Oval(69, 79, 7)),
    };

    static void PaintBackHair(SKCanvas c, Person person)
    {
        // The buns come before the rest of the hair, which starts at x = 48 - 23 = 25 and so
        // covers the inner half of the left bun. The right one mirrors it.
        if (person.Hairstyle == Hairstyle.Buns)
            foreach (var x in new[] { 25f, 71f })
            {
                PaintPart(c, Ink.Oval(x, 66, 10.5f), person.Hair);
                Ink.PaintLine(c, $"M{x - 5},66 q5,-7 10,0 M{x - 3},70 q3,-4 6,0", Ink.Tone(person.Hair, -.35f), 1.3f);
            }
        PaintPart(c, backHair[person.Hairstyle], person.Hair);
    }

    static void PaintCoat(SKCanvas c, Person person)
    {
        // Ends at 136, past the end of the chest at 134, so that no lower edge shows.
        PaintPart(c, "M12,136 C11,108 26,99 48,98 C70,99 85,108 84,136Z", person.Coat);
        Ink.PaintLine(c, "M24,136 C23,124 24,116 27,110 M72,136 C73,124 72,116 69,110", Ink.Tone(person.Coat, -.35f).A(.7f), 1.3f);
        if (person.Face == FacialExpression.Cheerful)
        {
            PaintPart(c, "M32,99 L48,116 L64,99 L72,104 L50,126 L46,126 L24,104Z", person.Neckwear, .7f, 2);
            PaintBall(c, 48, 119, 3.6f, Gold);
            return;
        }
        // Seven overlapping ovals form a ruffled collar. They run from x = 24 to 72 and hang along
        // half a sine wave: y is 103 at both ends and 108 in the middle, where i is 3.
        PaintPart(c, Ink.Join(Enumerable.Range(0, 7).Select(i => Ink.Oval(24 + i * 8, 103 + 5 * MathF.Sin(i * MathF.PI / 6), 5.6f))), person.Neckwear,
            .7f);
        if (person.Medal == null || person.Beard > Beard.Round) return;
        Ink.PaintShaded(c, Ink.Oval(48, 120, 8.6f), Ivory, 1.4f, 0, .4f, Ink.Tone(Gold, -.3f));
        person.Medal(c);
    }

    static void PaintHead(SKCanvas c, Person person)
    {
        var line = Ink.Tone(person.Skin, -.5f);
        // Long and wavy hair would cover the ears, so they are left out there. They come before
        // the face, which hides their inner halves.
        if (person.Hairstyle is not (Hairstyle.Long or Hairstyle.Wavy))
            foreach (var x in new[] { 29.5f, 66.5f }) PaintPart(c, Ink.Oval(x, 79, 3.8f, 4.4f), Ink.Tone(person.Skin, -.05f), 0);
        Ink.PaintShaded(c, Ink.ParsePath("M48,57 C60,57 67.5,65 67.5,77 C67.5,90 59,98 48,98 C37,98 28.5,90 28.5,77 C28.5,65 36,57 48,57Z"),
            person.Skin, 1.15f, .4f, .6f, Ink.Mix(line, NearBlack, .25f));
        foreach (var side in Ink.BothSides) PaintEye(c, person, 48 + side * 8.2f, side);
        switch (person.Face)
        {
            case FacialExpression.Cheerful:
                Ink.PaintLine(c, "M42.5,87.5 Q48,93.5 54,87", line, 1.7f);
                Ink.PaintLine(c, "M47,83 q1.2,1 2.4,0", line.A(.6f), 1.1f);
                break;
            case FacialExpression.Gentle:
                Ink.FillShape(c, Ink.ParsePath("M43.6,88.4 C46,87 47,87.4 48,88.2 C49,87.4 50,87 52.4,88.4 C51,92 45,92 43.6,88.4Z"), Red);
                Ink.PaintLine(c, "M47,83.6 q1,.8 2,0", line.A(.6f), 1.1f);
                break;
            // Wise gets a nose but no mouth here, since PaintBeard paints the mouth between beard
            // and moustache. A Wise person therefore needs a beard.
            default:
                Ink.PaintShaded(c, Ink.Oval(48, 83.4f, 3.5f, 2.8f), Ink.Tone(person.Skin, -.1f), .6f, .4f);
                break;
        }
    }

    /// <summary>
    /// The sign is negative for the eye on the left. Multiplying by it makes cheeks and lashes
    /// point away from the nose, while the highlight stays on the left in both eyes.
    /// </summary>
    static void PaintEye(SKCanvas c, Person person, float x, int sideSign)
    {
        Ink.FillShape(c, Ink.Oval(x + sideSign * 4, 86, 4, 2.7f), Coral.A(.42f));
        Ink.FillShape(c, Ink.Oval(x, 78.5f, 3.1f, 4), NearBlack);
        Ink.FillShape(c, Ink.Oval(x - 1, 76.9f, 1.25f), SKColors.White);
        if (person.Face == FacialExpression.Gentle)
        {
            Ink.PaintLine(c, $"M{x + sideSign * 2.4f},75.4 l{sideSign * 2.8f},-2 M{x + sideSign * 3},77.4 l{sideSign * 2.8f},-.8", NearBlack, 1.2f);
            Ink.PaintLine(c, $"M{x - 3},70.6 q3,-2 6,0", Ink.Tone(person.Hair, -.4f), 1.2f);
            return;
        }
        // Makes the brows mirror each other, with the outer end .8 lower. The left one runs from
        // 71.4 to 70.6, the right one from 70.6 to 71.4.
        var slope = sideSign < 0 ? -.8f : .8f;
        Ink.PaintLine(c, $"M{x - 3.4f},{(sideSign < 0 ? 71.4f : 70.6f)} q3.4,-2.4 6.8,{slope}", Ink.Tone(person.Hair, -.32f),
            person.Face == FacialExpression.Wise ? 2.6f : 1.7f);
    }

    static void PaintBeard(SKCanvas c, Person person)
    {
        // Cheek ends at (36,107), and Jaw expects to go on from (60,107) and closes the path. Each
        // beard puts its own lower edge between those points, so a new one must start and end
        // there too.
        const string Cheek = "M28,76 C26,92 30,102 36,107", Jaw = " C66,102 70,92 68,76 C64,88 58,88 48,88 C38,88 32,88 28,76Z";
        var shape = person.Beard switch
        {
            Beard.Wavy => Ink.Join(Ink.ParsePath(Cheek + " C40,114 44,118 48,124 C52,118 56,114 60,107" + Jaw), Ink.Oval(33, 99, 6),
                Ink.Oval(63, 99, 6), Ink.Oval(39, 108, 6), Ink.Oval(57, 108, 6)),
            Beard.Round => Ink.ParsePath(Cheek + " C42,112 54,112 60,107" + Jaw),
            Beard.Kelp => Ink.Join(Ink.ParsePath(Cheek + " C42,110 54,110 60,107" + Jaw),
                Ink.ThickLine("M34,98 q-4,8 1,14 M41,102 q-3,9 1,16 M48,102 q3,10 -1,18 M55,102 q4,8 0,16 M62,98 q4,8 -1,14", 6)),
            _ => Ink.ParsePath(Cheek + " L41,120 L48,110 L55,120 L60,107" + Jaw).Rounded(4),
        };
        PaintPart(c, shape, person.Hair, .55f);
        Ink.PaintLine(c, "M38,98 q2,6 4,8 M58,98 q-2,6 -4,8", Ink.Tone(person.Hair, -.3f).A(.7f), 1.2f);
        // The mouth goes on top of the beard, and the moustache follows so that it overlaps the
        // upper edge of the mouth.
        Ink.FillShape(c, Ink.ParsePath("M44,92 Q48,96.5 52,92Z"), Ink.Tone(Red, -.3f));
        PaintPart(c, "M48,87 C44,84 36,85 31,92 C37,95 45,95 48,90.4 C51,95 59,95 65,92 C60,85 52,84 48,87Z", Ink.Tone(person.Hair, .14f), .7f);
    }
}
