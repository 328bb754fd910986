using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Screens;

namespace Coralby.Game.MiniGames;

/// <summary>Announces a round of the clash, or says how many deals it still takes.</summary>
public sealed class BigEatSmallEnableUI : UIWindowBase<BigEatSmallEnableUIData>
{
    GameStart start = null!;

    public static BigEatSmallEnableUI Build(Node parent) =>
        GameStart.Build<BigEatSmallEnableUI>(parent, GamePlace.Clash, static (ui, start) => ui.start = start);

    protected override void InitExternalData(BigEatSmallEnableUIData data)
    {
        start.CountDown.Node.Active = data.isEnabled;
        if (data.isEnabled) start.CountDown.Init(data.endTime, null);
        else
        {
            start.Play.buttonInfoLabel!.Say("Message_OK_Button");
            start.Words.Say("FishClash_NextDeal_Tip", data.needDeal);
        }
        start.Close.Node.Active = true;
        start.Close.Init(CloseView);
        start.Play.Init(() =>
        {
            if (data.isEnabled) data.play();
            CloseView();
        });
    }
}

/// <param name="needDeal">Deals to win before the next round.</param>
public sealed record BigEatSmallEnableUIData(bool isEnabled, int needDeal, DateTime endTime, Action play);
