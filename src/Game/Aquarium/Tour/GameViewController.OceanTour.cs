using Coralby.Engine;
using Coralby.Game.Aquarium;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Services;

namespace Coralby.Game.Screens;

// The ocean tour, and the delivery of its prizes.
partial class GameViewController
{
    OceanTourCtrl Tour => GetGameCtrl().OceanTourCtrl;

    public void ClickShowOceanTourUI()
    {
        FinishLesson(GuideEventType.EnterOceanTour, GuideEventType.EnterOceanTourForSecondTime);
        ShowOceanTourUI();
        // Only after the tour is open: opening it also counts fish that are still falling, which may reach another goal.
        Tour.CleanLastReachGoal();
    }

    public void ShowOceanTourUI()
    {
        AddNewFishToTank(-1);
        var (page, data) = GetOceanTourPage();
        showUIController.Show(page, data);
    }

    (GameViewConfigEnum Page, object? Data) GetOceanTourPage()
    {
        if (AquariumController.GetOceanTourLeftUnlockFishes(onlyVisibleFish: true) is > 0 and var missing)
            return (GameViewConfigEnum.OceanTourLockUI, missing);
        return (GameViewConfigEnum.OceanTourMainUI, GetOceanTourMainUIData());
    }

    /// <summary>Claims the reward of a goal and shows it. False if there is nothing to claim.</summary>
    public bool ShowOceanTourClaimUI(OceanTourItemData goal)
    {
        FinishLesson(GuideEventType.ClickDecorationInOceanTour, GuideEventType.ClickAquariumInOceanTour);
        if (!Tour.Claim(goal)) return false;
        showUIController.Show(GameViewConfigEnum.OceanTourClaimUI, new OceanTourClaimUIData(goal, OceanTourOnFinallyClaim));
        return true;
    }

    /// <summary>Whether a decoration can't be claimed yet, because its tank must be claimed first.</summary>
    public bool ShouldClaimAquariumFirst(OceanTourItemData goal) => goal.decoConfig is { } decoration && Tour.IsClaimable(decoration.AQuariumID);

    /// <summary>Makes the prize fly to the tab where the player can find it.</summary>
    public void OceanTourOnFinallyClaim(OceanTourItemData goal, Node start)
    {
        GameMain.Event.Broadcast(MessageEventName.OCEAN_TOUR_CLAIMED, goal);
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_bubble);
        if (goal.decoConfig is { } decoration)
        {
            var isHere = decoration.AQuariumID == AquariumController.CurrentAquariumID;
            FlyDecoretion(start.WorldPosition, isHere ? NavigationBtnType.Home : NavigationBtnType.Aquarium, decoration.Thumbnail,
                () => BroadcastPrizeArrival(MessageEventName.DECO_UNLOCK, decoration.RewardID, isHere ? "HOME" : ""));
            GameLogController.LogNewbieStep(NewbieStep.guide_claim_ocean_decoration);
        }
        else if (goal.aquariumConfig is { } tank)
        {
            FlyTankImg(start.WorldPosition, NavigationBtnType.Aquarium, tank.FishTankImg, () =>
            {
                BroadcastPrizeArrival(MessageEventName.AQUA_UNLOCK, tank.ID, "");
                // The player may have opened another window while the tank was flying.
                if (!Guide.IsGuidingNow && KvUIMgr.Instance?.GetTopShowView() is OceanTourMainUI) TryShowGuideUI(GameViewConfigEnum.HomeUI);
            });
            GameLogController.LogNewbieStep(NewbieStep.guide_claim_ocean_aquarium);
        }
        showUIController.Close(GameViewConfigEnum.OceanTourClaimUI);

        static void BroadcastPrizeArrival(string message, int id, string type)
        {
            GameMain.Event.Broadcast(message, id, type);
            SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_bubble);
        }
    }

    OceanTourMainUIData GetOceanTourMainUIData() => new()
    {
        dataList = Tour.GetStateDataList(),
        getCurGoal = Tour.GetCurrentGoal,
        getCurrentFishCount = Tour.GetCurFishNum,
        getLastUnlockContext = Tour.GetLastUnlockContextInfo,
        afterDoAnim = Tour.BackupState,
        getCurrentEventType = Guide.GetEventTypeInOceanTour,
        onClickItem = () => FinishLesson(GuideEventType.ClickDecorationInOceanTour, GuideEventType.ClickAquariumInOceanTour),
        onCheckGuide = () => TryShowGuideUI(GameViewConfigEnum.OceanTourMainUI),
        onClaim = ShowOceanTourClaimUI,
        shouldCliamAquariumFirst = ShouldClaimAquariumFirst,
        needPopBubble = Tour.NeedPopBubble,
        afterPopBubble = Tour.AfterPopBubble,
    };
}
