/*
 * Builds the nodes of the loading bar: groove, filling and a head that travels along. Build sets
 * both fields below before it returns, because Init and Update call Show, which uses them
 * unchecked.
 */
using Coralby.Engine;
using Coralby.Game.Art;

namespace Coralby.Game.Home;

partial class LoadingProcessItem
{
    const float Width = 560, Height = 40;

    ProgressBar progressBar = null!;
    Node barHeadPoint = null!;

    public static LoadingProcessItem Build(Node parent)
    {
        var node = parent.Add("LoadingBar").Place(0, 0, Width, Height);
        node.Attach<Image>().Picture = PictureLibrary.GetOrAdd($"groove {Width} {Height}", WidgetArt.ProgressTrack(Width, Height));
        var filling = node.Add("Filling").Fill().Attach<Image>();
        filling.Picture = PictureLibrary.GetOrAdd($"filling {Width} {Height} leaf", WidgetArt.ProgressFill(Width, Height, Palette.Leaf));
        var item = node.Attach<LoadingProcessItem>();
        item.progressBar = node.Attach<ProgressBar>().SetIndicator(filling);
        // Show overwrites this X: at a width of 560 it runs from -280 when empty to 280 when full.
        item.barHeadPoint = node.Add("Head").Place(0, 4, 76, 76);
        item.barHeadPoint.Attach<Image>().PictureName = "fish_icon_40001";
        return item;
    }
}
