namespace Coralby.Game.Config;

/// <summary>A tank, its look and how much lives in it.</summary>
public sealed record AquariumsConfig(
    int ID, string SceneTemplateName, string AquariumsName, string Thumbnail, string FishTankImg, string AquariumsBg,
    int MaxFishNum, int MaxScreenFishNum, string FishScale, string FishSpeedScale);

/// <summary>A kind of fish: how it is won or bought and how it swims.</summary>
public sealed record FishConfig(
    int ID, int Order, int UnlockCoinReward, int FishType, int SwimType, bool NeedRotate, int UnlockAquarium, string FishImg,
    string FishSpine, int TimeMin, int TimeMax, int AccTime, int AccSpeedScale, int RotateRangeInit, string NameKey,
    string DescKey, IReadOnlyList<int> Cost, string CostCheap, int SellPrice, int SellPriceCheap, int MaxNum,
    int FishSceneScale);

/// <summary>A decoration of a tank.</summary>
public sealed record DecoConfig(int ID, int RewardID, string Des, int AQuariumID, string Thumbnail, string DecoSpine);

/// <summary>A goal of the ocean tour: own so many fish, get a decoration or a tank.</summary>
public sealed record OceanTourConfig(int ID, int RewardID, int UnlockFishNum, int UnlockCurFishNum);
