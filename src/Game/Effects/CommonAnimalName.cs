using System.Globalization;
using Coralby.Game.Framework;
using Coralby.Game.Player;

namespace Coralby.Game.Effects;

/// <summary>Names of states that many templates share.</summary>
public static class CommonAnimalName
{
    const int MostRewards = 6;

    public static string GetRewardChestAniName(RewardClaimState state) => state switch
    {
        RewardClaimState.Unlock => "Unlocked",
        RewardClaimState.Claimed => "Opened",
        RewardClaimState.Opening => "Opening",
        _ => "Locked",
    };

    /// <summary>So many rewards pop up one after the other.</summary>
    public static string GetRewardAppearAniNameByCount(int count)
    {
        if (count is > 0 and <= MostRewards) return string.Create(CultureInfo.InvariantCulture, $"Appear_{count}");
        Debugger.LogDError($"There is no way to show {count} rewards at once.");
        return "";
    }
}
