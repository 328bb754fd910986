using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <summary>Items that were won for a mini-game. Each appears large, then drops onto the mini-game's button.</summary>
public static class FlyingMiniGameItems
{
    const float AppearEndTime = .22f, DropStartTime = .3f, VanishEndTime = RewardTiming.MiniGameItemFlightTime + .12f;

    static readonly AnimationClip flightClip = new AnimationClip("Appear", VanishEndTime).AnimateNode("Icon")
        .Move((0, -130, -50), (AppearEndTime, -130, -10, Ease.OutQuad), (DropStartTime, -130, -10),
            (RewardTiming.MiniGameItemFlightTime, 0, 8, Ease.InQuad))
        .Scale((0, 0), (AppearEndTime, 1.35f, Ease.OutBack), (DropStartTime, 1.35f), (RewardTiming.MiniGameItemFlightTime, .7f, Ease.InQuad),
            (VanishEndTime, 0, Ease.InQuad));

    public static readonly (string Name, string Icon)[] All =
    [
        ("HomePuzzleFlyItem", Icon.Puzzle), ("HomeSaveFishFlyItem", Icon.Scissors), ("HomeOceanPassFlyItem", Icon.Key), ("HomeDiceFlyItem", Icon.Dice),
        ("HomeBingoFlyItem", Icon.Bingo),
        ("HomePigFlyItem", Icon.Coin),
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
