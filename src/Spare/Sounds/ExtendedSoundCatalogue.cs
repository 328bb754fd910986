/*
 * Adds recipes for further sounds to those of SoundCatalogue and offers both sets through one
 * SoundLibrary. On first use of the class, the static constructor fills additionalRecipes and then
 * creates the library from this class's Names, GetVariationCount and Render. A request by name
 * looks in additionalRecipes first and falls back to SoundCatalogue, which also does the rendering
 * and supplies helpers such as AddCardSlide.
 */
using Coralby.Engine;
using static Coralby.Game.Sounds.SoundCatalogue;

namespace Coralby.Game.Sounds;

/// <summary>All sounds, including those that nothing in the game plays.</summary>
public static class ExtendedSoundCatalogue
{
    static readonly Dictionary<string, Recipe> additionalRecipes = [];

    public static SoundLibrary Library { get; }

    /// <summary>
    /// Joined anew on each call, without removing duplicates: a name in both sets would be listed
    /// twice.
    /// </summary>
    public static IEnumerable<string> Names => SoundCatalogue.Names.Concat(additionalRecipes.Keys);

    public static int GetVariationCount(string name) =>
        additionalRecipes.TryGetValue(name, out var recipe) ? recipe.VariationCount : SoundCatalogue.GetVariationCount(name);

    public static SoundClip Render(string name, int variationIndex = 0) =>
        additionalRecipes.TryGetValue(name, out var recipe) ? SoundCatalogue.Render(name, recipe, variationIndex)
            : SoundCatalogue.Render(name, variationIndex);

    static ExtendedSoundCatalogue()
    {
        Add("au_drawCard_cardDrop", Loudness.Card, .14, .05, variationCount: 3, compose: s => AddCardLanding(s, 0, 1));
        Add("au_drawCard_cardFly", Loudness.Card, .145, .04, variationCount: 3, compose: s => AddCardSlide(s, 0, .14, 1100, 2800, 1));
        Add("au_game_cycle", Loudness.Card, .42, .05, variationCount: 3, compose: s =>
        {
            // With i from 0 to 8, the slides start at 0 to .224, before the landing at .29. The
            // fifth number grows from .25 to .65, while the last falls from .5 to -.38.
            for (var i = 0; i < 9; i++) AddCardSlide(s, i * .028, .05, 1500 + i * 110, 2000 + i * 110, .25 + .05 * i, .5 - i * .11);
            AddCardLanding(s, .29, .6, -.4);
        });
        Add("au_jigsawPiece_show", Loudness.Cue, .8, .1, s =>
        {
            AddCardSlide(s, 0, .12, 900, 1900, .5);
            s.AddNote(Instrument.Kalimba, .08, ToHertz(6), .7);
        });
        Add("au_ocean_pass_light_number", Loudness.Cue, 1.1, .12, s => AddChord(s, Instrument.Glass, 0, .6, 6, 8));
        // Variation indexes 0, 1 and 2 give 10, 11 and 12 here, so the three variations differ.
        Add("au_common_coinCollectOne", Loudness.Cue, .5, .1, variationCount: 3, compose: s => AddCoin(s, 0, 1, 10 + s.VariationIndex));
        Add("au_common_tokenCollect", Loudness.Cue, .6, .1, s =>
        {
            s.AddNote(Instrument.Wood, 0, ToHertz(5), .6);
            AddMelody(s, Instrument.Marimba, .01, .06, .7, 5, 10);
        });
        Add("au_game_getSeashells", Loudness.Event, 1.1, .12, s =>
        {
            for (var i = 0; i < 6; i++) s.AddNote(Instrument.Wood, i * .055, s.Vary(ToHertz(9 + i % 3), .03), .3, s.RandomBetween(-.5, .5));
            AddMelody(s, Instrument.Glass, .02, .11, .5, 8, 11, 13);
        });
        Add("au_common_UIClose", Loudness.Touch, .4, .08, s =>
        {
            AddCardSlide(s, 0, .12, 1500, 700, .4);
            AddMelody(s, Instrument.Marimba, .01, .05, .8, 5, 3);
        });
        // Mirrors au_common_UIClose: 700 and 1500 change places, and so do the notes 3 and 5.
        Add("au_common_UIOpen", Loudness.Touch, .4, .08, s =>
        {
            AddCardSlide(s, 0, .12, 700, 1500, .4);
            AddMelody(s, Instrument.Marimba, .01, .05, .8, 3, 5);
        });
        Add("au_common_instructions_step", Loudness.Cue, .45, .1, s =>
        {
            AddCardSlide(s, 0, .07, 1400, 2200, .35);
            s.AddNote(Instrument.Marimba, .04, ToHertz(6), 1);
        });
        Add("au_challenge_crownLight", Loudness.Event, 1.2, .15, s =>
        {
            AddChord(s, Instrument.Glass, 0, .5, 7, 10);
            AddGlitter(s, .1, .5, 9, .25);
        });
        Add("au_closeShop", Loudness.Cue, 1.2, .12, s =>
        {
            AddMelody(s, Instrument.Chime, 0, .09, .5, 8, 5);
            s.AddNote(Instrument.Wood, .09, ToHertz(-2), .4);
        });
        Add("au_dailyQuest_QuestCompleted", Loudness.Reward, 1.5, .15, s =>
        {
            AddMelody(s, Instrument.Kalimba, 0, .09, .5, 6, 8);
            AddChord(s, Instrument.Chime, .18, .4, 5, 8, 10);
        });
        // Comes after the last Add, so that Names is complete even if it is read at once. The
        // three names mean this class's members, which take precedence over those imported from
        // SoundCatalogue.
        Library = new(Names, GetVariationCount, Render);
    }

    /// <summary>
    /// Throws if the name was already added, which would make the whole class unusable, as this
    /// runs in its static constructor.
    /// </summary>
    static void Add(string name, Loudness target, double seconds, double reverbLevel, Action<SoundBuilder> compose, int variationCount = 1) =>
        additionalRecipes.Add(name, new(target, seconds, reverbLevel, variationCount, compose));
}
