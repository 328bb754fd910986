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
        node.Attach<Image>().Picture = Pictures.Of($"groove {Width} {Height}", Ui.Groove(Width, Height));
        var filling = node.Add("Filling").Fill().Attach<Image>();
        filling.Picture = Pictures.Of($"filling {Width} {Height} leaf", Ui.ProgressFill(Width, Height, Palette.Leaf));
        var item = node.Attach<LoadingProcessItem>();
        item.progressBar = node.Attach<ProgressBar>().SetIndicator(filling);
        item.barHeadPoint = node.Add("Head").Place(0, 4, 76, 76);
        item.barHeadPoint.Attach<Image>().PictureName = "fish_icon_40001";
        return item;
    }
}
