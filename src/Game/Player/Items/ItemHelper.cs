/*
 * Derives an item's kind from its id, formats counts and turns configured rewards into reward
 * objects.
 */
using System.Globalization;
using Coralby.Game.Config;

namespace Coralby.Game.Player;

public static class ItemHelper
{
    /// <summary>
    /// The division drops the remainder: 21003 / 1000 = 21, which is eProps.
    /// </summary>
    public static ItemClass GetItemClass(int itemID) => (ItemClass)(itemID / 1000);

    public static string GetItemCountWithX(int count) => "x" + count;

    public static string GetItemCountWithPlus(int count) => "+" + count;

    public static List<CommonRewardItemData> ToItems(IReadOnlyList<ItemReward> rewards) =>
        [.. rewards.Select(static reward => new CommonRewardItemData(reward.Item, reward.Count))];

    /// <summary>Parses rewards from the settings, for example "20001-100|21001-2". Skips entries without a valid id and count.</summary>
    public static List<CommonRewardItemData> ParseStringToRewardData(string? content)
    {
        var rewards = new List<CommonRewardItemData>();
        foreach (var piece in (content ?? "").Split('|'))
        {
            var parts = piece.Split('-');
            // The minus sign is the separator, so a negative count can't be written: "20001--5"
            // has an empty second part and is skipped. Further parts are ignored, and null or
            // empty content gives an empty list.
            if (parts.Length >= 2 && TryParseInteger(parts[0], out var id) && TryParseInteger(parts[1], out var count)) rewards.Add(new(id, count));
        }
        return rewards;
    }

    static bool TryParseInteger(string text, out int number) => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out number);
}
