/*
 * Builds a shelf of bowls and the cells on it. A cell keeps no selection of its own: the list
 * passes it in through SetData when a shelf is filled, and through Choose after a tap. The tap
 * handler hands the cell back to the list, which decides what happens.
 */
using Coralby.Engine;
using Coralby.Game.Art.Sea;
using Coralby.Game.Config;
using Coralby.Game.Screens;

namespace Coralby.Game.Aquarium;

/// <summary>Four fish bowls on a shelf.</summary>
public sealed class AquariumListFishRowView : Component
{
    public const int ROW_COUNT = 4;

    public required AquariumListFishItemCellView[] Cells { get; init; }

    public static AquariumListFishRowView Build(Node parent)
    {
        var row = parent.Box(738, 200, name: "Shelf");
        row.Picture(PictureLibrary.GetOrAdd("fish shelf", AquariumArt.Shelf(738, 34)), y: -82);
        // Subtracting 1.5 centres four cells on the shelf: they stand at -267, -89, 89 and 267.
        return row.Attach(new AquariumListFishRowView { Cells = [.. Enumerable.Range(0, ROW_COUNT).Select(i =>
            AquariumListFishItemCellView.Build(row, (i - 1.5f) * 178))] });
    }
}

/// <summary>A fish in its bowl, covered by a net while it is selected.</summary>
public sealed class AquariumListFishItemCellView : Component
{
    const float FishBowlSize = 168, FishScale = .74f;

    public required FishDisplay fishDisplay { get; init; }
    public required Node fishingNet { get; init; }

    public static AquariumListFishItemCellView Build(Node parent, float x)
    {
        var cell = parent.Box(FishBowlSize, 190, x, 10, "Glass");
        // The order of the next steps makes the layers: back of the glass, fish, front of the
        // glass, then the net over all of them.
        cell.Picture(PictureLibrary.GetOrAdd("glass behind", AquariumArt.FishBowl(FishBowlSize, isFront: false)));
        var fish = cell.Box(0, 0, 0, -6, "FishContainer").Attach(new FishDisplay { MaxSize = new(128, 112) });
        cell.Picture(PictureLibrary.GetOrAdd("glass before", AquariumArt.FishBowl(FishBowlSize, isFront: true)));
        var net = cell.Box(FishBowlSize, FishBowlSize, name: "Net");
        net.Picture(PictureLibrary.GetOrAdd("net over glass", AquariumArt.Net(FishBowlSize)));
        net.CheckMark(58, 56, -52);
        net.Animator.InitialClipName = "";
        // The net shrinks from 1.5 times its size to its normal size in 0.3 seconds.
        net.Animator.Add(new AnimationClip("Appear", .3f).Scale((0, 1.5f), (.3f, 1, Ease.OutBack)));
        net.Active = false;
        cell.MakeTappable();
        return cell.Attach(new AquariumListFishItemCellView { fishDisplay = fish, fishingNet = net });
    }

    public void SetData(FishConfig fish, bool facesLeft, bool isChosen, Action<AquariumListFishItemCellView> onClick)
    {
        fishDisplay.Show(fish, FishScale, facesLeft);
        // Set without the animation, so that a selected fish scrolled back into view doesn't have
        // its net dropped again.
        fishingNet.Active = isChosen;
        // Replaces the handler at each filling, since a reused cell must report the index of its
        // present fish.
        Node.Get<EventButtonController>()!.Init(() => onClick(this));
    }

    /// <summary>Drops the net over the fish, or removes it.</summary>
    public void Choose(bool isChosen)
    {
        fishingNet.Active = isChosen;
        if (isChosen) fishingNet.Animator.Play("Appear");
    }
}
