using static Coralby.Game.Player.GuideEventType;

namespace Coralby.Game.Player;

// Finds the lesson that is due on a screen.
partial class GuideCtrl
{
    const int FirstDecorationId = 42001, SecondTankId = 41002, FirstFishId = 40001;

    /// <param name="canBeShown">Whether the subject of a lesson is on the screen. If not, the lesson waits without holding back the others.</param>
    public GuideEventType GetEventTypeInHome(Predicate<GuideEventType> canBeShown)
    {
        foreach (var (lesson, isTime) in GetLessonsOfHome())
        {
            if (!isTime) continue;
            // The lesson on the second tank is repeated for as long as it is due.
            var isToCome = lesson == EnterAquarium || !CheckFinishedByEventType(lesson);
            if (isToCome && canBeShown(lesson)) return lesson;
        }
        return None;
    }

    /// <summary>Skips the lessons on buying a first fish, for players who know how to get one.</summary>
    public void SkipShopLessons()
    {
        foreach (var lesson in (ReadOnlySpan<GuideEventType>)[EnterFishShop, EnterFishShopBuyUI, BuyFish])
            foreach (var step in GetStepIds(lesson)) SetStepState(step, GuideStepStateType.Finished);
    }

    (GuideEventType Lesson, bool IsDue)[] GetLessonsOfHome()
    {
        var sea = gameCtrl.AquariumController;
        var tour = gameCtrl.OceanTourCtrl;
        var marks = gameCtrl.OneOffEventCtrl;
        var coinFish = sea.GetUnlockedFishCount(1);
        return
        [
            (EnterFishShop, coinFish >= 1),
            (EnterFishShopForSecondTime, coinFish >= 2),
            (EnterOceanTour, sea.GetOceanTourLeftUnlockFishes(onlyVisibleFish: true) <= 0),
            (EnterOceanTourForSecondTime, tour.IsClaimable(SecondTankId)),
            (EnterAquarium, sea.IsNeedStress(SecondTankId) && !CheckFinishedByEventType(ShowInfoAfterUseNewAquarium)),
            (ShowInfoAfterUseNewAquarium,
                sea.CurrentAquariumID != ItemConst.DefaultAquariumId && marks.CheckEventTriggered(OneOffEventType.ExchangeNewAquarium)),
            (ShowInfoAfterUnlockCollectMission,
                gameCtrl.collectMissionCtrl.CheckEnabled() && marks.CheckEventTriggered(OneOffEventType.CollectMissionShowBarInHome)),
            (EnterMiniGamePuzzleUI, marks.CheckEventTriggered(OneOffEventType.MiniGamePuzzleShowEnableUI)),
            (EnterMiniGameDiceUI, marks.CheckEventTriggered(OneOffEventType.MiniGameDiceShowEnableUI)),
            (EnterMiniGameSaveFishUI, marks.CheckEventTriggered(OneOffEventType.MiniGameSaveFishShowEnableUI)),
            (EnterMiniGameOceanPassUI, marks.CheckEventTriggered(OneOffEventType.MiniGameOceanPassShowEnableUI)),
            (EnterMiniGameBingoUI, gameCtrl.MiniGameBingoCtrl.CheckInActivity() && CurrentEventType != EnterMiniGameBingoUI),
        ];
    }

    bool HasCoinsForFish =>
        gameCtrl.PlayerPropertyCtrl.GetItemCount(ItemConst.GoldID, isAddTemp: true) >= gameCtrl.AquariumController.GetCheapestFishPrice();

    public GuideEventType GetEventTypeInFishShop()
    {
        if (!CheckFinishedByEventType(EnterDiamondFishTab) && gameCtrl.AquariumController.CheckDiamondFishEnabled(onlyLevelRequire: false))
            return EnterDiamondFishTab;
        return !CheckFinishedByEventType(EnterFishShopBuyUI) && gameCtrl.AquariumController.GetUnlockedFishCount(1) >= 1 ? EnterFishShopBuyUI : None;
    }

    public GuideEventType GetEventTypeInFishShopBuyUI() =>
        !HasCoinsForFish || CheckFinishedByEventType(BuyFish) || gameCtrl.AquariumController.IsHaveFish(FirstFishId) ? None
        : BuyFish;

    public GuideEventType GetEventTypeInOceanTour()
    {
        if (!CheckFinishedByEventType(ClickDecorationInOceanTour) && gameCtrl.OceanTourCtrl.IsClaimable(FirstDecorationId))
            return ClickDecorationInOceanTour;
        return !CheckFinishedByEventType(ClickAquariumInOceanTour) && gameCtrl.OceanTourCtrl.IsClaimable(SecondTankId)
            ? ClickAquariumInOceanTour : None;
    }

    public GuideEventType GetEventTypeInEndlessRV() => CheckFinishedByEventType(EnterEndlessRV) ? None : EnterEndlessRV;

    public GuideEventType GetEventTypeInMinigameBingo() => CheckFinishedByEventType(MiniGameBingoNewBall) ? None : MiniGameBingoNewBall;

    /// <summary>Returns the next lesson of the merge game: a jar, then a pair, then the rewards for pairs. None if all are finished.</summary>
    public GuideEventType GetEventTypeInMiniGameMerge() =>
        Array.Find([MiniGameMergeUserJar, MiniGameMergeFinishOneMerge, MiniGameMergeProgressBar], lesson => !CheckFinishedByEventType(lesson));

    /// <summary>Returns the lesson that a new fish leads to. If there is one, other news waits until the fish has fallen into the water.</summary>
    public GuideEventType GetGuideEventOnGotNewFish()
    {
        var (sea, tour) = (gameCtrl.AquariumController, gameCtrl.OceanTourCtrl);
        if (CheckWillShowFishCycleUIOnDropFish()) return EnterFishShop;
        var fish = sea.GetTotalFishCountIncludeCache();
        if (fish >= tour.GetOceanTourTotalNeedFishes(FirstDecorationId) && !CheckFinishedByEventType(EnterOceanTour)) return EnterOceanTour;
        if (fish < tour.GetOceanTourTotalNeedFishes(SecondTankId) || tour.IsUnlocked(SecondTankId)
            || CheckFinishedByEventType(EnterOceanTourForSecondTime))
            return None;
        return EnterOceanTourForSecondTime;
    }

    /// <summary>Whether the player has won only one deal so far, and has yet to see their first fish fall into the water.</summary>
    public bool CheckWillShowFishCycleUIOnDropFish() => gameCtrl.AquariumController.GetHistoryMaxFishCount() <= 1
        && !gameCtrl.OneOffEventCtrl.CheckEventTriggered(OneOffEventType.EnterFishCycleDesUI) && gameCtrl.AllFinishedLevelCount == 1;
}
