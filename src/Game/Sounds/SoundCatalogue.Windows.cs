/*
 * Adds the sounds of windows, progress bars, unlocking, ranks and medals. The recipes are
 * independent of each other and share only the phrases they call. Many open with a knock, bubble
 * or wave at time 0 and follow it with a melody or a chord, whose start time is often chosen to
 * continue the rhythm of the notes before it.
 */
namespace Coralby.Game.Sounds;

public static partial class SoundCatalogue
{
    static void AddWindowSounds()
    {
        Add("au_loading", Loudness.Event, 2.2, .16, s =>
        {
            AddSeaWave(s, 0, .6, 1.4, .4);
            // Begins with the same three steps as the signature motif, 5, 8 and 6, but ends on 10
            // instead of 9.
            AddMelody(s, Instrument.Glass, .12, .17, .5, 5, 8, 6, 10);
            AddBubbles(s, .5, .8, 8, .2);
        });
        Add("au_openShop", Loudness.Event, 1.1, .14, s =>
        {
            AddMelody(s, Instrument.Chime, 0, .1, .5, 8, 6, 10);
            s.AddNote(Instrument.Wood, 0, ToHertz(0), .4);
        });
        Add("au_common_ProgressBar", Loudness.Cue, .5, .08, variationCount: 2, compose: s =>
        {
            // Seven bubbles climb from step 3 to 9 while their level grows from .5 to .92 and they
            // cross from one side to the other. The last starts at .3 s, which leaves it time to
            // end within the .5 s.
            for (var i = 0; i < 7; i++) s.AddBubble(i * .05, s.Vary(ToHertz(3 + i), .01), .07, .5 + .07 * i, (i - 3) * .15, .2);
        });
        Add("au_common_unlock", Loudness.Event, 1.1, .13, s =>
        {
            s.AddNote(Instrument.Wood, 0, ToHertz(2), .7);
            s.AddNote(Instrument.Wood, .06, ToHertz(5), .6);
            AddMelody(s, Instrument.Glass, .1, .07, .5, 5, 8, 10);
        });
        Add("au_common_boxOpen", Loudness.Reward, 1.7, .15, s =>
        {
            s.AddNote(Instrument.Wood, 0, ToHertz(-3), .9);
            s.AddNote(Instrument.Wood, .09, ToHertz(0), .7);
            s.AddNoise(.05, .12, .3, 500, 1600, .3);
            AddMelody(s, Instrument.Kalimba, .14, .055, .45, 3, 5, 7, 8, 10);
            // The five kalimba notes are .055 s apart from .14 s on, so a sixth would fall at .415
            // s: the chord takes its place.
            AddChord(s, Instrument.Glass, .42, .32, 8, 10, 13);
            AddGlitter(s, .4, .7, 12, .2);
        });
        Add("au_StarRank_up", Loudness.Cue, .9, .1, s =>
        {
            s.AddNoise(0, .2, .15, 700, 2200, .4);
            AddMelody(s, Instrument.Kalimba, 0, .06, .6, 3, 5, 7, 8);
        });
        Add("au_StarRank_down", Loudness.Cue, .7, .1, s => { AddCardLanding(s, 0, .8); AddChord(s, Instrument.Marimba, .005, .6, 0, 5, 8); });
        Add("au_DailyChallenge_MedalLight", Loudness.Event, 1.1, .15, s =>
        {
            AddMelody(s, Instrument.Glass, 0, .08, .5, 6, 10);
            AddGlitter(s, .06, .4, 8, .22);
        });
        Add("au_DailyChallenge_MedalGot", Loudness.Reward, 1.8, .15, s =>
        {
            AddCardLanding(s, 0, .5);
            AddChord(s, Instrument.Chime, .005, .45, 3, 5, 8, 12);
            AddGlitter(s, .1, .7, 12, .2);
        });
        Add("au_OceanTour_number_StatusChange", Loudness.Cue, .8, .1, s =>
        {
            s.AddBubble(0, ToHertz(3), .08, .5);
            s.AddNote(Instrument.Kalimba, .04, ToHertz(7), .8);
        });
        Add("au_OceanTour_ProgressBar_full", Loudness.Event, 1.2, .14, s =>
        {
            AddMelody(s, Instrument.Kalimba, 0, .05, .45, 5, 6, 8);
            // Comes in where the fourth note of the melody would be, at 3 * .05 s.
            AddChord(s, Instrument.Glass, .15, .45, 5, 10, 12);
        });
    }
}
