/*
 * Fills the fish clash's announcement, in one of two states. Build has to run first, as it stores
 * the GameAnnouncement that InitExternalData then fills. During a round, the window counts down to
 * its end and the button starts play; otherwise it shows the missing deals and the button only
 * closes it.
 */
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Screens;

namespace Coralby.Game.MiniGames;

/// <summary>Announces a round of the clash, or says how many deals the player still has to win for the next one.</summary>
public sealed class BigEatSmallEnableUI : UIWindowBase<BigEatSmallEnableUIData>
{
    GameAnnouncement announcement = null!;

    public static BigEatSmallEnableUI Build(Node parent) =>
        GameAnnouncement.Build<BigEatSmallEnableUI>(parent, MiniGameTheme.FishClash, static (ui, announcement) => ui.announcement = announcement);

    protected override void InitExternalData(BigEatSmallEnableUIData data)
    {
        announcement.CountDown.Node.Active = data.isEnabled;
        if (data.isEnabled) announcement.CountDown.Init(data.endTime, null);
        else
        {
            announcement.Play.buttonInfoLabel!.SetText("Message_OK_Button");
            announcement.Message.SetText("FishClash_NextDeal_Tip", data.winsUntilNextRound);
        }
        announcement.Close.Node.Active = true;
        announcement.Close.Init(CloseView);
        announcement.Play.Init(() =>
        {
            // isEnabled dates from the opening of the window; ShowFishClash, passed as play,
            // checks the round's state again.
            if (data.isEnabled) data.play();
            CloseView();
        });
    }
}

/// <summary>
/// winsUntilNextRound comes from NeedDeal: with nextDeal at 25 and 22 deals won, it is 3.
/// </summary>
public sealed record BigEatSmallEnableUIData(bool isEnabled, int winsUntilNextRound, DateTime endTime, Action play);
