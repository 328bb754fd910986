/*
 * Adds the three sounds of the aquarium: each call of Add takes a name, a loudness, a length in
 * seconds and a recipe, which layers the shared phrases with single notes and noise on the builder
 * it is given.
 */
namespace Coralby.Game.Sounds;

public static partial class SoundCatalogue
{
    static void AddAquariumSounds()
    {
        Add("au_ChangeTheme_bubble", Loudness.Event, 1.9, .13, s =>
        {
            AddSeaWave(s, 0, .7, .9, .4, 400, 1300);
            AddBubbles(s, .05, 1.3, 34, .5, 0, 13);
        });
        Add("au_GetaFish", Loudness.Reward, 2.4, .14, s =>
        {
            s.AddNoise(0, .01, .4, 1400, 500, .7);
            s.AddBubble(.03, ToHertz(-2), .2, .8, 0, .9);
            AddBubbles(s, .15, 1.5, 18, .3);
            AddMelody(s, Instrument.Kalimba, .16, .11, .45, 5, 8, 6);
            // The melody has notes at .16, .27 and .38 s, so this chord comes in about where a
            // fourth would fall.
            AddChord(s, Instrument.Glass, .5, .4, 8, 10, 12);
        });
        Add("au_PlaceDecoration", Loudness.Event, 1.1, .12, s =>
        {
            s.AddNote(Instrument.Wood, 0, ToHertz(-5), .8, 0, .9);
            s.AddNoise(.005, .02, .3, 900, 400, .4);
            AddBubbles(s, .06, .45, 8, .3);
            AddChord(s, Instrument.Kalimba, .12, .35, 5, 8);
        });
    }
}
