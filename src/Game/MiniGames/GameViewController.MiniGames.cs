using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.MiniGames;
using Coralby.Game.Player;

namespace Coralby.Game.Screens;

// Members that the windows of all mini-games share.
partial class GameViewController
{
    /// <summary>Explains how something works, in three pictures.</summary>
    public void ShowCommonSystemFlowUI(CommonSystemFlowUIData uiData) => showUIController.Show(GameViewConfigEnum.CommonSystemFlowUI, uiData);

    /// <summary>Explains something in three pictures with a text each. Names and keys are separated by spaces.</summary>
    void ShowLesson(string pictureNames, string textKeys) =>
        ShowCommonSystemFlowUI(new([.. pictureNames.Split(' ').Select(AAConst.GetUIAddress)], textKeys.Split(' ')));

    /// <param name="eventType">Recorded when the pop-up is closed without opening the mini-game. Required for the lesson that shows where to find it.</param>
    /// <param name="subject">Id of the picture to complete or of the fish to rescue.</param>
    public void ShowMiniGameAnnouncement(GameViewConfigEnum view, OneOffEventType eventType, DateTime finishTime, Action play, int subject = 0)
    {
        var marks = GetGameCtrl().OneOffEventCtrl;
        showUIController.Show(view, new MiniGamePuzzleEnableUIData
        {
            finishTime = finishTime,
            subject = subject,
            isFirstEnable = !marks.CheckEventTriggered(eventType),
            CloseBtnAction = () => marks.TriggerEvent(eventType, true),
            OkBtnAction = () =>
            {
                showUIController.Close(view);
                play();
            },
        });
    }

    /// <summary>Credits rewards that were still flying when the player left, and updates the counters.</summary>
    public void CreditFlyingRewards()
    {
        MarkRewardsAsShown();
        GameMain.Event.Broadcast(MessageEventName.COIN_COUNT_CHANGED);
        GameMain.Event.Broadcast(MessageEventName.DIAMOND_COUNT_CHANGED);
    }

    /// <summary>Shows a won fish, large, before it joins the tank. The player then goes to the home screen.</summary>
    public void ShowWonFish(int fishId, string title) => ShowFishDetailUI(new()
    {
        fishId = fishId, strTitle = TextConfigManager.GetText(title), isGetNewFish = true, claimFishReward = ClaimFishByDailyReward,
    });

    /// <summary>Ends the lesson that leads to something that the player has opened.</summary>
    void MarkGameDiscovered(GuideEventType lesson) => FinishLesson(lesson);
}
