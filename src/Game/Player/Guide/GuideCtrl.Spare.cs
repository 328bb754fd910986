using Coralby.Game.Config;

namespace Coralby.Game.Player;

partial class GuideCtrl
{
    /// <summary>For developers and previews: marks all lessons as finished.</summary>
    public void BD_FinishAllLessons()
    {
        CancelGuide();
        foreach (var step in GuideConfigMgr.Instance.GetAllGuideConfigs()) SetStepState(step.ID, GuideStepStateType.Finished);
    }

    /// <summary>For developers: makes a lesson appear again.</summary>
    public void BDResetGuideByEventType(GuideEventType lesson) => saveData.stepStates.RemoveAll(step => GetEventType(step.id) == lesson);
}
