using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Screens;

namespace Coralby.Game.Table;

partial class GameUIMultiTimesRvLayer
{
    const float Size = 112, SideX = 304, GapAboveBar = 66;

    static readonly Clip[] states =
    [
        new Clip("Init", 0).On("Piece").Scale((0, 0)),
        Appear("AppearRight", 180), Appear("AppearLeft", -180),
        new Clip("Loop", 2.4f).Loop().On("Piece").Scale((0, 1), (.5f, 1.07f, Ease.InOutSine), (1, 1, Ease.InOutSine), (2.4f, 1)).Move((0, 0, 0)),
        new Clip("Opening", .5f).On("Piece").Scale((0, .3f), (.25f, 1.25f, Ease.OutQuad), (.5f, 1)).Move((0, 0, 0)),
    ];

    Node parentNodeBelowGamePlay = null!, parentNodeAboveGamePlay = null!, rewardLayerBeforeRv = null!, rewardLayerAfterRv = null!;
    Image rewardIconImage = null!;
    Text rewardTimesText = null!;
    EventButtonController showRvUIBtn = null!, showDetailsBtn = null!;
    ClipPlayer animator = null!;

    public static GameUIMultiTimesRvLayer Build(Node parentBelow, Node parentAbove)
    {
        var root = parentBelow.Add("MultiTimesRewardRvLayer").Place((.5f, 0), (0, GameUIBottomBar.Height + GapAboveBar), (0, 0));
        var layer = root.Attach<GameUIMultiTimesRvLayer>();
        (layer.parentNodeBelowGamePlay, layer.parentNodeAboveGamePlay) = (parentBelow, parentAbove);
        var piece = root.Box(Size, Size, name: "Piece");
        piece.Picture(Pictures.Of("offer buoy", HomeArt.Buoy(Size, Palette.Violet)));
        layer.rewardIconImage = piece.Icon(Icon.Diamond, Size * .7f, 0, 10);
        layer.rewardLayerBeforeRv = piece.Box(0, 0, Size * .3f, -Size * .32f, "Offer");
        layer.rewardLayerBeforeRv.Picture(Pictures.Of("small video", Ui.Round(46, Palette.Violet, Icon.Video)));
        layer.rewardLayerAfterRv = piece.Box(0, 0, 0, -Size * .32f, "Won");
        layer.rewardTimesText = layer.rewardLayerAfterRv.Text("", size: 42);
        layer.showRvUIBtn = piece.Box(Size, Size, name: "ShowOffer").MakeTappable();
        layer.showDetailsBtn = piece.Box(Size, Size, name: "ShowDetails").MakeTappable();
        foreach (var button in new[] { layer.showRvUIBtn, layer.showDetailsBtn }) button.Node.Attach<TouchArea>();
        layer.animator = root.Clips.Add(states);
        layer.animator.InitialState = "Init";
        return layer;
    }

    void Place(bool isRightHanded) => Node.X = isRightHanded ? SideX : -SideX;

    static Clip Appear(string name, float offset) =>
        new Clip(name, .6f).On("Piece").Scale((0, .6f), (.4f, 1.12f, Ease.OutQuad), (.6f, 1)).Move((0, offset, 0), (.4f, 0, 0, Ease.OutBack), (.6f, 0, 0));
}
