/*
 * Renders sounds to raw samples and checks them by number: each variation that
 * ExtendedSoundCatalogue counts for loudness and a silent end, and two pieces of music for their
 * length and a smooth loop.
 */
using Coralby.Game.Sounds;

namespace Coralby.Game.Tests.Sounds;

public class SoundCatalogueTests
{
    [Fact]
    public void Every_version_of_a_sound_is_audible_does_not_clip_and_ends_in_silence()
    {
        var variations = ExtendedSoundCatalogue.Names.SelectMany(name =>
            Enumerable.Range(0, ExtendedSoundCatalogue.GetVariationCount(name)).Select(variationIndex => (name, variationIndex)));
        Parallel.ForEach(variations, sound =>
        {
            var samples = ExtendedSoundCatalogue.Render(sound.name, sound.variationIndex);
            var peak = Enumerable.Range(0, samples.Length).Max(i => Math.Abs(samples[i]));
            Assert.True(peak is > 0.02f and < 0.8f, $"{sound} peaks at {peak}");
            // Looping music needn't end in silence, only meet its own beginning.
            if (!sound.name.Contains("bgm")) Assert.True(Math.Abs(samples[^1]) < 0.001f, $"{sound} ends with a click");
        });
    }

    [Theory]
    [InlineData("au_clash_bgm", 64 * 24000)]
    [InlineData("bgm_minimerge", 96 * 12000)]
    public void The_music_loops_without_an_audible_click(string name, int length)
    {
        var samples = SoundCatalogue.Render(name, 0);
        Assert.Equal(length * 2, samples.Length);
        // Two channels alternate in the array, so index 0 follows ^2 and index 1 follows ^1 when
        // the clip repeats.
        Assert.InRange(samples[0] - samples[^2], -0.005f, 0.005f);
        Assert.InRange(samples[1] - samples[^1], -0.005f, 0.005f);
    }
}
