using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Services;

namespace Coralby.Game.Screens;

// Starts lessons when screens open, and ends them when the player does what they ask for.
partial class GameViewController
{
    static GuideCtrl Guide => GuideCtrl.Instance;

    /// <summary>Starts the lesson that is due on a screen. Returns false if there is none.</summary>
    public bool TryShowGuideUI(GameViewConfigEnum viewId)
    {
        var lesson = viewId switch
        {
            GameViewConfigEnum.HomeUI => Guide.GetEventTypeInHome(static lesson => GetFirstStep(lesson) != null),
            GameViewConfigEnum.OceanTourMainUI => Guide.GetEventTypeInOceanTour(),
            GameViewConfigEnum.FishShopUI => Guide.GetEventTypeInFishShop(),
            GameViewConfigEnum.FishShopBuyUI => Guide.GetEventTypeInFishShopBuyUI(),
            GameViewConfigEnum.EndlessRV_MainUI => Guide.GetEventTypeInEndlessRV(),
            GameViewConfigEnum.MiniGameMergeGameUI => Guide.GetEventTypeInMiniGameMerge(),
            GameViewConfigEnum.MiniGameBingoUI => Guide.GetEventTypeInMinigameBingo(),
            _ => GuideEventType.None,
        };
        // The subject of the lesson may be gone by now, for example an event that has ended.
        if (lesson == GuideEventType.None || GetFirstStep(lesson) is not { } step) return false;
        Guide.StartGuideStep(step.configData.ID);
        ShowGuideBlockLayer();
        if (lesson == GuideEventType.ShowInfoAfterUseNewAquarium) SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_bubble);
        if (Guide.DelayBeforeShowGuide <= 0) ShowGuide(step);
        else RunAfter(Guide.DelayBeforeShowGuide, () => ShowGuide(step));
        return true;
    }

    /// <summary>Blocks touches while a lesson is about to start.</summary>
    public void ShowGuideBlockLayer() => KvUIMgr.Instance?.ShowGuideOnlyBlockLayer();

    public void CloseGuide(GuideFinishResultType finishResult) => KvUIMgr.Instance?.CloseGuide(finishResult);

    /// <summary>Ends the current lesson if it is one of the given ones. Called when the player has done what the lesson asks for.</summary>
    public void FinishLesson(params ReadOnlySpan<GuideEventType> lessons)
    {
        if (lessons.Contains(Guide.CurrentEventType) && Guide.CurrentEventType != GuideEventType.None) CloseGuide(Guide.FinishGuideStep());
    }

    /// <summary>Returns the first step of a lesson; null while its target isn't on the screen.</summary>
    static GuideStepData? GetFirstStep(GuideEventType lesson)
    {
        if (Guide.GetGuideStepData(Guide.GetFirstStepIDOfEventType(lesson)) is not { } step) return null;
        if (GuideItemMgr.Instance.GetReOrderItem(step.configData.HandTargetCellId) is not { } target) return null;
        var isCovered = target.Node.FindInParents<HomeUI>() is { IsTop: false };
        return isCovered ? null : step;
    }

    void ShowGuide(GuideStepData step)
    {
        // The lesson may have been cancelled while it waited.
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

    /// <summary>Cancels the current lesson, because something else is announced or because the lesson's subject is gone. It will be shown again.</summary>
    public void CancelLesson()
    {
        if (Guide.CurrentEventType == GuideEventType.None) return;
        Guide.CancelGuide();
        CloseGuide(GuideFinishResultType.WholeEventWithoutNext);
    }

    /// <summary>Cancels a lesson whose target is gone, and continues with the announcements that waited for it.</summary>
    public void CancelLessonWithoutTarget()
    {
        CancelLesson();
        Home?.ContinueWithOneByOne();
    }

    /// <summary>Whether a new fish leads to a lesson, which begins when the fish has fallen into the water. Everything else waits for it.</summary>
    static bool CheckGuideLater() => Guide.GetGuideEventOnGotNewFish() != GuideEventType.None;
}
