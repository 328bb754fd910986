using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <summary>Shows an offer half-way up the left side of the screen, but only while it is available.</summary>
public sealed class CommonItemMiddleUI : Component
{
    const float X_MOVE_SIZE = 300;

    public required BasePromote promotion { get; init; }

    /// <summary>The node of the offer, to which its picture is added.</summary>
    public Node OfferNode => promotion.showPoint;

    /// <param name="commonMiddlePoint">The node to fill: the screen, or a layer of it.</param>
    public static CommonItemMiddleUI GetCommonItem(Node commonMiddlePoint)
    {
        var root = commonMiddlePoint.Add(nameof(CommonItemMiddleUI)).Fill();
        var offerNode = root.Add("Side").Place((0, .5f), (140, 0), (240, 280)).Box(240, 280, name: "Offer");
        var time = offerNode.Title("", 230, y: -118, size: 32, colourBehind: Art.Palette.Violet);
        return root.Attach(new CommonItemMiddleUI
        {
            promotion = offerNode.Attach(new BasePromote { showPoint = offerNode, remindTimeTxt = time, btn = offerNode.MakeTappable() }),
        });
    }

    public void InitPromoteData(PromoteItemUIData promoteItemUIData)
    {
        promotion.InitMove(new(-X_MOVE_SIZE, 0));
        promotion.Init(promoteItemUIData);
    }

    public void TryShow() => promotion.TryShow();

    /// <summary>Sets whether the offer may be shown.</summary>
    public void ShowItem(bool isShow) => promotion.SetCanShowState(isShow);

    /// <summary>Sets the offer's z-order relative to the windows.</summary>
    public void SetNormalLayer(int order) => Node.GetOrAttach<Canvas>().Order = order;
}
