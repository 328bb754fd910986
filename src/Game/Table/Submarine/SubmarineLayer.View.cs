/*
 * Builds the submarine as nested nodes, so that each motion has its own: submarineRoot crosses the
 * window, the piece inside it floats, and the hull inside the piece is mirrored for the direction.
 * Build has to run before Init, which uses the button, the text and the alpha group set here.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Screens;

namespace Coralby.Game.Table;

partial class SubmarineLayer
{
    const float Width = 270, Height = 200;

    AlphaGroup group = null!;
    Node submarineRoot = null!, hull = null!;
    Text rewardTxt = null!;
    EventButtonController rvBtn = null!;

    public static SubmarineLayer Build(Node parent)
    {
        var root = parent.Add(nameof(SubmarineLayer)).Fill();
        var layer = root.Attach<SubmarineLayer>();
        layer.group = root.Attach(new AlphaGroup { CoversWindow = true });
        // Anchored at the middle of the lower edge, so X is 0 in the centre and a crossing runs
        // between -endPositionX and endPositionX.
        layer.submarineRoot = root.Add("Submarine").Place((.5f, 0), (0, GameUIBottomBar.Height + 220), (Width, Height));
        var piece = layer.submarineRoot.Box(Width, Height, name: "Piece").StartFloating();
        layer.hull = piece.Box(Width, Height, name: "Hull");
        var boat = layer.hull.Picture(PictureLibrary.Get("deco_42004"));
        boat.KeepsAspectRatio = true;
        boat.Node.Size = new(Width, Height);
        boat.CoversWindow = true;
        // Empty until Init writes the amount of coins.
        layer.rewardTxt = piece.Amount("", x: -6, y: -Height * .4f, size: 46);
        piece.Picture(PictureLibrary.GetOrAdd("submarine video", WidgetArt.Round(54, Palette.Violet, Icon.Video)), x: Width * .3f, y: -Height * .24f);
        layer.rvBtn = piece.Box(Width, Height, name: "Button").MakeTappable();
        layer.rvBtn.Node.Attach<TouchArea>();
        // Drawn beyond the sides of the canvas, too, because the submarine enters at the edge of the window.
        foreach (var part in root.FindAll<Visual>()) part.CoversWindow = true;
        layer.submarineRoot.Active = false;
        return layer;
    }

    /// <summary>Turns the hull, whose picture faces left. The texts aren't mirrored.</summary>
    void TurnSubmarine(bool isFacingRight) => hull.Scale = new(isFacingRight ? -1 : 1, 1);
}
