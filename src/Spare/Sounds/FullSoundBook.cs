/*
 * Extends the sounds of SoundBook with recipes of its own and makes one SoundLibrary of both. The
 * static constructor registers the recipes in the dictionary "own" and creates the library last.
 * CountTakes and Render prefer a recipe found there and pass other names on to SoundBook.
 * SoundBook also renders the recipes from here, through an overload that is given the recipe
 * itself.
 */
using Coralby.Engine;
using static Coralby.Game.Sounds.SoundBook;

namespace Coralby.Game.Sounds;

/// <summary>All sounds, including those that nothing in the game plays.</summary>
public static class FullSoundBook
{
    static readonly Dictionary<string, Recipe> own = [];

    /// <summary>The library of all these sounds.</summary>
    public static SoundLibrary Library { get; }

    public static IEnumerable<string> Names => SoundBook.Names.Concat(own.Keys);

    /// <summary>
    /// A name in neither set also goes to SoundBook, which decides what happens then.
    /// </summary>
    public static int CountTakes(string name) => own.TryGetValue(name, out var recipe) ? recipe.TakeCount : SoundBook.CountTakes(name);

    public static SoundClip Render(string name, int take = 0) =>
        own.TryGetValue(name, out var recipe) ? SoundBook.Render(name, recipe, take) : SoundBook.Render(name, take);

    /// <summary>
    /// The dictionary's initializer runs before this body, so Add can use it from the first line.
    /// </summary>
    static FullSoundBook()
    {
        Add("au_drawCard_cardDrop", Loudness.Card, .14, .05, takeCount: 3, compose: s => AddCardLanding(s, 0, 1));
        Add("au_drawCard_cardFly", Loudness.Card, .145, .04, takeCount: 3, compose: s => AddCardSlide(s, 0, .14, 1100, 2800, 1));
        Add("au_game_cycle", Loudness.Card, .42, .05, takeCount: 3, compose: s =>
        {
            for (var i = 0; i < 9; i++) AddCardSlide(s, i * .028, .05, 1500 + i * 110, 2000 + i * 110, .25 + .05 * i, .5 - i * .11);
            AddCardLanding(s, .29, .6, -.4);
        });
        Add("au_jigsawPiece_show", Loudness.Cue, .8, .1, s =>
        {
            AddCardSlide(s, 0, .12, 900, 1900, .5);
            s.AddNote(Instrument.Kalimba, .08, Pitch(6), .7);
        });
        Add("au_ocean_pass_light_number", Loudness.Cue, 1.1, .12, s => AddChord(s, Instrument.Glass, 0, .6, 6, 8));
        // The pitch step depends on the take: takes 0, 1 and 2 give 10, 11 and 12.
        Add("au_common_coinCollectOne", Loudness.Cue, .5, .1, takeCount: 3, compose: s => AddCoin(s, 0, 1, 10 + s.Take));
        Add("au_common_tokenCollect", Loudness.Cue, .6, .1, s =>
        {
            s.AddNote(Instrument.Wood, 0, Pitch(5), .6);
            AddMelody(s, Instrument.Marimba, .01, .06, .7, 5, 10);
        });
        Add("au_game_getSeashells", Loudness.Event, 1.1, .12, s =>
        {
            // The remainder makes the steps 9, 10, 11 and again 9, 10, 11, starting .055 apart
            // from 0 to .275. Vary and RandomBetween are called anew for each note, so the six get
            // separate values.
            for (var i = 0; i < 6; i++) s.AddNote(Instrument.Wood, i * .055, s.Vary(Pitch(9 + i % 3), .03), .3, s.RandomBetween(-.5, .5));
            AddMelody(s, Instrument.Glass, .02, .11, .5, 8, 11, 13);
        });
        Add("au_common_UIClose", Loudness.Touch, .4, .08, s =>
        {
            AddCardSlide(s, 0, .12, 1500, 700, .4);
            AddMelody(s, Instrument.Marimba, .01, .05, .8, 5, 3);
        });
        Add("au_common_UIOpen", Loudness.Touch, .4, .08, s =>
        {
            AddCardSlide(s, 0, .12, 700, 1500, .4);
            AddMelody(s, Instrument.Marimba, .01, .05, .8, 3, 5);
        });
        Add("au_common_instructions_step", Loudness.Cue, .45, .1, s =>
        {
            AddCardSlide(s, 0, .07, 1400, 2200, .35);
            s.AddNote(Instrument.Marimba, .04, Pitch(6), 1);
        });
        Add("au_challenge_crownLight", Loudness.Event, 1.2, .15, s =>
        {
            AddChord(s, Instrument.Glass, 0, .5, 7, 10);
            AddGlitter(s, .1, .5, 9, .25);
        });
        Add("au_closeShop", Loudness.Cue, 1.2, .12, s =>
        {
            AddMelody(s, Instrument.Chime, 0, .09, .5, 8, 5);
            s.AddNote(Instrument.Wood, .09, Pitch(-2), .4);
        });
        Add("au_dailyQuest_QuestCompleted", Loudness.Reward, 1.5, .15, s =>
        {
            AddMelody(s, Instrument.Kalimba, 0, .09, .5, 6, 8);
            AddChord(s, Instrument.Chime, .18, .4, 5, 8, 10);
        });
        // Must stay behind the Add calls: a library that reads Names in its constructor would
        // otherwise miss recipes. Names, CountTakes and Render are those of this class, not the
        // ones imported from SoundBook.
        Library = new(Names, CountTakes, Render);
    }

    /// <summary>
    /// The number of takes comes last because it is optional. Calls that set it therefore name the
    /// arguments. A repeated name throws.
    /// </summary>
    static void Add(string name, Loudness target, double seconds, double reverbLevel, Action<SoundBuilder> compose, int takeCount = 1) =>
        own.Add(name, new(target, seconds, reverbLevel, takeCount, compose));
}
