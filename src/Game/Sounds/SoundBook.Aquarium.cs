/*
 * Registers three aquarium sounds, each a recipe that layers shared phrases and single strikes,
 * noise or bubbles at times counted from the clip's start.
 */
namespace Coralby.Game.Sounds;

public static partial class SoundBook
{
    static void AddAquarium()
    {
        Add("au_ChangeTheme_bubble", Loudness.Event, 1.9, .13, s =>
        {
            Wave(s, 0, .7, .9, .4, 400, 1300);
            Bubbles(s, .05, 1.3, 34, .5, 0, 13);
        });
        Add("au_GetaFish", Loudness.Reward, 2.4, .14, s =>
        {
            s.Noise(0, .01, .4, 1400, 500, .7);
            s.Bubble(.03, Pitch(-2), .2, .8, 0, .9);
            Bubbles(s, .15, 1.5, 18, .3);
            Melody(s, Body.Kalimba, .16, .11, .45, 5, 8, 6);
            // The melody's notes start at .16, .27 and .38, so the chord enters where a fourth
            // would, at about .49.
            Chord(s, Body.Glass, .5, .4, 8, 10, 12);
        });
        Add("au_PlaceDecoration", Loudness.Event, 1.1, .12, s =>
        {
            s.Strike(Body.Wood, 0, Pitch(-5), .8, 0, .9);
            s.Noise(.005, .02, .3, 900, 400, .4);
            Bubbles(s, .06, .45, 8, .3);
            Chord(s, Body.Kalimba, .12, .35, 5, 8);
        });
    }
}
