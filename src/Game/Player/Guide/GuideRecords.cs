using Coralby.Game.Config;

namespace Coralby.Game.Player;

/// <summary>The lessons. Their numbers are also used in the config table of lesson steps.</summary>
public enum GuideEventType
{
    None = 0, EnterFishShop = 11, EnterFishShopBuyUI = 12, BuyFish = 13, EnterFishShopForSecondTime = 16, EnterOceanTour = 21,
    ClickDecorationInOceanTour = 22, EnterOceanTourForSecondTime = 24, ClickAquariumInOceanTour = 25, EnterAquarium = 26,
    ShowInfoAfterUseNewAquarium = 27, ShowInfoAfterUnlockCollectMission = 31, MiniGameMergeUserJar = 41, MiniGameMergeFinishOneMerge = 42,
    MiniGameMergeProgressBar = 43, EnterDiamondFishTab = 51, EnterMiniGamePuzzleUI = 61, EnterMiniGameDiceUI = 62, EnterMiniGameSaveFishUI = 71,
    EnterMiniGameOceanPassUI = 81, EnterEndlessRV = 91, EnterMiniGameBingoUI = 101, MiniGameBingoNewBall = 102,
}

/// <summary>The values are saved as numbers and must not change.</summary>
public enum GuideStepStateType { Unstart, Started, Finished }

public sealed class GuideStepStateData
{
    public int id;
    public GuideStepStateType state;
}

public sealed class GuideSaveData
{
    public int Version = 1;
    public List<GuideStepStateData> stepStates = [];
}

/// <summary>One step of a lesson, as it is shown.</summary>
public sealed record GuideStepData(GuideConfig configData);
