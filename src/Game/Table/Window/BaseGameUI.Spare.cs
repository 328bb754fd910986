using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Table;

partial class BaseGameUI
{
    /// <summary>Shows a line of text above the table.</summary>
    public void ShowTopTipMessage(string text) => BaseUIData.ShowTopTipMessage?.Invoke(text, null);

    /// <summary>Called after a booster was used in a lesson.</summary>
    public void FinishGuideStepByUseItem()
    {
        UpdateItemCountAndCost();
        SetAllItemButtonsEnable(true);
    }

    public void SetAllItemButtonsEnable(bool isEnable) => BottomBarItem.ShuffleBtn.IsOn = isEnable;

    /// <summary>Brings back the cards, the buttons and the bars, animated.</summary>
    public void ShowGameUIItemsOnCardTouchBottom()
    {
        playground.ShowAllCards(true, true);
        ShowItemButtons(true);
        TopInfoItem.ShowTopBar(true, true);
    }

    /// <summary>Lets one step of a lesson show a card above the darkened screen.</summary>
    public static void AddReorderComponentToGameCard(GameCardItem card, int id)
    {
        card.Node.Get<GuideReorderItem>()?.DestroyNow();
        card.Node.Attach(new GuideReorderItem { itemID = id, IsRemovedAfterStep = true });
    }

    /// <summary>Returns whether the tips of the player's first deal are used up.</summary>
    public bool CheckHideAnswerTip(int count) =>
        count <= 0 && GameCtrl.Instance?.IsMaxLevel == true && playCtrl.currentLevelID == GamePlayConst.LEVEL_ID_FIRST_MAIN_LEVEL;

    internal void PreviewOffersAndRewards()
    {
        multiRvLayer.EnterNewState(MultiTimesRvInLevelState.BeforeRv);
        submarineLayer.StartMove();
        playground.PreviewFloatingReward();
        BonusRewardItem.FlyBonusRewardToTarget(default);
        BonusRewardItem.PlayProgressAni(2, 9, 0, 3);
    }
}
