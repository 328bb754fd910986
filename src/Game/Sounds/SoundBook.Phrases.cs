namespace Coralby.Game.Sounds;

// Phrases that several recipes share.
public static partial class SoundBook
{
    /// <summary>Notes one after the other.</summary>
    internal static void Melody(SoundBuilder s, Body body, double at, double gap, double level, params ReadOnlySpan<int> steps)
    {
        for (var i = 0; i < steps.Length; i++)
            s.Strike(body, at + i * gap, Pitch(steps[i]), level * s.Vary(1, .06), i % 2 == 0 ? -.18 : .18);
    }

    /// <summary>Plays a chord, slightly rolled from low to high as by hand, and lets it ring.</summary>
    internal static void Chord(SoundBuilder s, Body body, double at, double level, params ReadOnlySpan<int> steps)
    {
        for (var i = 0; i < steps.Length; i++)
            s.Strike(body, at + i * .014, Pitch(steps[i]), level * .75, i % 2 == 0 ? -.25 : .25, 1.4);
    }

    /// <summary>A card that lands on the felt: a dull knock with a little paper noise.</summary>
    internal static void CardLanding(SoundBuilder s, double at, double level, double pan = 0)
    {
        s.Strike(Body.Wood, at, s.Vary(190, .05), level * .45, pan, .42);
        s.Noise(at, .0015, s.Vary(.034, .2), s.Vary(2500, .12), 1100, level * 1.3, pan);
    }

    /// <summary>A card that slides: paper noise with a few short scratches.</summary>
    internal static void CardSlide(SoundBuilder s, double at, double seconds, double from, double to, double level, double pan = 0)
    {
        s.Noise(at, seconds * .3, seconds * .7, s.Vary(from, .08), s.Vary(to, .08), level * .85, pan, 1);
        for (var i = 0; i < 3; i++)
            s.Noise(at + seconds * s.Between(.15, .75), .0015, .011, s.Vary(to, .25), to * .7, level * .35, pan);
    }

    /// <summary>A rising string of small bubbles.</summary>
    internal static void Bubbles(SoundBuilder s, double at, double seconds, int count, double level, int from = 3, int to = 13)
    {
        for (var i = 0; i < count; i++)
        {
            var t = (i + s.Chance() * .7) / count;
            var step = (int)Math.Round(from + (to - from) * t + s.Between(-1.4, 1.4));
            var (duration, loud, pan) = (s.Between(.05, .09), level * s.Between(.45, 1), s.Between(-.7, .7));
            s.Bubble(at + t * seconds, Pitch(step), duration, loud, pan, s.Between(.25, .6));
        }
    }

    /// <summary>Many faint glass notes that swell and thin out, like light on water.</summary>
    internal static void Glitter(SoundBuilder s, double at, double seconds, int count, double level, int from = 12, int to = 19)
    {
        for (var i = 0; i < count; i++)
        {
            var t = (i + s.Chance()) / count;
            var step = (int)Math.Round(from + (to - from) * t + s.Between(-1.5, 1.5));
            var swell = Math.Sin(Math.PI * (.12 + .88 * t)) * s.Between(.4, 1);
            s.Strike(Body.Glass, at + t * seconds, Pitch(step), level * swell, s.Between(-.8, .8), .5);
        }
    }

    /// <summary>A soft wave from both sides.</summary>
    internal static void Wave(SoundBuilder s, double at, double rise, double fall, double level, double from = 500, double to = 1100)
    {
        s.Noise(at, rise, fall, from, to, level, -.7);
        s.Noise(at, rise * 1.15, fall, from * 1.1, to * .9, level, .7);
    }

    /// <summary>The signature motif of the game: two fifths, a step apart, then a closing chord.</summary>
    internal static void Motif(SoundBuilder s, Body body, double at, double gap, double level)
    {
        Melody(s, body, at, gap, level, 5, 8, 6, 9);
        Chord(s, body, at + 4 * gap, level, 5, 8, 10, 12);
    }

    /// <summary>A coin: a glass note and a softer kalimba note in harmony.</summary>
    internal static void Coin(SoundBuilder s, double at, double level, int step = 13, double pan = 0)
    {
        s.Strike(Body.Glass, at, Pitch(step), level, pan, .55);
        s.Strike(Body.Kalimba, at, Pitch(step - 3), level * .5, pan, .4);
    }
}
