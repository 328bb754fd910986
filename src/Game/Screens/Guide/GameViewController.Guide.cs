using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Services;

namespace Coralby.Game.Screens;

// Lessons: a screen that has opened asks for the one that is due there, and whatever the player does then ends it.
partial class GameViewController
{
    static GuideCtrl Guide => GuideCtrl.Instance;

    /// <summary>What "Not now" does in the captain's words; null without it. Lessons that lead to a purchase have it, and the price has one of its own.</summary>
    public Action? WayOutOfLesson => Guide.CurrentEventType is GuideEventType.EnterFishShop or GuideEventType.EnterFishShopForSecondTime
        or GuideEventType.EnterFishShopBuyUI ? PutOffLesson : null;

    /// <summary>Nobody has to buy. The lesson comes another day, and now the deal that the player wanted before.</summary>
    public void PutOffLesson()
    {
        switch (Guide.CurrentEventType)
        {
            case GuideEventType.EnterFishShop or GuideEventType.EnterFishShopForSecondTime or GuideEventType.EnterFishShopBuyUI:
                Guide.PutOffShop();
                DropLesson();
                break;
            // Players who have seen the price know the way and aren't led again.
            case GuideEventType.BuyFish:
                FinishLesson(GuideEventType.BuyFish);
                showUIController.Close(GameViewConfigEnum.FishShopBuyUI);
                break;
            default:
                return;
        }
        if (dealAfterLesson != null) BeginDeal(dealAfterLesson);
        else Home?.ContinueWithOneByOne();
    }

    /// <summary>Begins the lesson that is due on a screen. False: there is none.</summary>
    public bool TryShowGuideUI(GameViewConfigEnum viewId)
    {
        var lesson = viewId switch
        {
            GameViewConfigEnum.HomeUI when promisedLesson != GuideEventType.None && !Guide.CheckFinishedByEventType(promisedLesson) => promisedLesson,
            GameViewConfigEnum.HomeUI => Guide.GetEventTypeInHome(static lesson => FirstStepOf(lesson) != null),
            GameViewConfigEnum.OceanTourMainUI => Guide.GetEventTypeInOceanTour(),
            GameViewConfigEnum.FishShopUI => Guide.GetEventTypeInFishShop(),
            GameViewConfigEnum.FishShopBuyUI => Guide.GetEventTypeInFishShopBuyUI(),
            GameViewConfigEnum.EndlessRV_MainUI => Guide.GetEventTypeInEndlessRV(),
            GameViewConfigEnum.MiniGameMergeGameUI => Guide.GetEventTypeInMiniGameMerge(),
            GameViewConfigEnum.MiniGameBingoUI => Guide.GetEventTypeInMinigameBingo(),
            _ => GuideEventType.None,
        };
        promisedLesson = GuideEventType.None;
        // What a lesson is about may have gone meanwhile: an event may be over.
        if (lesson == GuideEventType.None || FirstStepOf(lesson) is not { } step) return false;
        Guide.StartGuideStep(step.configData.ID);
        ShowGuideBlockLayer();
        if (lesson == GuideEventType.ShowInfoAfterUseNewAquarium) SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_bubble);
        // One look at a time: what flies arrives first.
        if (FlyItemMgr.Instance.FlyState != FlyState.None) Guide.DelayBeforeShowGuide = Math.Max(Guide.DelayBeforeShowGuide, UntilFlightsAreOver);
        if (Guide.DelayBeforeShowGuide <= 0) ShowGuide(step);
        else After(Guide.DelayBeforeShowGuide, () => ShowGuide(step));
        return true;
    }

    /// <summary>Keeps touches away while a lesson is on its way.</summary>
    public void ShowGuideBlockLayer() => KvUIMgr.Instance?.ShowGuideOnlyBlockLayer();

    public void CloseGuide(GuideFinishResultType finishResult) => KvUIMgr.Instance?.CloseGuide(finishResult);

    /// <summary>The player did what a lesson asks for. Nothing happens when it is not about that.</summary>
    public void FinishLesson(params ReadOnlySpan<GuideEventType> lessons)
    {
        if (lessons.Contains(Guide.CurrentEventType) && Guide.CurrentEventType != GuideEventType.None) CloseGuide(Guide.FinishGuideStep());
    }

    /// <summary>Null while what it points at is not on the screen.</summary>
    static GuideStepData? FirstStepOf(GuideEventType lesson) =>
        Guide.GetGuideStepData(Guide.GetFirstStepIDOfEventType(lesson)) is { } step
            && GuideItemMgr.Instance.GetReOrderItem(step.configData.HandTargetCellId) is { } target && target.Node.Above<HomeUI>() is not { IsTop: false }
            ? step : null;

    void ShowGuide(GuideStepData step)
    {
        // It may have been dropped while it waited.
        if (Guide.CurrentStepID != step.configData.ID) return;
        showUIController.Show(GameViewConfigEnum.GuideUI, step);
        Guide.DelayBeforeShowGuide = 0;
        GameLogController.LogNewbieStep((GuideEventType)step.configData.EventType switch
        {
            GuideEventType.EnterOceanTour => NewbieStep.guide_enable_ocean_tour,
            GuideEventType.EnterOceanTourForSecondTime => NewbieStep.guide_unlock_first_aquarium,
            GuideEventType.ShowInfoAfterUseNewAquarium => NewbieStep.guide_exchange_aquarium,
            _ => NewbieStep.none,
        });
    }

    /// <summary>Ends a lesson that is going on, for other news or because what it speaks of has gone. It comes again.</summary>
    public void DropLesson()
    {
        if (Guide.CurrentEventType == GuideEventType.None) return;
        Guide.CancelGuide();
        CloseGuide(GuideFinishResultType.WholeEventWithoutNext);
    }

    /// <summary>What a lesson points at has gone. The news that waited behind it goes on.</summary>
    public void LoseLesson()
    {
        DropLesson();
        Home?.ContinueWithOneByOne();
    }

    bool TellLesson(HomeUI home)
    {
        dealAfterLesson = null;
        return TryShowGuideUI(GameViewConfigEnum.HomeUI);
    }

    /// <summary>The way to the tour comes before other news: who plays a deal a day has some on each visit, and would never be shown it.</summary>
    static DateTime TellLessonBy => Guide.GetGuideEventOnGotNewFish() == GuideEventType.None ? DateTime.MaxValue : DateTime.MinValue;

    /// <summary>While a fish falls in that brings a lesson, all else waits. Once it swims, its lesson may come another day, and holds back nothing.</summary>
    bool TellNewFish(HomeUI home) => IsFishLessonWaiting(home)
        && Sea.GetOwnedFishCount(Sea.CurrentAquariumID, withCache: true) > Sea.GetOwnedFishCount(Sea.CurrentAquariumID, withCache: false);

    static bool IsFishLessonWaiting(HomeUI home) => home.HasRoomFor(1) && Guide.GetGuideEventOnGotNewFish() != GuideEventType.None;
}
