/*
 * Moves a ring of card pictures along a win animation's path, one lap every ten seconds. Build
 * creates the cards, Play chooses the path, and Update then places every card on each frame;
 * before the first Play it does nothing.
 */
using Coralby.Engine;
using Coralby.Game.Screens;
using Coralby.Game.Solitaire;
using Coralby.Game.Table;

namespace Coralby.Game.Home;

/// <summary>Previews a win animation: the cards of a deck follow its path.</summary>
public sealed class CollectionAniLayer : Component, IUpdate
{
    const float TIME_OF_CIRCLE = 10, PathUnitWidth = 62, PathUnitHeight = 46;

    readonly Image[] cards = new Image[PokerConst.POKER_COUNT];
    Func<float, System.Numerics.Vector2>? path;
    float headTravelTime;

    public static CollectionAniLayer Build(Node parent)
    {
        var layer = parent.Box(0, 0, name: "Dance").Attach<CollectionAniLayer>();
        for (var i = 0; i < layer.cards.Length; i++) layer.cards[i] = layer.Node.Picture("ui_card_back_1", 58, 81);
        return layer;
    }

    public void Play(int winAniPathId, string? cardBackName)
    {
        // Starts the lap again from zero. A null cardBackName keeps the pictures that the cards
        // already have.
        path = WinAniPathCurve.Instance.GetWinAniPath(winAniPathId);
        headTravelTime = 0;
        if (cardBackName != null)
            foreach (var card in cards) card.PictureName = cardBackName;
        // Places the cards at once, so they don't stay at their old positions until the next
        // frame.
        Update();
    }

    public void Update()
    {
        if (path == null) return;
        headTravelTime += World.FrameTime;
        for (var i = 0; i < cards.Length; i++)
        {
            // Spreads the cards evenly over one lap, each trailing the one before. With 52 cards,
            // after 5 seconds card 0 is at 0.5 and card 26 at 0; the later ones are still below 0,
            // so the path must accept negative values.
            var place = path(headTravelTime / TIME_OF_CIRCLE - (float)i / cards.Length);
            cards[i].Node.Position = new(place.X * PathUnitWidth, place.Y * PathUnitHeight);
        }
    }
}
