/*
 * Adds the small sounds that answer a touch. The recipes with a variationCount pass their pitches
 * through s.Vary, so that repeated taps don't all sound alike; the check is a single recipe with a
 * fixed melody.
 */
namespace Coralby.Game.Sounds;

public static partial class SoundCatalogue
{
    static void AddTouchSounds()
    {
        Add("au_common_click", Loudness.Touch, .07, 0, variationCount: 4, compose: s =>
        {
            s.AddNote(Instrument.Wood, 0, s.Vary(ToHertz(8), .012), 1, 0, .7);
            s.AddBubble(.001, s.Vary(ToHertz(3), .02), .045, .7, 0, .4);
        });
        Add("au_common_bubble", Loudness.Cue, .3, .12, variationCount: 3, compose: s =>
        {
            s.AddBubble(0, s.Vary(ToHertz(3), .02), .13, 1, -.15, .7);
            s.AddBubble(s.Vary(.075, .15), s.Vary(ToHertz(8), .02), .08, .5, .3, .5);
        });
        Add("au_common_check", Loudness.Cue, .6, .12, s =>
        {
            s.AddNote(Instrument.Wood, 0, ToHertz(3), .6);
            AddMelody(s, Instrument.Kalimba, .01, .07, .8, 8, 10);
        });
        Add("au_TapFish", Loudness.Card, .24, .1, variationCount: 4, compose: s =>
        {
            s.AddBubble(0, s.Vary(ToHertz(5), .03), .07, 1, -.1, .5);
            // The start times vary as well as the pitches, which loosens the rhythm of the three
            // bubbles, while the first stays at 0 to answer the tap at once.
            s.AddBubble(s.Vary(.05, .2), s.Vary(ToHertz(8), .03), .06, .6, .4, .5);
            s.AddBubble(s.Vary(.1, .2), s.Vary(ToHertz(10), .03), .05, .35, -.4, .4);
        });
    }
}
