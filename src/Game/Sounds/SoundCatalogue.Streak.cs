namespace Coralby.Game.Sounds;

public static partial class SoundCatalogue
{
    // One sound per card of a streak: fifteen notes from D4 up to D7, the last one after a leap of a fourth. Longer streaks add more glass notes.
    static void AddStreakSounds()
    {
        for (var i = 0; i < 15; i++)
        {
            var (card, step, progress) = (i + 1, i < 14 ? i : 15, i / 14.0);
            Add($"au_game_Collect{card}", Loudness.MusicalNote, .9 + .4 * progress, .1 + .06 * progress, s =>
            {
                s.AddNoise(0, .0015, .03, 2400, 1100, .5);
                s.AddNote(Instrument.Marimba, 0, ToHertz(step), .8);
                s.AddNote(Instrument.Kalimba, 0, ToHertz(step), .5);
                if (card > 5) s.AddNote(Instrument.Glass, .045, ToHertz(Math.Min(step + 3, 15)), .25 * progress, .4);
                if (card % 5 == 0) s.AddNote(Instrument.Glass, .09, ToHertz(Math.Min(step + 5, 15)), .2, -.4);
                if (card == 15) AddMelody(s, Instrument.Glass, .07, .055, .3, 10, 12, 13, 15);
            });
        }
    }
}
