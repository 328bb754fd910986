using System.Globalization;
using Coralby.Engine;
using Coralby.Game.Config;

namespace Coralby.Game.Sounds;

/// <summary>
/// One recipe for each sound. All notes are in D major pentatonic (D E F# A B), so any sounds may overlap. Only the music's bass also plays G.
/// </summary>
public static partial class SoundCatalogue
{
    /// <param name="ReverbLevel">Level at which the sound enters the reverb; 0 = no reverb.</param>
    internal sealed record Recipe(Loudness Loudness, double Seconds, double ReverbLevel, int VariationCount, Action<SoundBuilder> Compose,
        bool Loops = false);

    static readonly Dictionary<string, Recipe> recipes = [];
    static readonly int[] scale = [0, 2, 4, 7, 9];

    /// <summary>The library from which the engine plays these sounds. Shared by all games of this process.</summary>
    public static SoundLibrary Library { get; }

    public static IReadOnlyCollection<string> Names => recipes.Keys;

    /// <summary>All sounds but the music. Music is rendered on first use: it takes much time and memory, and fades in anyway.</summary>
    public static IEnumerable<string> SoundEffectNames => recipes.Where(static recipe => !recipe.Value.Loops).Select(static recipe => recipe.Key);

    /// <summary>Number of variations of a sound, which keep it from getting tiresome.</summary>
    public static int GetVariationCount(string name) => recipes[name].VariationCount;

    /// <summary>
    /// Renders a sound, always with the same result. Thread-safe. A short sound takes less than 1 ms, the music up to a third of a second.
    /// </summary>
    public static SoundClip Render(string name, int variationIndex = 0) => Render(name, recipes[name], variationIndex);

    internal static SoundClip Render(string name, Recipe recipe, int variationIndex)
    {
        var builder = new SoundBuilder(recipe.Seconds, name.Aggregate(variationIndex, (hash, letter) => hash * 31 + letter),
            recipe.Loops) { VariationIndex = variationIndex };
        recipe.Compose(builder);
        return builder.Finish(recipe.Loudness, recipe.ReverbLevel);
    }

    /// <summary>Returns the frequency of a step of the scale in hertz. Step 0 is D4; five steps are an octave.</summary>
    internal static double ToHertz(int step)
    {
        var octave = (int)Math.Floor(step / 5.0);
        return 293.66 * Math.Pow(2, octave + scale[step - 5 * octave] / 12.0);
    }

    static double GetCardMotionSeconds(SolitaireArtConfigEnum key) =>
        double.Parse(ConfigTables.Shipped.GetRows<SolitaireArtConfig>().First(row => row.Key == key).Value, CultureInfo.InvariantCulture);

    static SoundCatalogue()
    {
        AddTouchSounds();
        AddCardSounds();
        AddStreakSounds();
        AddTableSounds();
        AddWindowSounds();
        AddRewardSounds();
        AddAquariumSounds();
        AddMiniGameSounds();
        AddClashSounds();
        Library = new(Names, GetVariationCount, Render);
    }

    static void Add(string name, Loudness target, double seconds, double reverbLevel, Action<SoundBuilder> compose, int variationCount = 1,
        bool loops = false) =>
        recipes.Add(name, new(target, seconds, reverbLevel, variationCount, compose, loops));
}
