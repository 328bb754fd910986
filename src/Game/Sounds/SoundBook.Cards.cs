/*
 * Registers the sounds of handling cards, each with several takes: recipes combine Slide and Land
 * with strikes or a bubble, at seconds from the clip's start.
 */
namespace Coralby.Game.Sounds;

public static partial class SoundBook
{
    static void Cards()
    {
        Add("au_game_flip", Role.Card, .14, .04, takes: 4, play: s =>
        {
            Slide(s, 0, s.Near(.06, .1), 1900, 3600, .9, .1);
            Land(s, s.Near(.062, .08), .8);
        });
        Add("au_game_link", Role.Card, .145, .04, takes: 4, play: s =>
        {
            Slide(s, 0, .05, 1500, 2300, .4);
            Land(s, s.Near(.03, .08), 1);
            s.Strike(Body.Marimba, .03, Pitch(0), .16, 0, .2);
        });
        Add("au_game_undo", Role.Card, .145, .04, takes: 3, play: s =>
        {
            Slide(s, 0, .1, 2600, 1100, .7);
            s.Bubble(.01, s.Near(Pitch(5), .01), .1, .35, 0, -.3);
        });
        Add("au_game_wrong", Role.Cue, .26, .04, takes: 3, play: s =>
        {
            s.Strike(Body.Marimba, 0, s.Near(Pitch(1), .006), 1, -.1, .22);
            s.Strike(Body.Marimba, .085, s.Near(Pitch(0), .006), .8, .1, .25);
        });
        Add("au_game_cycle", Role.Card, .42, .05, takes: 3, play: s =>
        {
            // Nine overlapping slides start 28 ms apart, the last at .224, so they end at about
            // .274, just before the landing at .29. Their level grows from .25 to .65 while the
            // pan moves from .5 to -.38, close to the landing's -.4.
            for (var i = 0; i < 9; i++) Slide(s, i * .028, .05, 1500 + i * 110, 2000 + i * 110, .25 + .05 * i, .5 - i * .11);
            Land(s, .29, .6, -.4);
        });
        Add("au_drawCard_cardFly", Role.Card, .145, .04, takes: 3, play: s => Slide(s, 0, .14, 1100, 2800, 1));
        Add("au_drawCard_cardDrop", Role.Card, .14, .05, takes: 3, play: s => Land(s, 0, 1));
    }
}
