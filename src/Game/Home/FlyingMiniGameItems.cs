using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <summary>Items that were won for a mini-game. Each appears large, then drops onto the mini-game's button.</summary>
public static class FlyingMiniGameItems
{
    /// <summary>In seconds: from the appearance of an item to its arrival, and to the appearance of the next one.</summary>
    public const float FlightTime = .83f, Interval = .1f;

    const float AppearEndTime = .22f, DropStartTime = .45f, VanishEndTime = FlightTime + .12f;

    static readonly AnimationClip flightClip = new AnimationClip("Appear", VanishEndTime).AnimateNode("Icon")
        .Move((0, -130, -50), (AppearEndTime, -130, -10, Ease.OutQuad), (DropStartTime, -130, -10),
            (FlightTime, 0, 8, Ease.InQuad))
        .Scale((0, 0), (AppearEndTime, 1.35f, Ease.OutBack), (DropStartTime, 1.35f), (FlightTime, .7f, Ease.InQuad),
            (VanishEndTime, 0, Ease.InQuad));

    public static readonly (string Name, string Icon)[] All =
    [
        ("HomePuzzleFlyItem", Icon.Puzzle), ("HomeSaveFishFlyItem", Icon.Scissors), ("HomeOceanPassFlyItem", Icon.Key), ("HomeDiceFlyItem", Icon.Dice),
        ("HomeBingoFlyItem", Icon.Bingo),
    ];

    public static Component Build(Node parent, string icon)
    {
        var node = parent.Box(0, 0, name: "Flying item");
        node.Box(0, 0, name: "Icon").Icon(icon, 84);
        return node.Animator.Add(flightClip);
    }

    /// <summary>
    /// Mirrors the flight to a button on the left, so that all items come from the middle of the screen. The picture itself is mirrored back.
    /// </summary>
    public static void SetFlightDirection(Node item, bool isTargetOnLeft) =>
        item.Scale = item.Find("Icon")!.Children[0].Scale = new(isTargetOnLeft ? -1 : 1, 1);
}
