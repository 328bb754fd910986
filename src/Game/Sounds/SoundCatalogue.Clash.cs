/*
 * Adds the three sounds of the clash: two short effects and a looping tune. The tune is built from
 * two tables, a string of scale steps and a chord letter for each of its sixteen bars. Two nested
 * loops walk them and place bass, marimba, ticks and melody on a grid of sixteenth notes. Both
 * tables are read with the same bar index, so they have to stay equally long.
 */
namespace Coralby.Game.Sounds;

public static partial class SoundCatalogue
{
    static void AddClashSounds()
    {
        Add("au_clash_battle", Loudness.Cue, .9, .1, s =>
        {
            s.AddNoise(0, .11, .1, 500, 1800, .6);
            s.AddNote(Instrument.Wood, .13, ToHertz(-4), .8, 0, .9);
            s.AddBubble(.13, ToHertz(0), .16, .8, 0, -.35);
            AddBubbles(s, .2, .35, 8, .3);
        });
        Add("au_clash_bonus", Loudness.Event, 1.2, .14, s =>
        {
            AddBubbles(s, 0, .3, 6, .35);
            AddMelody(s, Instrument.Marimba, 0, .065, .5, 3, 5, 8);
            AddChord(s, Instrument.Glass, .2, .4, 10, 12);
        });

        // Sixteen bars at 24,000 samples per beat. Notes that ring past the end are mixed into the start, and so is the reverb: the loop has no seam.
        const double Sixteenth = 6000.0 / SoundBuilder.Rate;
        Add("au_clash_bgm", Loudness.Music, 256 * Sixteenth, .1, loops: true, compose: s =>
        {
            // One character per sixteenth note: the step of the scale in hexadecimal, or a dot for none.
            ReadOnlySpan<string> tune =
            [
                "7..8..5.....6.7.", "8.....9.8..7....", "7..9..8.....7.6.", "5.....4.5..6....",
                "9..8..9.....a.9.", "a.....9.8..7....", "8..6..7.....6.5.", "6.....8.6.......",
                "9.......8.......", "7...5...6.......", "9.......a.......", "8...6...8..9.a.b",
                "c..a..8.....9.a.", "9.....8.7..8....", "9..5..8.....7.6.", "6...8...6..4.3..",
            ];
            // The chord of each bar for the bass and the marimba: D, B minor, G or A.
            ReadOnlySpan<char> roots = "DDBBGGAABDGADBGA";
            for (var bar = 0; bar < 16; bar++)
            {
                // The frequency of the bass in hertz, and two steps of the scale that complete the
                // chord. A is the default case, so a mistyped letter sounds as A instead of
                // failing.
                var (bass, low, high) = roots[bar] switch
                {
                    'D' => (146.8, 2, 3), 'B' => (123.5, 2, 4), 'G' => (98.0, 0, 4), _ => (110.0, 1, 3),
                };
                // Bars 8 to 11 are thinner: the melody changes to glass, the ticks between the
                // eighths stop and the marimba pattern drops its off-beat notes.
                var calm = bar is >= 8 and < 12;
                AddChord(s, Instrument.Swell, bar * 16 * Sixteenth, .13, low, high, low + 5);
                for (var slot = 0; slot < 16; slot++)
                {
                    var at = (bar * 16 + slot) * Sixteenth;
                    var off = slot % 4 == 2;
                    if (slot is 0 or 6 or 12) s.AddNote(Instrument.Bass, at, slot == 6 ? bass * 1.5 : bass, slot == 0 ? .36 : .28, 0, .8);
                    if (slot % 2 == 0 && !(calm && off))
                    {
                        // The pattern is low, high, low + 5, high, twice a bar. In a calm bar only
                        // low and low + 5 are left.
                        var step = (slot / 2 % 4) switch { 0 => low, 2 => low + 5, _ => high };
                        s.AddNote(Instrument.Marimba, at, ToHertz(step), off ? .24 : .15, -.4, .6);
                    }
                    if (off) s.AddNote(Instrument.Marimba, at, ToHertz(low + 3), .12, -.2, .4);
                    if (slot % 2 == 0 || !calm) s.AddNoise(at, .006, off ? .08 : .04, 3600, 4400, off ? .17 : .08, .35, .8);
                    if (slot == 8) s.AddBubble(at, ToHertz(high), .1, .16, .5);
                    // Each string needs 16 characters, since slot indexes it. In the first bar, 7
                    // sounds at slot 0 and 8 at slot 3; an a is read as step 10.
                    if (tune[bar][slot] is var letter and not '.')
                    {
                        var note = ToHertz(Convert.ToInt32(letter.ToString(), 16));
                        s.AddNote(calm ? Instrument.Glass : Instrument.Kalimba, at, note, s.Vary(.42, .08), .15);
                    }
                    if (slot == 14 && bar % 4 == 3) AddBubbles(s, at, .3, 5, .12);
                }
            }
        });
    }
}
