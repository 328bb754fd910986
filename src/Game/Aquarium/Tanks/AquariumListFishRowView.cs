using Coralby.Engine;
using Coralby.Game.Art.Sea;
using Coralby.Game.Config;
using Coralby.Game.Screens;

namespace Coralby.Game.Aquarium;

/// <summary>Four glasses on a board.</summary>
public sealed class AquariumListFishRowView : Component
{
    public const int ROW_COUNT = 4;

    public required AquariumListFishItemCellView[] Cells { get; init; }

    public static AquariumListFishRowView Build(Node parent)
    {
        var row = parent.Box(738, 200, name: "Shelf");
        row.Picture(Pictures.Of("fish shelf", AquariumArt.Shelf(738, 34)), y: -82);
        return row.Attach(new AquariumListFishRowView { Cells = [.. Enumerable.Range(0, ROW_COUNT).Select(i =>
            AquariumListFishItemCellView.Build(row, (i - 1.5f) * 178))] });
    }
}

/// <summary>A fish in its glass; the net lies over a chosen one.</summary>
public sealed class AquariumListFishItemCellView : Component
{
    const float Size = 168, FishSize = .74f;

    public required FishDisplay fishDisplay { get; init; }
    public required Node net { get; init; }

    public static AquariumListFishItemCellView Build(Node parent, float x)
    {
        var cell = parent.Box(Size, 190, x, 10, "Glass");
        cell.Picture(Pictures.Of("glass behind", AquariumArt.Glass(Size, isFront: false)));
        var fish = cell.Box(0, 0, 0, -6, "FishContainer").Attach(new FishDisplay { MaxSize = new(128, 112) });
        cell.Picture(Pictures.Of("glass before", AquariumArt.Glass(Size, isFront: true)));
        var net = cell.Box(Size, Size, name: "Net");
        net.Picture(Pictures.Of("net over glass", AquariumArt.Net(Size)));
        net.Tick(58, 56, -52);
        net.Clips.InitialState = "";
        net.Clips.Add(new Clip("Appear", .3f).Scale((0, 1.5f), (.3f, 1, Ease.OutBack)));
        net.Active = false;
        cell.MakeTappable();
        return cell.Attach(new AquariumListFishItemCellView { fishDisplay = fish, net = net });
    }

    public void SetData(FishConfig fish, bool isLeft, bool isChosen, Action<AquariumListFishItemCellView> click)
    {
        fishDisplay.Show(fish, FishSize, isLeft);
        net.Active = isChosen;
        Node.Get<EventButtonController>()!.Init(() => click(this));
    }

    /// <summary>The net falls over the fish, or lets it go.</summary>
    public void Choose(bool isChosen)
    {
        net.Active = isChosen;
        if (isChosen) net.Clips.Play("Appear");
    }
}
