namespace Coralby.Game.Table;

// What the game itself doesn't call.
partial class BaseGameUI
{
    /// <summary>A line of text above the table.</summary>
    public void ShowTopTipMessage(string text) => BaseUIData.ShowTopTipMessage?.Invoke(text, null);

    /// <summary>After a booster was used in a lesson.</summary>
    public void FinishGuideStepByUseItem()
    {
        UpdateItemCountAndCost();
        SetAllItemButtonsEnable(true);
    }

    public void SetAllItemButtonsEnable(bool isEnable) => btnShuffle.On = isEnable;

    /// <summary>Brings everything back, animated.</summary>
    public void ShowGameUIItemsOnCardTouchBottom()
    {
        playground.ShowAllCards(true, true);
        ShowItemButtons(true);
        TopInfoItem.ShowTopBar(true, true);
    }

    internal void ShowFindsForPreview()
    {
        multiRvLayer.EnterNewState(MultiTimesRvInLevelState.BeforeRv);
        submarineLayer.StartMove();
        playground.ShowFindForPreview();
        BonusRewardItem.FlyBonusRewardToTarget(default);
    }
}
