using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Screens;
using Coralby.Game.Services;

namespace Coralby.Game.Player;

/// <summary>Knows which lessons the player has had, and leads through the present one. A lesson counts once its last step is done.</summary>
public sealed partial class GuideCtrl : BaseRecordCtrl<GuideSaveData>
{
    public static GuideCtrl Instance => World.Current.Service<GuideCtrl>();

    public override string SaveContentKey => SaveModleName.GUIDE;

    /// <summary>The present step, 0 without one.</summary>
    public int CurrentStepID { get; private set; }

    public bool IsGuidingNow { get; private set; }

    /// <summary>Seconds until the next lesson is shown, when something has to come before it.</summary>
    public float DelayBeforeShowGuide { get; set; }

    public GuideEventType CurrentEventType => CurrentStepID <= 0 ? GuideEventType.None : EventOf(CurrentStepID);

    public GuideStepData? GetGuideStepData(int stepId) => GuideConfigMgr.Instance.GetGuideConfigData(stepId) is { } row ? new(row) : null;

    public int GetFirstStepIDOfEventType(GuideEventType type) => StepsOf(type).FirstOrDefault();

    public bool CheckFinishedByEventType(GuideEventType type) => StepsOf(type).TrueForAll(CheckGuideFinished);

    public bool CheckGuideFinished(int stepId) => saveData.stepStates.Exists(step => step.id == stepId && step.state == GuideStepStateType.Finished);

    public void StartGuideStep(int stepId)
    {
        (CurrentStepID, IsGuidingNow) = (stepId, true);
        Mark(stepId, GuideStepStateType.Started);
        GameMain.Event.Broadcast(MessageEventName.GUIDE_START, (int)EventOf(stepId));
    }

    /// <summary>The player did what the step asked for. Answers what follows.</summary>
    public GuideFinishResultType FinishGuideStep()
    {
        if (CurrentStepID <= 0 || GuideConfigMgr.Instance.GetGuideConfigData(CurrentStepID) is not { } step)
            return GuideFinishResultType.WholeEventWithoutNext;
        Mark(step.ID, GuideStepStateType.Finished);
        if ((GuideEventType)step.EventType is GuideEventType.EnterFishShop or GuideEventType.EnterFishShopForSecondTime)
            saveData.shopDay = World.Current.Clock.Today;
        if (step.ID == GetFirstStepIDOfEventType((GuideEventType)step.EventType)) GameLogController.GuideStart(default);
        var result = (GuideFinishResultType)step.FinishResultType;
        if (result == GuideFinishResultType.JustOneStep)
        {
            CurrentStepID++;
            return result;
        }
        (CurrentStepID, IsGuidingNow, DelayBeforeShowGuide) = (0, false, 0);
        GameLogController.GuideFinish(default);
        GameMain.Event.Broadcast(MessageEventName.GUIDE_FINISH, step.EventType);
        return result;
    }

    /// <summary>The player has no time for the shop now. Its lesson comes again tomorrow, from the beginning, but not for ever.</summary>
    public void PutOffShop()
    {
        if (!CheckFinishedByEventType(GuideEventType.BuyFish)) Forget(GuideEventType.EnterFishShop, GuideEventType.EnterFishShopBuyUI);
        saveData.shopDay = World.Current.Clock.Today;
        saveData.shopRefusals++;
    }

    /// <summary>Drops the present lesson. It comes again.</summary>
    public void CancelGuide() => (CurrentStepID, IsGuidingNow, DelayBeforeShowGuide) = (0, false, 0);

    /// <summary>Some lessons belong together. Players who were taught only the first part, before they left, would never be shown the rest.</summary>
    public void TakeBackHalfLessons()
    {
        if (!CheckFinishedByEventType(GuideEventType.EnterFishShopBuyUI) || !CheckFinishedByEventType(GuideEventType.BuyFish))
        {
            if (CheckFinishedByEventType(GuideEventType.EnterFishShop)) saveData.shopDay = default;
            Forget(GuideEventType.EnterFishShop, GuideEventType.EnterFishShopBuyUI);
        }
        if (!CheckFinishedByEventType(GuideEventType.ClickDecorationInOceanTour)) Forget(GuideEventType.EnterOceanTour);
        if (!CheckFinishedByEventType(GuideEventType.ClickAquariumInOceanTour)) Forget(GuideEventType.EnterOceanTourForSecondTime);
    }

    /// <summary>Only whole lessons are kept: one that was left in the middle begins anew.</summary>
    protected override string SaveProfile() =>
        Json.Write(new GuideSaveData
        {
            shopDay = saveData.shopDay, shopRefusals = saveData.shopRefusals,
            stepStates = saveData.stepStates.FindAll(step => CheckFinishedByEventType(EventOf(step.id))),
        });

    protected override bool LoadProfile(string recordContent)
    {
        if (!base.LoadProfile(recordContent)) return false;
        TakeBackHalfLessons();
        return true;
    }

    static GuideEventType EventOf(int stepId) => (GuideEventType)GuideConfigMgr.Instance.GetGuideEventType(stepId);

    static List<int> StepsOf(GuideEventType type) => GuideConfigMgr.Instance.GetStepIDsByEventType((int)type);

    void Mark(int stepId, GuideStepStateType state)
    {
        if (saveData.stepStates.Find(step => step.id == stepId) is { } known) known.state = state;
        else saveData.stepStates.Add(new() { id = stepId, state = state });
    }

    void Forget(params ReadOnlySpan<GuideEventType> lessons)
    {
        foreach (var lesson in lessons)
            foreach (var step in saveData.stepStates)
                if (EventOf(step.id) == lesson) step.state = GuideStepStateType.Unstart;
    }
}
