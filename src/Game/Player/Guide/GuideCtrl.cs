using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Screens;
using Coralby.Game.Services;

namespace Coralby.Game.Player;

/// <summary>Stores which lessons are finished, and leads through the current one. A lesson counts as finished after its last step.</summary>
public sealed partial class GuideCtrl : BaseRecordCtrl<GuideSaveData>
{
    public static GuideCtrl Instance => World.Current.GetService<GuideCtrl>();

    public override string SaveContentKey => SaveModleName.GUIDE;

    /// <summary>Id of the current step; 0 if there is none.</summary>
    public int CurrentStepID { get; private set; }

    public bool IsGuidingNow { get; private set; }

    /// <summary>Seconds to wait before the next lesson is shown, for example for an animation.</summary>
    public float DelayBeforeShowGuide { get; set; }

    public GuideEventType CurrentEventType => CurrentStepID <= 0 ? GuideEventType.None : GetEventType(CurrentStepID);

    public GuideStepData? GetGuideStepData(int stepId) => GuideConfigMgr.Instance.GetGuideConfigData(stepId) is { } row ? new(row) : null;

    public int GetFirstStepIDOfEventType(GuideEventType type) => GetStepIds(type).FirstOrDefault();

    public bool CheckFinishedByEventType(GuideEventType type) => GetStepIds(type).TrueForAll(CheckGuideFinished);

    public bool CheckGuideFinished(int stepId) => saveData.stepStates.Exists(step => step.id == stepId && step.state == GuideStepStateType.Finished);

    public void StartGuideStep(int stepId)
    {
        (CurrentStepID, IsGuidingNow) = (stepId, true);
        SetStepState(stepId, GuideStepStateType.Started);
        GameMain.Event.Broadcast(MessageEventName.GUIDE_START, (int)GetEventType(stepId));
    }

    /// <summary>Finishes the current step, because the player has done what it asks for. Returns whether another step or lesson follows.</summary>
    public GuideFinishResultType FinishGuideStep()
    {
        if (CurrentStepID <= 0 || GuideConfigMgr.Instance.GetGuideConfigData(CurrentStepID) is not { } step)
            return GuideFinishResultType.WholeEventWithoutNext;
        SetStepState(step.ID, GuideStepStateType.Finished);
        if (step.ID == GetFirstStepIDOfEventType((GuideEventType)step.EventType)) GameLogController.GuideStart(default);
        var result = (GuideFinishResultType)step.FinishResultType;
        if (result == GuideFinishResultType.JustOneStep)
        {
            CurrentStepID++;
            return result;
        }
        LeaveLesson();
        GameLogController.GuideFinish(default);
        GameMain.Event.Broadcast(MessageEventName.GUIDE_FINISH, step.EventType);
        return result;
    }

    /// <summary>Cancels the current lesson. It is shown again later.</summary>
    public void CancelGuide() => LeaveLesson();

    void LeaveLesson()
    {
        CurrentStepID = 0;
        IsGuidingNow = false;
        DelayBeforeShowGuide = 0;
    }

    /// <summary>Resets lessons that belong together if only the first part was finished. Otherwise the rest would never be shown.</summary>
    void ResetIncompleteLessons()
    {
        if (!CheckFinishedByEventType(GuideEventType.EnterFishShopBuyUI) || !CheckFinishedByEventType(GuideEventType.BuyFish))
            ResetLessons(GuideEventType.EnterFishShop, GuideEventType.EnterFishShopBuyUI);
        if (!CheckFinishedByEventType(GuideEventType.ClickDecorationInOceanTour)) ResetLessons(GuideEventType.EnterOceanTour);
        if (!CheckFinishedByEventType(GuideEventType.ClickAquariumInOceanTour)) ResetLessons(GuideEventType.EnterOceanTourForSecondTime);
    }

    /// <summary>Saves only finished lessons: one that was interrupted starts over.</summary>
    protected override string SaveProfile() =>
        Json.Write(new GuideSaveData
        {
            stepStates = saveData.stepStates.FindAll(step => CheckFinishedByEventType(GetEventType(step.id))),
        });

    protected override bool LoadProfile(string recordContent)
    {
        if (!base.LoadProfile(recordContent)) return false;
        ResetIncompleteLessons();
        return true;
    }

    static GuideEventType GetEventType(int stepId) => (GuideEventType)GuideConfigMgr.Instance.GetGuideEventType(stepId);

    static List<int> GetStepIds(GuideEventType type) => GuideConfigMgr.Instance.GetStepIDsByEventType((int)type);

    void SetStepState(int stepId, GuideStepStateType state)
    {
        if (saveData.stepStates.Find(step => step.id == stepId) is { } known) known.state = state;
        else saveData.stepStates.Add(new() { id = stepId, state = state });
    }

    void ResetLessons(params ReadOnlySpan<GuideEventType> lessons)
    {
        foreach (var lesson in lessons)
            foreach (var step in saveData.stepStates)
                if (GetEventType(step.id) == lesson) step.state = GuideStepStateType.Unstart;
    }
}
