/*
 * Builds the nodes and animation clips of the offer beside the cards. The root carries the
 * position on the table, while the clips move and scale its child Piece, so changing sides doesn't
 * clash with a running animation. Build must run before the rest of the class, since it fills the
 * fields that EnterNewState switches and plays.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Screens;

namespace Coralby.Game.Table;

partial class GameUIMultiTimesRvLayer
{
    const float Size = 112, OfferX = 304, GapAboveBottomBar = 66;

    /// <summary>
    /// EnterNewState plays these clips by name. Init hides the piece by scaling it to zero. Loop
    /// pulses for 1 s and rests for 1.4 s. Loop and Opening also set the offset to zero, in case a
    /// slide was cut short.
    /// </summary>
    static readonly AnimationClip[] stateClips =
    [
        new AnimationClip("Init", 0).AnimateNode("Piece").Scale((0, 0)),
        Appear("AppearRight", 180), Appear("AppearLeft", -180),
        new AnimationClip("Loop", 2.4f).Loop().AnimateNode("Piece")
            .Scale((0, 1), (.5f, 1.07f, Ease.InOutSine), (1, 1, Ease.InOutSine), (2.4f, 1)).Move((0, 0, 0)),
        new AnimationClip("Opening", .5f).AnimateNode("Piece").Scale((0, .3f), (.25f, 1.25f, Ease.OutQuad), (.5f, 1)).Move((0, 0, 0)),
    ];

    Node parentNodeBelowGamePlay = null!, parentNodeAboveGamePlay = null!, rewardLayerBeforeRv = null!, rewardLayerAfterRv = null!;
    Image rewardIconImage = null!;
    Text rewardTimesText = null!;
    EventButtonController showRvUIBtn = null!, showDetailsBtn = null!;
    AnimationPlayer animator = null!;

    public static GameUIMultiTimesRvLayer Build(Node parentBelowCards, Node parentAboveCards)
    {
        var root = parentBelowCards.Add("MultiTimesRewardRvLayer").Place((.5f, 0), (0, GameUIBottomBar.Height + GapAboveBottomBar), (0, 0));
        var layer = root.Attach<GameUIMultiTimesRvLayer>();
        (layer.parentNodeBelowGamePlay, layer.parentNodeAboveGamePlay) = (parentBelowCards, parentAboveCards);
        var piece = root.Box(Size, Size, name: "Piece");
        piece.Picture(PictureLibrary.GetOrAdd("offer buoy", HomeArt.Buoy(Size, Palette.Violet)));
        layer.rewardIconImage = piece.Icon(Icon.Diamond, Size * .7f, 0, 10);
        layer.rewardLayerBeforeRv = piece.Box(0, 0, Size * .3f, -Size * .32f, "Offer");
        layer.rewardLayerBeforeRv.Picture(PictureLibrary.GetOrAdd("small video", WidgetArt.Round(46, Palette.Violet, Icon.Video)));
        layer.rewardLayerAfterRv = piece.Box(0, 0, 0, -Size * .32f, "Won");
        layer.rewardTimesText = layer.rewardLayerAfterRv.Text("", size: 42);
        // Both buttons cover the whole piece, so EnterNewState activates at most one of them,
        // depending on the state.
        layer.showRvUIBtn = piece.Box(Size, Size, name: "ShowOffer").MakeTappable();
        layer.showDetailsBtn = piece.Box(Size, Size, name: "ShowDetails").MakeTappable();
        foreach (var button in new[] { layer.showRvUIBtn, layer.showDetailsBtn }) button.Node.Attach<TouchArea>();
        layer.animator = root.Animator.Add(stateClips);
        layer.animator.InitialClipName = "Init";
        return layer;
    }

    /// <summary>
    /// Sets X to 304 or -304 and leaves the height from Build as it is.
    /// </summary>
    void Place(bool isRightHanded) => Node.X = isRightHanded ? OfferX : -OfferX;

    /// <summary>
    /// The offset is where the slide starts: 180 begins further right and -180 further left, so the
    /// piece comes in from the outer side. It arrives at 0.4 s, slightly enlarged, and settles by
    /// 0.6 s.
    /// </summary>
    static AnimationClip Appear(string name, float offset) =>
        new AnimationClip(name, .6f).AnimateNode("Piece").Scale((0, .6f), (.4f, 1.12f, Ease.OutQuad), (.6f, 1))
            .Move((0, offset, 0), (.4f, 0, 0, Ease.OutBack), (.6f, 0, 0));
}
