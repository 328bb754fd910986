using Coralby.Game.Config;
using Coralby.Game.Screens;

namespace Coralby.Game.Player;

public static class GuideCtrlExtensions
{
    const int LEVEL_ID_REMOVE_THREE_CARD = 15;

    extension(GuideCtrl guide)
    {
        /// <summary>Whether the tutorial has the lesson on removing three cards.</summary>
        public bool IsRemoveThreeBallTutorEnable =>
            GuideConfigMgr.Instance.GetAllGuideConfigs().Exists(static row => row.UnlockLevelId == LEVEL_ID_REMOVE_THREE_CARD);

        /// <summary>Returns the lesson for a level, if the tutorial has one that the player hasn't finished. No level has one so far.</summary>
        public GuideEventType GetEventTypeInMainLevel(int levelId) => levelId is <= 0 or LEVEL_ID_REMOVE_THREE_CARD ? GuideEventType.None
            : GuideConfigMgr.Instance.GetAllGuideConfigs().Where(row => row.UnlockLevelId == levelId).Select(static row => (GuideEventType)row.EventType)
                .FirstOrDefault(lesson => !guide.CheckFinishedByEventType(lesson));

        /// <summary>Shows the player how to switch on reminders.</summary>
        public void ShowEnableNotificationGuide() => GameViewController.Instance.ShowNotificationEnableFlowUI();
    }
}
