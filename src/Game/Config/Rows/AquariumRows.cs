namespace Coralby.Game.Config;

/// <summary>A tank: its pictures, and the number, size and speed of its fish.</summary>
public sealed record AquariumsConfig(
    int ID, string SceneTemplateName, string AquariumsName, string Thumbnail, string FishTankImg, string AquariumsBg,
    int MaxFishNum, int MaxScreenFishNum, IReadOnlyList<int> FishScale, IReadOnlyList<int> FishSpeedScale) : IValidatableRow
{
    public IEnumerable<(string Column, string Text)> FindErrors()
    {
        if (FishScale.Count != 4 || FishScale.Contains(0)) yield return (nameof(FishScale), "four sizes are needed.");
        if (FishSpeedScale.Count != 4 || FishSpeedScale.Contains(0)) yield return (nameof(FishSpeedScale), "four speeds are needed.");
    }
}

/// <summary>A kind of fish: how it is won or bought and how it swims.</summary>
public sealed record FishConfig(
    int ID, int Order, int UnlockCoinReward, int FishType, int SwimType, bool NeedRotate, int UnlockAquarium, string FishImg,
    string FishSpine, int TimeMin, int TimeMax, int AccTime, int AccSpeedScale, int RotateRangeInit, string NameKey,
    string DescKey, IReadOnlyList<int> Cost, IReadOnlyList<int> CostCheap, int SellPrice, int SellPriceCheap, int MaxNum,
    int FishSceneScale);

/// <summary>A decoration of a tank.</summary>
public sealed record DecoConfig(int ID, int RewardID, string Des, int AQuariumID, string Thumbnail, string DecoSpine);

/// <summary>A goal of the ocean tour: a number of fish to own, and the decoration or tank for reaching it.</summary>
public sealed record OceanTourConfig(int ID, int RewardID, int UnlockFishNum, int UnlockCurFishNum);
