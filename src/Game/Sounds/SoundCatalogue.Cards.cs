using Coralby.Game.Config;

namespace Coralby.Game.Sounds;

public static partial class SoundCatalogue
{
    // The first two sounds start when the card is touched: rustling paper as it takes off, then a knock as it lands.
    static void AddCardSounds()
    {
        var (turned, moved) = (GetCardMotionSeconds(SolitaireArtConfigEnum.Deal_CardMoveDuration),
            GetCardMotionSeconds(SolitaireArtConfigEnum.Common_CardMoveDuration));
        Add("au_game_flip", Loudness.Card, turned + .1, .04, variationCount: 4, compose: s =>
        {
            AddCardSlide(s, 0, s.Vary(.07, .1), 1900, 3600, .5, .1);
            AddCardSlide(s, turned - .05, .12, 3200, 1500, .55);
            AddCardLanding(s, turned, .8);
        });
        Add("au_game_link", Loudness.Card, moved + .115, .04, variationCount: 4, compose: s =>
        {
            AddCardSlide(s, 0, .06, 1500, 2300, .4);
            AddCardLanding(s, moved, 1);
            s.AddNote(Instrument.Marimba, moved, ToHertz(0), .16, 0, .2);
        });
        Add("au_game_undo", Loudness.Card, .145, .04, variationCount: 3, compose: s =>
        {
            AddCardSlide(s, 0, .1, 2600, 1100, .7);
            s.AddBubble(.01, s.Vary(ToHertz(5), .01), .1, .35, 0, -.3);
        });
        // A dull knock made of noise: it has no pitch, so it doesn't sound like a note of the streak.
        Add("au_game_wrong", Loudness.Card, .2, .03, variationCount: 3, compose: s =>
        {
            s.AddNoise(0, .002, s.Vary(.09, .1), s.Vary(420, .06), 180, 1, 0, 1.4);
            s.AddNoise(.07, .002, s.Vary(.07, .1), s.Vary(340, .06), 160, .45, 0, 1.4);
        });
    }
}
