/*
 * Adds the sounds for coins, stars, hearts and the goals of the sea collection. The recipes are
 * short and built mostly from the shared phrases, with glass and kalimba carrying the notes, and
 * their times are plain numbers that don't follow an animation constant.
 */
namespace Coralby.Game.Sounds;

public static partial class SoundCatalogue
{
    static void AddRewardSounds()
    {
        // Ten coins or diamonds arrive, 0.06 s apart.
        Add("au_common_coinCollect", Loudness.Event, 1.1, .1, s =>
        {
            ReadOnlySpan<int> steps = [10, 8, 11, 10, 13, 11, 10, 13, 12, 15];
            // The variation multiplies the start time, so the first coin starts at exactly 0 and
            // later ones can drift further from their place. The count is written out here, so
            // steps needs at least ten entries.
            for (var i = 0; i < 10; i++) AddCoin(s, i * .06 * s.Vary(1, .03), s.Vary(.6, .15), steps[i], s.RandomBetween(-.4, .4));
        });
        Add("au_starChest_starDrop", Loudness.Event, 1.1, .14, s => AddMelody(s, Instrument.Glass, 0, .12, .5, 12, 10, 13, 15));
        Add("au_StarBox_pop", Loudness.Cue, .6, .12, s =>
        {
            s.AddBubble(0, ToHertz(2), .11, .9, 0, 1);
            s.AddNote(Instrument.Glass, .05, ToHertz(10), .35, 0, .6);
        });
        Add("au_game_HeartAppear", Loudness.Cue, 1, .12, s =>
        {
            s.AddBubble(0, ToHertz(0), .1, .6, 0, .8);
            AddChord(s, Instrument.Kalimba, .05, .6, 5, 7);
        });
        Add("au_game_CollectHearts", Loudness.Event, .9, .13, s =>
        {
            AddChord(s, Instrument.Kalimba, 0, .6, 5, 7);
            AddChord(s, Instrument.Glass, .1, .5, 8, 12);
        });
        Add("au_sea_collection_NextGoalAppear", Loudness.Cue, .9, .13, s =>
        {
            AddSeaWave(s, 0, .25, .3, .2, 600, 1500);
            AddMelody(s, Instrument.Glass, .04, .09, .5, 3, 6, 8);
        });
        Add("au_sea_collection_NextGoalFall", Loudness.Cue, .7, .1, s =>
        {
            AddCardLanding(s, 0, .8);
            AddChord(s, Instrument.Marimba, .01, .6, 3, 5);
            AddBubbles(s, .06, .2, 4, .25);
        });
    }
}
