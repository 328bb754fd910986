using Coralby.Game.Config;

namespace Coralby.Game.Player;

// What the game itself doesn't call.
partial class GuideCtrl
{
    /// <summary>For developers and previews: nothing is left to learn.</summary>
    public void BD_FinishAll()
    {
        CancelGuide();
        foreach (var step in GuideConfigMgr.Instance.GetAllGuideConfigs()) Mark(step.ID, GuideStepStateType.Finished);
    }

    /// <summary>For developers: a lesson is taught again.</summary>
    public void BDResetGuideByEventType(GuideEventType lesson) => saveData.stepStates.RemoveAll(step => EventOf(step.id) == lesson);
}
