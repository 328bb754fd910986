/*
 * Adds the sounds of the card table, from the deal and the hint to the win animation and the
 * summary. The long recipes rebuild the timetable of an animation from its configuration values
 * and constants, then hang notes and noises on the moments that matter. Changing the order or the
 * number of steps in such an animation therefore means changing the sums here too. The short ones
 * only combine shared phrases at fixed times.
 */
using Coralby.Game.Config;
using Coralby.Game.Table;

namespace Coralby.Game.Sounds;

public static partial class SoundCatalogue
{
    static void AddTableSounds()
    {
        // A knock for each card, the whole stock in one rush, and a note for each column when its top card turns up.
        var (flight, between) = (GetCardMotionSeconds(SolitaireArtConfigEnum.Init_CardMoveDuration),
            GetCardMotionSeconds(SolitaireArtConfigEnum.Init_CardMoveCD));
        Add("au_game_initDeal", Loudness.Event, 1.8, .08, s =>
        {
            // Each row starts one column further right, which gives 7 + 6 + ... + 1 = 28 cards.
            // card counts on across the rows: the first card of the second row is card 7 and lands
            // at flight + 7 * between.
            for (int row = 0, card = 0; row < 7; row++)
                for (var column = row; column < 7; column++, card++)
                {
                    var (at, pan) = (flight + card * between, (column - 3) * .16);
                    // Only every second card gets a slide, which starts .04 s before its landing.
                    if (card % 2 == 0) AddCardSlide(s, at - .04, .05, 1700, 2900, .25 * s.Vary(1, .25), pan);
                    AddCardLanding(s, at, .3 * s.Vary(1, .2), pan);
                }
            // The stock starts after 28 take-offs and a wait, without adding flight, since the
            // last card may still be in the air. flight is added below, where the last of the 24
            // remaining cards lands.
            var stock = 28 * between + PlaygroundLayer.StockWait;
            s.AddNoise(stock + .04, .16, .16, 1100, 1900, .35, .4);
            var stockEnd = stock + 24 * PlaygroundLayer.StockDealInterval + flight;
            AddCardLanding(s, stockEnd, .45, .5);
            ReadOnlySpan<int> up = [3, 4, 5, 6, 7, 8, 10];
            for (var column = 0; column < 7; column++)
            {
                var (at, pan) = (stockEnd + GetCardMotionSeconds(SolitaireArtConfigEnum.Init_MoveEndToFlipCD)
                    + column * GetCardMotionSeconds(SolitaireArtConfigEnum.Init_CardFlipCD), (column - 3) * .16);
                AddCardSlide(s, at, .06, 1900, 3000, .22, pan);
                // The notes climb with the columns and grow from .2 to .38. up needs one step for
                // each of the seven columns.
                s.AddNote(Instrument.Kalimba, at + .05, ToHertz(up[column]), .2 + .03 * column, pan, .8);
            }
        });
        // Plays at the same time as the sound of the deal. Its notes come before the first card is turned up.
        Add("au_game_startGame", Loudness.Cue, 1.7, .14, s =>
        {
            AddSeaWave(s, 0, .35, .9, .35);
            AddChord(s, Instrument.Swell, 0, .35, -5, -2, 0);
            AddMelody(s, Instrument.Glass, .06, .13, .5, 8, 10);
            AddGlitter(s, .2, .7, 9, .14);
        });
        Add("au_game_hint", Loudness.Cue, .8, .14, s => { AddMelody(s, Instrument.Kalimba, 0, .09, .8, 8, 11); AddGlitter(s, .08, .3, 5, .16); });
        Add("au_game_event", Loudness.Event, 1.2, .14, s => { AddSeaWave(s, 0, .2, .5, .2); AddMelody(s, Instrument.Chime, 0, .11, .6, 6, 8, 11); });
        Add("au_game_magicAppear", Loudness.Cue, 1.6, .16, s =>
        {
            AddSeaWave(s, 0, .8, .4, .25, 600, 2200);
            AddGlitter(s, 0, .9, 14, .35, 5, 13);
            AddGlitter(s, .45, .6, 12, .5, 10, 17);
        });
        // The wand swings back before it strikes.
        const float timeUntilStrike = MagicStickItem.TimeUntilStrike;
        Add("au_game_magicHit", Loudness.Event, 1.8, .16, s =>
        {
            s.AddNoise(.05, .45, .1, 500, 2400, .22);
            AddMelody(s, Instrument.Glass, .2, .12, .12, 3, 5, 6);
            s.AddBubble(timeUntilStrike, ToHertz(3), .12, .7, 0, .9);
            AddChord(s, Instrument.Glass, timeUntilStrike + .01, .5, 8, 10, 13);
            // Here from is higher than to, so the glitter falls from about step 16 to 10 instead
            // of rising.
            AddGlitter(s, timeUntilStrike + .08, .6, 12, .35, 16, 10);
        });
        // One note for each card (every four frames), at an even level and without a closing phrase: the sound may be faded out at any moment.
        Add("au_game_autoCollect", Loudness.Cue, 4.4, .1, s =>
        {
            ReadOnlySpan<int> wave = [0, 3, 2, 5, 3, 7, 5, 8], tide = [2, 3, 4, 5, 3, 5, 4, 5];
            for (var i = 0; i < 60; i++)
            {
                // wave shapes each group of eight notes and tide shifts the whole group: note 11
                // is wave[3] + tide[1] = 5 + 3 = step 8. The last note, 59, starts at 3.93 s and
                // uses the last entry of tide.
                var (at, step) = (i / 15.0, wave[i % 8] + tide[i / 8]);
                s.AddNote(Instrument.Marimba, at, ToHertz(step), s.Vary(i % 4 == 0 ? .8 : .6, .06), Math.Sin(i * .4) * .4, .7);
                if (i % 8 == 0) s.AddNote(Instrument.Glass, at, ToHertz(step + 5), .3);
            }
        });
        // Two pops for the confetti, notes that climb while the cards fly into their ring, and a last chord that fades as the ring opens.
        const float lastCardLeaves = PlaygroundWinAniLayer.TIME_OF_CIRCLE;
        Add("au_GameEndAnimation", Loudness.GrandReward, 4.9, .16, s =>
        {
            foreach (var (at, pan) in ((double, double)[])[(0, -.5), (.07, .5)])
            {
                s.AddNoise(at, .004, .09, 1900, 500, .7, pan);
                s.AddNote(Instrument.Wood, at, ToHertz(-5), .7, pan);
            }
            AddGlitter(s, .05, .7, 14, .25);
            ReadOnlySpan<int> wheel = [0, 3, 5, 7, 8, 7, 5, 3];
            for (var i = 0; i < 32; i++)
            {
                // Each lap of eight notes climbs the wheel and comes back. lap + lap / 3 raises
                // the laps by 0, 1, 2 and 4 steps, so the last one makes a bigger jump. The sine
                // needs 16 notes for a full turn, so the sound swings from side to side twice.
                var (lap, around) = (i / 8, Math.Sin(i * Math.PI / 8));
                s.AddNote(Instrument.Marimba, i * lastCardLeaves / 32, ToHertz(wheel[i % 8] + lap + lap / 3), .3 + .012 * i, .6 * around);
            }
            // The four swelling chords start a quarter of the time apart, each with the first note
            // of a lap.
            AddChord(s, Instrument.Swell, 0, .35, -5, -2, 2);
            AddChord(s, Instrument.Swell, lastCardLeaves / 4, .35, -6, -1, 2);
            AddChord(s, Instrument.Swell, lastCardLeaves / 2, .35, -4, -1, 3);
            AddChord(s, Instrument.Swell, lastCardLeaves * 3 / 4, .38, -7, -2, 1);
            // This glitter and the wave after it start at fixed times, so they don't move with
            // lastCardLeaves as the closing chords do.
            AddGlitter(s, 1.2, 1.9, 24, .22, 8, 16);
            AddSeaWave(s, 1.8, 1.2, 1.5, .3, 500, 1700);
            AddChord(s, Instrument.Bass, lastCardLeaves, .5, -5, 0);
            AddChord(s, Instrument.Chime, lastCardLeaves, .42, 5, 8, 10, 12);
            AddBubbles(s, lastCardLeaves + .05, .8, 14, .25);
        });
        // A wave as the sea rises over the table. The three stars land on the last notes of the signature motif.
        Add("au_game_pass", Loudness.GrandReward, 3, .16, s =>
        {
            AddSeaWave(s, 0, .3, .7, .22, 500, 1500);
            // The motif starts two intervals before the first star, so its third and fourth notes
            // and its closing chord fall on first, first + between and last. For that, first has
            // to be at least 2 * between, or the motif would start before the sound does.
            const float between = DealSummaryTimeline.StarInterval,
                first = MainGameUI.CloseTime + DealSummaryTimeline.SeaFadeInTime + DealSummaryTimeline.FirstStarDelay, last = first + 2 * between;
            AddMotif(s, Instrument.Kalimba, first - 2 * between, between, .6);
            AddMotif(s, Instrument.Glass, first - 2 * between, between, .25);
            AddChord(s, Instrument.Bass, last, .45, -5, 0);
            AddGlitter(s, last + .08, .9, 14, .18);
        });
        Add("au_game_Levelup", Loudness.GrandReward, 2.6, .16, s =>
        {
            AddMelody(s, Instrument.Marimba, 0, .07, .5, 0, 3, 5, 8);
            AddMotif(s, Instrument.Chime, .28, .1, .4);
            // The motif starts at .28 s and its closing chord follows four notes of .1 s later, at
            // .68 s, together with this bass.
            AddChord(s, Instrument.Bass, .68, .5, -5, 0);
            AddSeaWave(s, .1, .6, 1, .2, 500, 1600);
        });
        Add("au_game_multiply_icon_show", Loudness.Cue, .7, .12, s =>
        {
            s.AddBubble(0, ToHertz(0), .12, .7, 0, .8);
            AddMelody(s, Instrument.Kalimba, .05, .07, .6, 5, 8);
        });
        Add("au_game_multiply_icon_swing", Loudness.Touch, .12, .04, variationCount: 3, compose: s =>
            s.AddNote(Instrument.Wood, 0, s.Vary(ToHertz(5), .03), 1));
        Add("au_game_multiply_icon_reward", Loudness.Reward, 1.6, .15, s =>
        {
            AddMelody(s, Instrument.Kalimba, 0, .075, .5, 5, 7, 8, 10);
            AddChord(s, Instrument.Glass, .3, .4, 8, 10, 12);
            AddGlitter(s, .35, .6, 10, .2);
        });
    }
}
