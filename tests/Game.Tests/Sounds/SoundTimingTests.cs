/*
 * Checks that sounds start when the player sees their cause. Each test opens a preview or lays out
 * cards and passes a condition on the node tree to CheckSoundPlaysWhenSeen, which steps the game
 * until the sound has been requested and the condition holds. FindOnset adds the quiet lead-in of
 * the clip, so the audible start is compared and not the moment of the request.
 */
using Coralby.Engine;
using Coralby.Game.Screens;
using Coralby.Game.Sounds;
using Coralby.Game.Table;
using Coralby.Game.Tests.Start;
using static Coralby.Game.Solitaire.SolitairePos;
using static Coralby.Game.Tests.Table.CardTableTests;

namespace Coralby.Game.Tests.Sounds;

public class SoundTimingTests
{
    const double FrameSeconds = 1 / 60.0;

    [Theory]
    [InlineData("ClaimUI", "au_common_boxOpen", "Rewards/Cell0")]
    [InlineData("MiniGamePigBreakUI", "au_pig_break", "Bubble/Burst")]
    public void New_rewards_and_a_breaking_pig_are_heard_when_they_are_seen(string preview, string sound, string nodePath)
    {
        using var play = new TestPlay(world => GameLauncher.Start(world, new() { PreviewName = preview }), seed: 7);
        play.StepUntil(static () => KvUIMgr.Instance!.GetTopShowView() is { ViewLifeState: ViewLifeState.Normal });
        // The pig waits for a tap.
        play.Tap(0, 0);
        CheckSoundPlaysWhenSeen(play, sound, () => play.TryFind(nodePath) != null);
        play.Step(3);
    }

    [Fact]
    public void A_piece_of_the_puzzle_clicks_into_its_place()
    {
        using var play = Preview.Open("MiniGamePuzzleUI");
        var puzzle = HeadlessGame.Logic.MiniGamePuzzleCtrl;
        var piece = $"Pieces/Piece{puzzle.GetFragmentItemIdByOrderIndex(puzzle.GetFragmentCount(addCache: false))}";
        CheckSoundPlaysWhenSeen(play, "au_jigsawPiece_place", () => play.TryFind(piece) != null);
        play.Step(3);
    }

    [Theory]
    [InlineData("au_game_link", false)]
    [InlineData("au_game_flip", true)]
    public void A_card_makes_its_sound_when_it_lands(string sound, bool fromStock)
    {
        using var player = LayOutCards("Close 3C", "Desk0 KS QH", "Desk1 KD", "Desk2 JS");
        player.Tap(fromStock ? Close : Desk2, 1);
        // Single fails unless exactly one card moves after the tap. Keeping that card lets the
        // condition below follow it until it lands.
        var flying = player.Play.World.Root.FindAll<GameCardItem>().Single(static card => card.MovingTypeInView != default);
        CheckSoundPlaysWhenSeen(player.Play, sound, () => flying.MovingTypeInView == default);
    }

    static void CheckSoundPlaysWhenSeen(TestPlay play, string sound, Func<bool> isSeen)
    {
        double? heard = null, seen = null;
        // Both times are taken before the step of the same pass, so they share one clock. A sound
        // or sight that doesn't come within 10 seconds stays null and fails below.
        for (var time = 0.0; time < 10 && (heard == null || seen == null); time += FrameSeconds)
        {
            if (heard == null && play.PlayedSounds.Contains(sound)) heard = time + FindOnset(sound);
            if (isSeen()) seen ??= time;
            play.Step();
        }
        Assert.NotNull(heard);
        Assert.NotNull(seen);
        Assert.InRange(heard.Value - seen.Value, -2 * FrameSeconds, 2 * FrameSeconds);
    }

    /// <summary>Returns how many seconds into the clip the sound first reaches a quarter of its peak energy.</summary>
    static double FindOnset(string sound)
    {
        // The clip interleaves two channels, so a block holds 5 ms of both. If block 4 is the
        // first loud one, the onset is 4 * 5 = 20 ms.
        const int block = SoundClip.Rate / 200 * 2;
        var clip = SoundCatalogue.Render(sound);
        var energy = Enumerable.Range(0, clip.Length / block).Select(blockIndex =>
            Enumerable.Range(blockIndex * block, block).Sum(i => clip[i] * clip[i])).ToArray();
        return Array.FindIndex(energy, blockEnergy => blockEnergy > energy.Max() / 4) * block / 2.0 / SoundClip.Rate;
    }
}
