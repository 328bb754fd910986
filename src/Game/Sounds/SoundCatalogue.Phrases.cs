namespace Coralby.Game.Sounds;

// Musical phrases and noises that several recipes share.
public static partial class SoundCatalogue
{
    /// <summary>Adds notes one after the other.</summary>
    internal static void AddMelody(SoundBuilder s, Instrument instrument, double startTime, double secondsBetweenNotes, double level,
        params ReadOnlySpan<int> scaleSteps)
    {
        for (var i = 0; i < scaleSteps.Length; i++)
            s.AddNote(instrument, startTime + i * secondsBetweenNotes, ToHertz(scaleSteps[i]), level * s.Vary(1, .06), i % 2 == 0 ? -.18 : .18);
    }

    /// <summary>Adds a chord that rings on, slightly rolled from low to high as if played by hand.</summary>
    internal static void AddChord(SoundBuilder s, Instrument instrument, double startTime, double level, params ReadOnlySpan<int> scaleSteps)
    {
        for (var i = 0; i < scaleSteps.Length; i++)
            s.AddNote(instrument, startTime + i * .014, ToHertz(scaleSteps[i]), level * .75, i % 2 == 0 ? -.25 : .25, 1.4);
    }

    /// <summary>Adds the sound of a card landing on the felt: a dull knock with a little paper noise.</summary>
    internal static void AddCardLanding(SoundBuilder s, double startTime, double level, double pan = 0)
    {
        s.AddNote(Instrument.Wood, startTime, s.Vary(190, .05), level * .45, pan, .42);
        s.AddNoise(startTime, .0015, s.Vary(.034, .2), s.Vary(2500, .12), 1100, level * 1.3, pan);
    }

    /// <summary>Adds the sound of a sliding card: paper noise with a few short scratches.</summary>
    internal static void AddCardSlide(SoundBuilder s, double startTime, double seconds, double from, double to, double level, double pan = 0)
    {
        s.AddNoise(startTime, seconds * .3, seconds * .7, s.Vary(from, .08), s.Vary(to, .08), level * .85, pan, 1);
        for (var i = 0; i < 3; i++)
            s.AddNoise(startTime + seconds * s.RandomBetween(.15, .75), .0015, .011, s.Vary(to, .25), to * .7, level * .35, pan);
    }

    /// <summary>Adds a rising string of small bubbles.</summary>
    internal static void AddBubbles(SoundBuilder s, double startTime, double seconds, int count, double level, int from = 3, int to = 13)
    {
        for (var i = 0; i < count; i++)
        {
            var t = (i + s.RandomFraction() * .7) / count;
            var step = (int)Math.Round(from + (to - from) * t + s.RandomBetween(-1.4, 1.4));
            var (duration, loud, pan) = (s.RandomBetween(.05, .09), level * s.RandomBetween(.45, 1), s.RandomBetween(-.7, .7));
            s.AddBubble(startTime + t * seconds, ToHertz(step), duration, loud, pan, s.RandomBetween(.25, .6));
        }
    }

    /// <summary>Adds many faint glass notes that swell and thin out, like light on water.</summary>
    internal static void AddGlitter(SoundBuilder s, double startTime, double seconds, int count, double level, int from = 12, int to = 19)
    {
        for (var i = 0; i < count; i++)
        {
            var t = (i + s.RandomFraction()) / count;
            var step = (int)Math.Round(from + (to - from) * t + s.RandomBetween(-1.5, 1.5));
            var swell = Math.Sin(Math.PI * (.12 + .88 * t)) * s.RandomBetween(.4, 1);
            s.AddNote(Instrument.Glass, startTime + t * seconds, ToHertz(step), level * swell, s.RandomBetween(-.8, .8), .5);
        }
    }

    /// <summary>Adds the sound of a soft sea wave, from both sides.</summary>
    internal static void AddSeaWave(SoundBuilder s, double startTime, double attackSeconds, double decaySeconds, double level, double from = 500,
        double to = 1100)
    {
        s.AddNoise(startTime, attackSeconds, decaySeconds, from, to, level, -.7);
        s.AddNoise(startTime, attackSeconds * 1.15, decaySeconds, from * 1.1, to * .9, level, .7);
    }

    /// <summary>Adds the game's signature motif: two fifths, a step apart, then a closing chord.</summary>
    internal static void AddMotif(SoundBuilder s, Instrument instrument, double startTime, double secondsBetweenNotes, double level)
    {
        AddMelody(s, instrument, startTime, secondsBetweenNotes, level, 5, 8, 6, 9);
        AddChord(s, instrument, startTime + 4 * secondsBetweenNotes, level, 5, 8, 10, 12);
    }

    /// <summary>Adds the sound of a coin: a glass note and a softer kalimba note in harmony.</summary>
    internal static void AddCoin(SoundBuilder s, double startTime, double level, int step = 13, double pan = 0)
    {
        s.AddNote(Instrument.Glass, startTime, ToHertz(step), level, pan, .55);
        s.AddNote(Instrument.Kalimba, startTime, ToHertz(step - 3), level * .5, pan, .4);
    }
}
