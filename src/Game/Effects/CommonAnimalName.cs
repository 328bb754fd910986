using System.Globalization;
using Coralby.Game.Framework;

namespace Coralby.Game.Effects;

/// <summary>Names of animations that many templates share.</summary>
public static class CommonAnimalName
{
    const int MaxRewards = 6;

    /// <summary>Returns the name of the animation in which this number of rewards pop up in turn.</summary>
    public static string GetRewardAppearAniNameByCount(int count)
    {
        if (count is > 0 and <= MaxRewards) return string.Create(CultureInfo.InvariantCulture, $"Appear_{count}");
        Debugger.LogDError($"There is no animation for {count} rewards.");
        return "";
    }
}
