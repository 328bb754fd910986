using Coralby.Game.Config;
using Coralby.Game.Screens;

namespace Coralby.Game.Framework;

/// <summary>The asset catalogue: every picture, sound, table and template that the game asks for by name, and its address.</summary>
public static partial class AAConst
{
    static readonly string[] ranks = ["1", "2", "3", "4", "5", "6", "7", "8", "9", "10", "j", "q", "k"];
    static readonly string[] suits = ["club", "diamond", "heart", "spade"];

    internal static readonly Dictionary<string, string> keyAddressDict =
        GetAllAssetNames().Distinct().ToDictionary(name => name, Engine.Assets.HashName);
    static readonly Dictionary<string, string> nameByAddress = keyAddressDict.ToDictionary(pair => pair.Value, pair => pair.Key);

    /// <summary>Returns the address of an asset name, or an empty string if the catalogue has no such asset.</summary>
    public static string GetUIAddress(string key) => keyAddressDict.GetValueOrDefault(key, "");

    /// <summary>Returns the asset name of an address, or an empty string if the catalogue has no such asset.</summary>
    public static string GetAssetName(string address) => nameByAddress.GetValueOrDefault(address, "");

    static IEnumerable<string> GetAllAssetNames() =>
    [
        .. Enum.GetNames<SoundConfigEnum>()[1..], .. ExpandNameRanges(SoundNames), .. ExpandNameRanges(DataTableNames),
        .. ExpandNameRanges(EffectNames), .. ExpandNameRanges(PictureNames), .. ExpandNameRanges(PuzzleNames),
        .. ExpandNameRanges(AquariumNames), .. Enumerable.Range(1, 5).SelectMany(GetDeckPictureNames), .. ExpandNameRanges(Others),
        .. ExpandNameRanges(TemplateNames), .. WindowAttribute.Ids.Select(static id => id.ToString()),
    ];

    static IEnumerable<string> ExpandNameRanges(string names)
    {
        foreach (var name in names.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
        {
            var dots = name.IndexOf("..", StringComparison.Ordinal);
            if (dots < 0)
            {
                yield return name;
                continue;
            }
            var first = dots;
            while (char.IsAsciiDigit(name[first - 1])) first--;
            for (var number = int.Parse(name.AsSpan(first, dots - first)); number <= int.Parse(name.AsSpan(dots + 2)); number++)
                yield return name[..first] + number;
        }
    }

    /// <summary>Returns the picture names of a card deck. The fifth deck has its own suit picture for each rank and colour.</summary>
    static IEnumerable<string> GetDeckPictureNames(int deck)
    {
        List<string> endings = ["bg", "cover", "bonus_candy", "bonus_puzzle", "bonus_24001", "bonus_24002"];
        if (deck == 1) endings.Add("bonus_bingo");
        foreach (var colour in (ReadOnlySpan<string>)["black", "red"])
            foreach (var rank in ranks)
            {
                endings.Add($"{colour}_num_{rank}");
                endings.Add($"{colour}_num_thin_{rank}");
                if (deck == 5) endings.Add($"suit_{colour}_{rank}");
            }
        foreach (var suit in suits)
        {
            endings.Add($"suit_small_{suit}");
            if (deck == 5) continue;
            endings.Add($"suit_{suit}");
            foreach (var court in (ReadOnlySpan<string>)["j", "q", "k"]) endings.Add($"suit_{court}_{suit}");
        }
        return endings.Select(ending => $"ui_card_deck{deck}_{ending}");
    }
}
