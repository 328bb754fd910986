/*
 * Adds the sounds of the mini games, from the lucky wheel to the pig, with a looping waltz among
 * them. Several recipes that accompany an animation take their key times from constants of the
 * mini game classes, such as MiniGameDiceMap.SecondsUntilDiceStops, so those moments move along
 * when the constant changes. Other times, among them many of the lengths, are plain numbers and
 * have to be adjusted by hand.
 */
using Coralby.Game.MiniGames;

namespace Coralby.Game.Sounds;

public static partial class SoundCatalogue
{
    static void AddMiniGameSounds()
    {
        // The wheel speeds up for 1 s, spins at full speed for 2 and slows down in about 3.5. Its window stops the sound when the wheel rests.
        Add("au_LuckyWheel_big", Loudness.Event, 7.6, .1, s =>
        {
            // Simulates the wheel in steps of a millisecond: turned sums up the speed, in pegs per
            // second, and each whole peg reached gives one click. The first falls at t = 0, the
            // next at about .22 s, and at full speed they are about .0625 s apart.
            for (double t = 0, turned = 0, peg = 0; t < 6.2; t += .001)
            {
                // The three phases join without a jump, as 3 + 13 * 1 and 16 * Math.Pow(1, 1.6)
                // are both 16. The loop has to end before t passes 6.45: beyond it the base is
                // negative and Math.Pow gives NaN.
                var speed = t < 1 ? 3 + 13 * t : t < 3 ? 16 : 16 * Math.Pow((6.45 - t) / 3.45, 1.6);
                turned += speed * .001;
                if (turned < peg) continue;
                peg++;
                // The pitch follows the speed: step 4 at the start, 10 at full speed and 2 when
                // the wheel has almost stopped.
                var step = (int)Math.Round(2 + speed * .5);
                s.AddNote(Instrument.Wood, t, ToHertz(step), s.Vary(.6, .1), 0, .8);
                // Odd pegs sound one step below the wood and even pegs three, while the sine sways
                // the clicks from side to side.
                s.AddNote(Instrument.Marimba, t, ToHertz(step - 3 + (int)peg % 2 * 2), .25, Math.Sin(peg * .5) * .5, .35);
            }
            AddSeaWave(s, 0, 1.3, 4.6, .22, 600, 700);
        });

        // Starts when the piece takes off, and clicks when it is in its place.
        const double click = MiniGamePuzzleUI.SecondsUntilPieceArrives;
        // The recipe adds nothing before click, and the length is counted from there, so a longer
        // flight of the piece doesn't cut off the knocks.
        Add("au_jigsawPiece_place", Loudness.Card, click + .24, .06, variationCount: 4, compose: s =>
        {
            s.AddNote(Instrument.Wood, click, s.Vary(ToHertz(0), .02), 1);
            s.AddNote(Instrument.Wood, click + .028, s.Vary(ToHertz(5), .02), .6);
            s.AddNote(Instrument.Marimba, click + .03, ToHertz(5), .25, 0, .4);
        });
        Add("au_jigsawPiece_complete", Loudness.Reward, 2.2, .15, s =>
        {
            AddMotif(s, Instrument.Marimba, 0, .09, .5);
            AddGlitter(s, .35, 1, 16, .25);
        });

        Add("au_minimerge_drag", Loudness.Card, .3, .06, variationCount: 3, compose: s =>
            s.AddNote(Instrument.Kalimba, 0, s.Vary(ToHertz(5), .02), .5));
        Add("au_minimerge_fly", Loudness.Cue, .9, .1, s => AddMelody(s, Instrument.Kalimba, 0, .05, .5, 3, 5, 6, 8, 10));
        Add("au_minimerge_merge_success", Loudness.Cue, .9, .12, s =>
        {
            s.AddNote(Instrument.Wood, 0, ToHertz(3), .7);
            AddChord(s, Instrument.Marimba, .03, .5, 5, 8);
            s.AddNote(Instrument.Glass, .09, ToHertz(10), .4);
        });
        Add("au_minimerge_open_jar", Loudness.Cue, .8, .1, s =>
        {
            s.AddNote(Instrument.Glass, 0, ToHertz(8), .6);
            AddCardSlide(s, .05, .16, 500, 1300, .5);
        });

        // A little waltz of sixteen bars, at 12,000 samples an eighth.
        const double Eighth = 12000.0 / SoundBuilder.Rate;
        // The length is sixteen bars of six eighths. The lambda is static, so it can use the
        // constant Eighth but no local variable.
        Add("bgm_minimerge", Loudness.Music, 96 * Eighth, .14, loops: true, compose: static s =>
        {
            // One character per eighth note: the step of the scale in hexadecimal, or a dot for none.
            ReadOnlySpan<string> tune =
            [
                "7.8.9.", "8...7.", "6.7.8.", "7.....", "5.6.7.", "8...9.", "8.7.6.", "5.....",
                "a.9.a.", "9...8.", "7.8.9.", "8.....", "7.9.8.", "6...5.", "6.7.6.", "5.....",
            ];
            ReadOnlySpan<char> roots = "DBGADBADGDBAGBAD";
            for (var bar = 0; bar < 16; bar++)
            {
                var (bass, low, high) = roots[bar] switch { 'D' => (146.8, 2, 3), 'B' => (123.5, 2, 4), 'G' => (98.0, 0, 4), _ => (110.0, 1, 3) };
                var at = bar * 6 * Eighth;
                s.AddNote(Instrument.Bass, at, bass, .34, 0, .8);
                // The waltz accompaniment: after the bass on the first beat, both chord steps
                // sound together on the second and third, at eighths 2 and 4.
                for (var slot = 2; slot < 6; slot += 2)
                    foreach (var step in new[] { low, high }) s.AddNote(Instrument.Marimba, at + slot * Eighth, ToHertz(step), .14, -.3, .5);
                for (var slot = 0; slot < 6; slot++)
                    if (tune[bar][slot] is var letter and not '.')
                        s.AddNote(bar is >= 8 and < 12 ? Instrument.Glass : Instrument.Kalimba, at + slot * Eighth,
                            ToHertz(Convert.ToInt32(letter.ToString(), 16)), s.Vary(.4, .08), .15);
            }
        });

        Add("au_ocean_pass_lines_appear", Loudness.Event, 1.2, .14, s =>
        {
            s.AddNoise(0, .35, .4, 600, 1900, .25);
            AddMelody(s, Instrument.Kalimba, 0, .07, .5, 3, 5, 6, 8, 10);
        });
        // Begins while the key turns.
        Add("au_ocean_pass_lines_disappear", Loudness.Event, 2.05, .14, s =>
        {
            // The noise swells for .2 s from here, and the fourth note of the melody, step 8,
            // comes .3 s after burst, just as the lock bursts.
            const double burst = MiniGameOceanPassCellView.SecondsUntilLockBursts - .3;
            for (var click = 0; click < 3; click++) s.AddNote(Instrument.Wood, click * .12, ToHertz(8), .25);
            s.AddNoise(burst, .2, .9, 1900, 500, .25);
            AddMelody(s, Instrument.Glass, burst, .1, .45, 13, 11, 10, 8, 6, 5);
        });

        // Knocks that get faster and quieter, and a last one as the die comes to rest.
        Add("au_dice_turn", Loudness.Cue, 1.7, .07, s =>
        {
            // t advances by the old gap before the gap shrinks: knocks at 0, .15, .282 and about
            // .398 s. The gaps add up to no more than .15 / .12 = 1.25 s, so the stop time less
            // .07 has to stay below 1.25, or t never reaches it and the loop doesn't end.
            for (double t = 0, gap = .15; t < MiniGameDiceMap.SecondsUntilDiceStops - .07; t += gap, gap *= .88)
                s.AddNote(Instrument.Wood, t, s.Vary(ToHertz(2), .16), (.45 + .5 * Math.Exp(-2 * t)) * s.Vary(1, .15), s.RandomBetween(-.4, .4), 1.1);
            s.AddNote(Instrument.Wood, MiniGameDiceMap.SecondsUntilDiceStops, ToHertz(0), .9, 0, 1.2);
            s.AddNote(Instrument.Marimba, MiniGameDiceMap.SecondsUntilDiceStops, ToHertz(5), .4, 0, .5);
        });
        Add("au_dice_jump", Loudness.Cue, MiniGameDicePenguin.SecondsUntilLanding + .2, .07, variationCount: 3, compose: s =>
        {
            s.AddBubble(MiniGameDicePenguin.SecondsUntilTakeoff, s.Vary(ToHertz(0), .02), .14, .4, 0, .9);
            AddCardLanding(s, MiniGameDicePenguin.SecondsUntilLanding, .7);
            s.AddBubble(MiniGameDicePenguin.SecondsUntilLanding, s.Vary(ToHertz(0), .02), .12, 1, 0, -.3);
        });
        Add("au_dice_end", Loudness.Cue, .9, .13, s => AddMelody(s, Instrument.Kalimba, 0, .08, .6, 5, 8, 10));
        Add("au_dice_reward", Loudness.Event, 1.2, .14, s =>
        {
            AddChord(s, Instrument.Kalimba, 0, .5, 5, 8);
            AddChord(s, Instrument.Glass, .09, .45, 10, 12);
            AddBubbles(s, .05, .4, 7, .25);
        });
        Add("au_dice_dice_fly", Loudness.Cue, 1.6, .1, s =>
        {
            s.AddNoise(0, .5, .33, 500, 2000, .5);
            // The knock and the note wait for the flight time of the dice, but the noise before
            // them has a fixed attack of .5 s, so a change to DiceFlightTime moves only these two.
            s.AddNote(Instrument.Wood, MiniGameDiceUI.DiceFlightTime, ToHertz(3), .8);
            s.AddNote(Instrument.Kalimba, MiniGameDiceUI.DiceFlightTime, ToHertz(8), .6);
        });

        Add("au_bingo_hit", Loudness.Cue, .5, .1, s =>
        {
            s.AddNote(Instrument.Wood, 0, ToHertz(0), .7);
            s.AddNote(Instrument.Marimba, .005, ToHertz(5), .9);
        });
        Add("au_bingo_coin_hit", Loudness.Cue, .9, .11, s =>
        {
            s.AddNote(Instrument.Marimba, 0, ToHertz(5), .8);
            for (var i = 0; i < 4; i++) AddCoin(s, .06 + i * .06, .5, 10 + i % 2 * 3);
        });
        Add("au_bingo_shell_hit", Loudness.Cue, .9, .11, s =>
        {
            s.AddNote(Instrument.Marimba, 0, ToHertz(5), .8);
            AddMelody(s, Instrument.Glass, .06, .07, .45, 8, 11, 13);
        });
        Add("au_bingo_complete", Loudness.Reward, 1.4, .14, s =>
        {
            AddMelody(s, Instrument.Marimba, 0, .085, .6, 3, 5, 6, 8, 10);
            AddChord(s, Instrument.Glass, .42, .35, 8, 10, 12);
        });
        Add("au_bingo_reward", Loudness.Reward, 2.1, .15, s =>
        {
            AddMotif(s, Instrument.Kalimba, 0, .1, .5);
            // The motif plays four notes .1 s apart and closes with a chord at .4 s, which is
            // where this bass comes in.
            AddChord(s, Instrument.Bass, .4, .4, 0);
            AddGlitter(s, .45, .8, 12, .2);
        });

        Add("au_pig_pop", Loudness.Cue, .13, .05, variationCount: 3, compose: s => s.AddBubble(0, s.Vary(ToHertz(3), .03), .09, 1, 0, 1));
        Add("au_pig_save", Loudness.Cue, .7, .1, s =>
        {
            AddCoin(s, 0, .5, 12);
            AddCoin(s, .07, .5, 10);
            s.AddNote(Instrument.Wood, .14, ToHertz(-2), .9, 0, 1.2);
        });
        Add("au_pig_savefull", Loudness.Event, 1.3, .13, s =>
        {
            s.AddNote(Instrument.Wood, 0, ToHertz(-2), .7, 0, 1.2);
            AddMelody(s, Instrument.Kalimba, .05, .08, .5, 5, 7, 8);
            AddChord(s, Instrument.Glass, .3, .4, 10, 12);
        });
        // The pig cracks, pauses for a moment, and bursts.
        const float secondsUntilPigBursts = MiniGamePigBreakUI.SecondsUntilPigBursts;
        Add("au_pig_break", Loudness.Reward, secondsUntilPigBursts + 1.5, .13, s =>
        {
            s.AddNote(Instrument.Wood, 0, ToHertz(1), .25);
            s.AddNoise(.004, .002, .05, 2600, 1500, .2);
            s.AddBubble(secondsUntilPigBursts, ToHertz(-2), .16, 1, 0, 1.3);
            s.AddNoise(secondsUntilPigBursts, .004, .3, 1800, 700, .6);
            // Eleven coins within .55 s, their level falling from .4 to .25. i * 3 % 5 gives 0, 3,
            // 1, 4, 2, so the steps jump about between 10 and 14 and repeat only after five coins.
            for (var i = 0; i < 11; i++) AddCoin(s, secondsUntilPigBursts + .06 + i * .055, .4 - .015 * i, 10 + i * 3 % 5, s.RandomBetween(-.6, .6));
        });
        Add("au_pig_result", Loudness.Reward, 1.8, .15, s =>
        {
            AddMelody(s, Instrument.Kalimba, 0, .08, .5, 3, 5, 7, 8);
            AddChord(s, Instrument.Chime, .32, .4, 5, 10, 12);
        });
    }
}
