using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <summary>An item that was won for an event. It appears large, then drops onto the event's button.</summary>
public static class HomeFlyItem
{
    const float ShownAt = .22f, LeavesAt = .3f, GoneAt = RewardTiming.EventItemFlightTime + .12f;

    static readonly Clip flightClip = new Clip("Appear", GoneAt).On("Icon")
        .Move((0, -130, -50), (ShownAt, -130, -10, Ease.OutQuad), (LeavesAt, -130, -10), (RewardTiming.EventItemFlightTime, 0, 8, Ease.InQuad))
        .Scale((0, 0), (ShownAt, 1.35f, Ease.OutBack), (LeavesAt, 1.35f), (RewardTiming.EventItemFlightTime, .7f, Ease.InQuad),
            (GoneAt, 0, Ease.InQuad));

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
        return node.Clips.Add(flightClip);
    }

    /// <summary>
    /// Mirrors the flight to a button on the left, so that all items come from the middle of the screen. The picture itself is mirrored back.
    /// </summary>
    public static void SetFlightDirection(Node item, bool isButtonLeft) =>
        item.Scale = item.Find("Icon")!.Children[0].Scale = new(isButtonLeft ? -1 : 1, 1);
}
