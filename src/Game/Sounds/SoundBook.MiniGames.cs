/*
 * Builds the sounds of the small games: a wheel, jigsaw pieces, a merge game with a looping waltz,
 * dice, bingo and a pig. AddMiniGames passes Add a recipe per clip name, and the recipe layers
 * strikes, noise and bubbles on a builder, directly or through shared phrases such as Melody,
 * Chord and Coin. Times are seconds from the clip's start. Some come from constants of
 * MiniGameDiceMap, MiniGameDiceUI and MiniGamePigBreakUI, so changing those also moves the sounds.
 */
using Coralby.Game.MiniGames;

namespace Coralby.Game.Sounds;

public static partial class SoundBook
{
    static void AddMiniGames()
    {
        // The wheel speeds up for 1 s, spins at full speed for 2 and slows down in about 3.5. Its window stops the sound when it rests.
        Add("au_LuckyWheel_big", Loudness.Event, 7.6, .1, s =>
        {
            // Adds up the speed, in pegs per second, in steps of 1 ms and knocks whenever the sum
            // reaches the next peg: at once for peg 0, then at about .22 s. Even at full speed a
            // step adds only .016 peg, so one check per step misses none.
            for (double t = 0, turned = 0, peg = 0; t < 6.2; t += .001)
            {
                // The three pieces meet at 16, at 1 s and at 3 s. The loop must end before 6.45 s,
                // where the base of the power would turn negative and the result NaN.
                var speed = t < 1 ? 3 + 13 * t : t < 3 ? 16 : 16 * Math.Pow((6.45 - t) / 3.45, 1.6);
                turned += speed * .001;
                if (turned < peg) continue;
                peg++;
                // The knock's pitch follows the speed: step 10 at 16 pegs per second, about 2 near
                // rest.
                var step = (int)Math.Round(2 + speed * .5);
                s.Strike(Body.Wood, t, Pitch(step), s.Vary(.6, .1), 0, .8);
                // The marimba alternates between three steps and one step below the wood, and
                // sways between left and right.
                s.Strike(Body.Marimba, t, Pitch(step - 3 + (int)peg % 2 * 2), .25, Math.Sin(peg * .5) * .5, .35);
            }
            Wave(s, 0, 1.3, 4.6, .22, 600, 700);
        });

        Add("au_jigsawPiece_place", Loudness.Card, .24, .06, takes: 4, play: s =>
        {
            s.Strike(Body.Wood, 0, s.Vary(Pitch(0), .02), 1);
            s.Strike(Body.Wood, .028, s.Vary(Pitch(5), .02), .6);
            s.Strike(Body.Marimba, .03, Pitch(5), .25, 0, .4);
        });
        Add("au_jigsawPiece_complete", Loudness.Reward, 2.2, .15, s =>
        {
            Motif(s, Body.Marimba, 0, .09, .5);
            Glitter(s, .35, 1, 16, .25);
        });

        Add("au_minimerge_drag", Loudness.Card, .3, .06, takes: 3, play: s => s.Strike(Body.Kalimba, 0, s.Vary(Pitch(5), .02), .5));
        Add("au_minimerge_fly", Loudness.Cue, .9, .1, s => Melody(s, Body.Kalimba, 0, .05, .5, 3, 5, 6, 8, 10));
        Add("au_minimerge_merge_success", Loudness.Cue, .9, .12, s =>
        {
            s.Strike(Body.Wood, 0, Pitch(3), .7);
            Chord(s, Body.Marimba, .03, .5, 5, 8);
            s.Strike(Body.Glass, .09, Pitch(10), .4);
        });
        Add("au_minimerge_open_jar", Loudness.Cue, .8, .1, s =>
        {
            s.Strike(Body.Glass, 0, Pitch(8), .6);
            CardSlide(s, .05, .16, 500, 1300, .5);
        });

        // A little waltz of sixteen bars, at 12,000 samples an eighth.
        const double Eighth = 12000.0 / SoundBuilder.Rate;
        // The length is 16 bars of 6 eighths. It must change together with the bar count, the tune
        // and the roots, or the loop gets a gap or wraps notes onto its start.
        Add("bgm_minimerge", Loudness.Music, 96 * Eighth, .14, loops: true, play: static s =>
        {
            // One character per eighth note: the step of the scale in hexadecimal, or a dot for none.
            ReadOnlySpan<string> tune =
            [
                "7.8.9.", "8...7.", "6.7.8.", "7.....", "5.6.7.", "8...9.", "8.7.6.", "5.....",
                "a.9.a.", "9...8.", "7.8.9.", "8.....", "7.9.8.", "6...5.", "6.7.6.", "5.....",
            ];
            // One letter per bar, which picks the bass in hertz and two scale steps for the
            // accompaniment; A takes the default case.
            ReadOnlySpan<char> roots = "DBGADBADGDBAGBAD";
            for (var bar = 0; bar < 16; bar++)
            {
                var (bass, low, high) = roots[bar] switch { 'D' => (146.8, 2, 3), 'B' => (123.5, 2, 4), 'G' => (98.0, 0, 4), _ => (110.0, 1, 3) };
                var at = bar * 6 * Eighth;
                s.Strike(Body.Bass, at, bass, .34, 0, .8);
                // The bass has the first beat; slots 2 and 4 are the second and third beats of the
                // waltz.
                for (var slot = 2; slot < 6; slot += 2)
                    foreach (var step in new[] { low, high }) s.Strike(Body.Marimba, at + slot * Eighth, Pitch(step), .14, -.3, .5);
                for (var slot = 0; slot < 6; slot++)
                    if (tune[bar][slot] is var letter and not '.')
                        s.Strike(bar is >= 8 and < 12 ? Body.Glass : Body.Kalimba, at + slot * Eighth, Pitch(Convert.ToInt32(letter.ToString(), 16)),
                            s.Vary(.4, .08), .15);
            }
        });

        Add("au_ocean_pass_lines_appear", Loudness.Event, 1.2, .14, s =>
        {
            s.Noise(0, .35, .4, 600, 1900, .25);
            Melody(s, Body.Kalimba, 0, .07, .5, 3, 5, 6, 8, 10);
        });
        Add("au_ocean_pass_lines_disappear", Loudness.Event, 1.6, .14, s =>
        {
            s.Noise(0, .2, .9, 1900, 500, .25);
            Melody(s, Body.Glass, 0, .1, .45, 13, 11, 10, 8, 6, 5);
        });

        // Knocks that get faster and quieter, and a last one as the die comes to rest.
        Add("au_dice_turn", Loudness.Cue, 1.7, .07, s =>
        {
            // Knocks fall at 0, .15, .282 and so on, each gap 12% shorter than the last. Their
            // times approach .15 / (1 - .88) = 1.25 s but can't pass it, so DieRestsAt must stay
            // below 1.32 or the loop won't end.
            for (double t = 0, gap = .15; t < MiniGameDiceMap.DieRestsAt - .07; t += gap, gap *= .88)
                s.Strike(Body.Wood, t, s.Vary(Pitch(2), .16), (.45 + .5 * Math.Exp(-2 * t)) * s.Vary(1, .15), s.Between(-.4, .4), 1.1);
            s.Strike(Body.Wood, MiniGameDiceMap.DieRestsAt, Pitch(0), .9, 0, 1.2);
            s.Strike(Body.Marimba, MiniGameDiceMap.DieRestsAt, Pitch(5), .4, 0, .5);
        });
        Add("au_dice_jump", Loudness.Cue, .3, .07, takes: 3, play: s =>
        {
            CardLanding(s, 0, .7);
            s.Bubble(0, s.Vary(Pitch(0), .02), .14, 1, 0, .9);
        });
        Add("au_dice_end", Loudness.Cue, .9, .13, s => Melody(s, Body.Kalimba, 0, .08, .6, 5, 8, 10));
        Add("au_dice_reward", Loudness.Event, 1.2, .14, s =>
        {
            Chord(s, Body.Kalimba, 0, .5, 5, 8);
            Chord(s, Body.Glass, .09, .45, 10, 12);
            Bubbles(s, .05, .4, 7, .25);
        });
        Add("au_dice_dice_fly", Loudness.Cue, 1.6, .1, s =>
        {
            s.Noise(0, .5, .33, 500, 2000, .5);
            s.Strike(Body.Wood, MiniGameDiceUI.DieFlightTime, Pitch(3), .8);
            s.Strike(Body.Kalimba, MiniGameDiceUI.DieFlightTime, Pitch(8), .6);
        });

        Add("au_bingo_hit", Loudness.Cue, .5, .1, s =>
        {
            s.Strike(Body.Wood, 0, Pitch(0), .7);
            s.Strike(Body.Marimba, .005, Pitch(5), .9);
        });
        Add("au_bingo_coin_hit", Loudness.Cue, .9, .11, s =>
        {
            s.Strike(Body.Marimba, 0, Pitch(5), .8);
            for (var i = 0; i < 4; i++) Coin(s, .06 + i * .06, .5, 10 + i % 2 * 3);
        });
        Add("au_bingo_shell_hit", Loudness.Cue, .9, .11, s =>
        {
            s.Strike(Body.Marimba, 0, Pitch(5), .8);
            Melody(s, Body.Glass, .06, .07, .45, 8, 11, 13);
        });
        Add("au_bingo_complete", Loudness.Reward, 1.4, .14, s =>
        {
            Melody(s, Body.Marimba, 0, .085, .6, 3, 5, 6, 8, 10);
            Chord(s, Body.Glass, .42, .35, 8, 10, 12);
        });
        Add("au_bingo_reward", Loudness.Reward, 2.1, .15, s =>
        {
            Motif(s, Body.Kalimba, 0, .1, .5);
            // Falls together with the motif's closing chord, which comes after four gaps of .1 s.
            Chord(s, Body.Bass, .4, .4, 0);
            Glitter(s, .45, .8, 12, .2);
        });

        Add("au_pig_pop", Loudness.Cue, .13, .05, takes: 3, play: s => s.Bubble(0, s.Vary(Pitch(3), .03), .09, 1, 0, 1));
        Add("au_pig_save", Loudness.Cue, .7, .1, s =>
        {
            Coin(s, 0, .5, 12);
            Coin(s, .07, .5, 10);
            s.Strike(Body.Wood, .14, Pitch(-2), .9, 0, 1.2);
        });
        Add("au_pig_savefull", Loudness.Event, 1.3, .13, s =>
        {
            s.Strike(Body.Wood, 0, Pitch(-2), .7, 0, 1.2);
            Melody(s, Body.Kalimba, .05, .08, .5, 5, 7, 8);
            Chord(s, Body.Glass, .3, .4, 10, 12);
        });
        // The pig cracks, pauses for a moment, and bursts.
        const float burstsAt = MiniGamePigBreakUI.BurstsAt;
        // The length grows with burstsAt, which leaves 1.5 s for the burst and the coins however
        // long the pause is.
        Add("au_pig_break", Loudness.Reward, burstsAt + 1.5, .13, s =>
        {
            s.Strike(Body.Wood, 0, Pitch(1), .25);
            s.Noise(.004, .002, .05, 2600, 1500, .2);
            s.Bubble(burstsAt, Pitch(-2), .16, 1, 0, 1.3);
            s.Noise(burstsAt, .004, .3, 1800, 700, .6);
            // The coins start from .06 to .61 s after the burst and fade from .4 to .25. Their
            // steps run 10, 13, 11, 14, 12 and then repeat, because i * 3 is taken modulo 5 before
            // 10 is added.
            for (var i = 0; i < 11; i++) Coin(s, burstsAt + .06 + i * .055, .4 - .015 * i, 10 + i * 3 % 5, s.Between(-.6, .6));
        });
        Add("au_pig_result", Loudness.Reward, 1.8, .15, s =>
        {
            Melody(s, Body.Kalimba, 0, .08, .5, 3, 5, 7, 8);
            // Enters one melody gap after the fourth note, which starts at .24.
            Chord(s, Body.Chime, .32, .4, 5, 10, 12);
        });
    }
}
