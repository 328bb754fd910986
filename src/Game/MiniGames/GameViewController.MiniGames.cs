using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.MiniGames;
using Coralby.Game.Player;

namespace Coralby.Game.Screens;

// What the mini-games' windows share.
partial class GameViewController
{
    /// <summary>Explains how something works, in three pictures.</summary>
    public void ShowCommonSystemFlowUI(CommonSystemFlowUIData uiData) => showUIController.Show(GameViewConfigEnum.CommonSystemFlowUI, uiData);

    /// <summary>Three pictures with a text each, by their names.</summary>
    void ShowLesson(string pictures, string texts) => ShowCommonSystemFlowUI(new([.. pictures.Split(' ').Select(AAConst.GetUIAddress)], texts.Split(' ')));

    /// <summary>The pop-up that announces a mini-game.</summary>
    /// <param name="mark">Set when the player closes it.</param>
    /// <param name="subject">The picture to complete or the fish to rescue.</param>
    public void ShowMiniGameEnableUI(GameViewConfigEnum view, OneOffEventType mark, DateTime finishTime, Action play, int subject = 0)
    {
        var marks = GetGameCtrl().OneOffEventCtrl;
        showUIController.Show(view, new MiniGamePuzzleEnableUIData
        {
            finishTime = finishTime,
            subject = subject,
            isFirstEnable = promisedLesson != GuideEventType.None,
            CloseBtnAction = () => marks.TriggerEvent(mark, true),
            OkBtnAction = () =>
            {
                showUIController.Close(view);
                play();
            },
        });
    }

    /// <summary>What was on its way when the player left has arrived, and counters show it.</summary>
    public void FinishFlights()
    {
        Commit();
        GameMain.Event.Broadcast(MessageEventName.COIN_COUNT_CHANGED);
        GameMain.Event.Broadcast(MessageEventName.DIAMOND_COUNT_CHANGED);
    }

    /// <summary>A won fish, large, on its way to the tank.</summary>
    /// <param name="goesHome">Otherwise the player comes back to the board that gave it.</param>
    public void ShowWonFish(int fishId, string title, bool goesHome = true) => ShowFishDetailUI(new()
    {
        fishId = fishId, strTitle = TextConfigManager.GetText(title), isGetNewFish = true,
        claimFishReward = goesHome ? ClaimFishByDailyReward : TellOfNewFish,
    });

    /// <summary>The player is in the game: it needs neither announcement nor way any more.</summary>
    void Found(GameNews news, GuideEventType lesson)
    {
        GetGameCtrl().News.Take(news);
        Found(lesson);
    }

    /// <summary>Nobody needs to be led to what they have opened.</summary>
    void Found(GuideEventType lesson)
    {
        FinishLesson(lesson);
        Guide.Skip(lesson);
    }

    /// <summary>
    /// Tells that a game has begun. The first time a lesson then shows where it is found; if that would hold the player up for too long, it comes
    /// with another visit.
    /// </summary>
    bool Announce(HomeUI home, GameNews news, bool isOn, Action show, GuideEventType lesson)
    {
        promisedLesson = home.HasRoomFor(2) && !Guide.CheckFinishedByEventType(lesson) ? lesson : GuideEventType.None;
        if (Tell(news, isOn, show)) return true;
        promisedLesson = GuideEventType.None;
        return false;
    }
}
