using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <summary>Something that was won for an event. It shows itself large, then drops onto the event's button.</summary>
public static class HomeFlyItem
{
    static readonly Clip flight = new Clip("Appear", 1.1f).On("Icon")
        .Move((0, -230, -60), (.3f, -230, -20, Ease.OutQuad), (.42f, -230, -20), (.83f, 0, 8, Ease.InQuad))
        .Scale((0, 0), (.3f, 1.5f, Ease.OutBack), (.42f, 1.5f), (.83f, .7f, Ease.InQuad), (.95f, 0, Ease.InQuad));

    public static readonly (string Name, string Icon)[] All =
    [
        ("HomePuzzleFlyItem", "puzzle"), ("HomeSaveFishFlyItem", "scissors"), ("HomeOceanPassFlyItem", "key"), ("HomeDiceFlyItem", "dice"),
        ("HomeBingoFlyItem", "bingo"),
        ("HomePigFlyItem", "coin"),
    ];

    public static Component Build(Node parent, string icon)
    {
        var node = parent.Box(0, 0, name: "Flying item");
        node.Icon(icon, 84);
        return node.Clips.Add(flight);
    }
}
