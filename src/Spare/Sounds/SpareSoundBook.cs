/*
 * Combines the sounds of SoundBook with additional recipes in one SoundLibrary. The static
 * constructor fills "own" through Add, then hands Names, Takes and Render to the library. Both
 * lookups by name try "own" first, so a recipe here would hide one of the same name in SoundBook.
 * The recipes are built from SoundBook's helpers, such as Melody and Chord, and from single
 * strikes on the SoundBuilder.
 */
using Coralby.Engine;
using static Coralby.Game.Sounds.SoundBook;

namespace Coralby.Game.Sounds;

/// <summary>All sounds, including those that nothing in the game plays.</summary>
public static class SpareSoundBook
{
    static readonly Dictionary<string, Recipe> own = [];

    /// <summary>The library of all these sounds.</summary>
    public static SoundLibrary Library { get; }

    public static IEnumerable<string> Names => SoundBook.Names.Concat(own.Keys);

    public static int Takes(string name) => own.TryGetValue(name, out var recipe) ? recipe.Takes : SoundBook.Takes(name);

    /// <summary>
    /// Passes the recipe along, so SoundBook needn't find it by name. The take is handed on
    /// unchecked in both cases.
    /// </summary>
    public static SoundClip Render(string name, int take = 0) =>
        own.TryGetValue(name, out var recipe) ? SoundBook.Render(name, recipe, take) : SoundBook.Render(name, take);

    static SpareSoundBook()
    {
        Add("au_drawCard_cardDrop", Loudness.Card, .14, .05, takes: 3, play: s => CardLanding(s, 0, 1));
        Add("au_drawCard_cardFly", Loudness.Card, .145, .04, takes: 3, play: s => CardSlide(s, 0, .14, 1100, 2800, 1));
        Add("au_game_cycle", Loudness.Card, .42, .05, takes: 3, play: s =>
        {
            // Both middle numbers rise by 110 per slide, from 1500 and 2000 to 2380 and 2880. The
            // nine starts are .028 apart, the last at .224, which leaves the landing at .29 for
            // the end.
            for (var i = 0; i < 9; i++) CardSlide(s, i * .028, .05, 1500 + i * 110, 2000 + i * 110, .25 + .05 * i, .5 - i * .11);
            CardLanding(s, .29, .6, -.4);
        });
        Add("au_jigsawPiece_show", Loudness.Cue, .8, .1, s =>
        {
            CardSlide(s, 0, .12, 900, 1900, .5);
            s.Strike(Body.Kalimba, .08, Pitch(6), .7);
        });
        Add("au_ocean_pass_light_number", Loudness.Cue, 1.1, .12, s => Chord(s, Body.Glass, 0, .6, 6, 8));
        Add("au_common_coinCollectOne", Loudness.Cue, .5, .1, takes: 3, play: s => Coin(s, 0, 1, 10 + s.Take));
        Add("au_common_tokenCollect", Loudness.Cue, .6, .1, s =>
        {
            s.Strike(Body.Wood, 0, Pitch(5), .6);
            Melody(s, Body.Marimba, .01, .06, .7, 5, 10);
        });
        Add("au_game_getSeashells", Loudness.Event, 1.1, .12, s =>
        {
            for (var i = 0; i < 6; i++) s.Strike(Body.Wood, i * .055, s.Vary(Pitch(9 + i % 3), .03), .3, s.Between(-.5, .5));
            Melody(s, Body.Glass, .02, .11, .5, 8, 11, 13);
        });
        // The reverse of au_common_UIOpen: 1500 comes before 700 and note 5 before 3. Change both
        // together to keep them a pair.
        Add("au_common_UIClose", Loudness.Touch, .4, .08, s =>
        {
            CardSlide(s, 0, .12, 1500, 700, .4);
            Melody(s, Body.Marimba, .01, .05, .8, 5, 3);
        });
        Add("au_common_UIOpen", Loudness.Touch, .4, .08, s =>
        {
            CardSlide(s, 0, .12, 700, 1500, .4);
            Melody(s, Body.Marimba, .01, .05, .8, 3, 5);
        });
        Add("au_common_instructions_step", Loudness.Cue, .45, .1, s =>
        {
            CardSlide(s, 0, .07, 1400, 2200, .35);
            s.Strike(Body.Marimba, .04, Pitch(6), 1);
        });
        Add("au_challenge_crownLight", Loudness.Event, 1.2, .15, s =>
        {
            Chord(s, Body.Glass, 0, .5, 7, 10);
            Glitter(s, .1, .5, 9, .25);
        });
        Add("au_closeShop", Loudness.Cue, 1.2, .12, s =>
        {
            Melody(s, Body.Chime, 0, .09, .5, 8, 5);
            s.Strike(Body.Wood, .09, Pitch(-2), .4);
        });
        Add("au_dailyQuest_QuestCompleted", Loudness.Reward, 1.5, .15, s =>
        {
            Melody(s, Body.Kalimba, 0, .09, .5, 6, 8);
            Chord(s, Body.Chime, .18, .4, 5, 8, 10);
        });
        // Needs the filled dictionary, so new sounds belong above this line. The unqualified names
        // refer to this class, ahead of the static import.
        Library = new(Names, Takes, Render);
    }

    /// <summary>
    /// Stores the recipe without playing or rendering anything: "play" runs only when a sound is
    /// rendered. A name that is already in "own" throws and so stops the class from initializing.
    /// </summary>
    static void Add(string name, Loudness target, double seconds, double wet, Action<SoundBuilder> play, int takes = 1) =>
        own.Add(name, new(target, seconds, wet, takes, play));
}
