using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Table;

/// <summary>What is shown of an offer: nothing (None, Init), the offer itself (BeforeRv) or the multiplier that was won (AfterRv).</summary>
public enum MultiTimesRvInLevelState { None, Init, BeforeRv, AfterRv }

/// <summary>Shows an offer beside the cards: a video multiplies a reward of the deal. Once a multiplier is won, shows that instead.</summary>
public sealed partial class GameUIMultiTimesRvLayer : Component
{
    const float OfferSecondsAboveCards = 2;

    BaseGameUI gameUI = null!;
    MultiTimesRvInLevelController? offerCtrl;
    bool hasShowAppearAni;
    int closeToOpenCount;

    public MultiTimesRvInLevelState stateInView { get; private set; }

    bool HasRewardOfThisLevel => offerCtrl is { RewardType: not MultiTimesRvInLevelRewardType.None };

    protected override void Created() => this.ListenTo<bool>(MessageEventName.UI_GAME_PLAY_REFRESH_HAND_DIRECTION, Place);

    /// <summary>Prepares the layer for a new deal.</summary>
    public void Init(BaseGameUI window)
    {
        (gameUI, offerCtrl) = (window, window.BaseUIData.MultiTimesRvCtr);
        InitData();
        showRvUIBtn.Init(ShowRvUI);
        showDetailsBtn.Init(ShowRewardDetails);
        EnterNewState(MultiTimesRvInLevelState.Init);
    }

    /// <summary>Resets the state for a new deal.</summary>
    public void InitData()
    {
        closeToOpenCount = 0;
        hasShowAppearAni = false;
        stateInView = MultiTimesRvInLevelState.None;
    }

    /// <summary>Shows the icon of the reward that can be multiplied. Called once the deal has decided on it.</summary>
    public void UpdateRewardIcon()
    {
        if (HasRewardOfThisLevel && ItemConfigMgr.GetItemConfig(offerCtrl!.GetRewardItemId()) is { } item)
            UIUtil.SetSpriteByKey(rewardIconImage, item.IconName);
    }

    /// <summary>Called when cards were drawn from the stock. The offer appears at a certain draw.</summary>
    public void AddDealCardStep()
    {
        closeToOpenCount++;
        if (!HasRewardOfThisLevel || stateInView != MultiTimesRvInLevelState.Init || closeToOpenCount != offerCtrl!.PosInCloseArea
            || !offerCtrl.IsRvAdsReady())
            return;
        EnterNewState(MultiTimesRvInLevelState.BeforeRv);
        offerCtrl.OnShowRvItem();
    }

    /// <summary>Shows the multiplier if one was won, or the offer again if it was closed. Called when the player returns to the table.</summary>
    public void OnReveal()
    {
        if (offerCtrl == null || stateInView is not (MultiTimesRvInLevelState.Init or MultiTimesRvInLevelState.BeforeRv)) return;
        if (offerCtrl.RewardTimes > 1)
        {
            rewardTimesText.Value = Times(offerCtrl.RewardTimes);
            EnterNewState(MultiTimesRvInLevelState.AfterRv);
        }
        else if (offerCtrl.CloseWithoutRvInLevel) EnterNewState(MultiTimesRvInLevelState.BeforeRv);
    }

    public void EnterNewState(MultiTimesRvInLevelState state)
    {
        if (state == stateInView) return;
        stateInView = state;
        rewardLayerBeforeRv.Active = state == MultiTimesRvInLevelState.BeforeRv;
        rewardLayerAfterRv.Active = state == MultiTimesRvInLevelState.AfterRv;
        showRvUIBtn.Node.Active = rewardLayerBeforeRv.Active;
        showDetailsBtn.Node.Active = rewardLayerAfterRv.Active;
        var isNew = state == MultiTimesRvInLevelState.BeforeRv && !hasShowAppearAni;
        Place(gameUI.BaseUIData.isRightHanded);
        switch (state)
        {
            case MultiTimesRvInLevelState.BeforeRv when isNew:
                hasShowAppearAni = true;
                SoundConfigManager.PlayAudio(SoundConfigEnum.au_game_multiply_icon_show);
                animator.Play(gameUI.BaseUIData.isRightHanded ? "AppearRight" : "AppearLeft", end =>
                {
                    if (end == AnimationEndReason.Finished) animator.Play("Loop");
                });
                break;
            case MultiTimesRvInLevelState.BeforeRv:
                animator.Play("Loop");
                break;
            case MultiTimesRvInLevelState.AfterRv:
                animator.Play("Opening");
                break;
            default:
                animator.Play("Init");
                break;
        }
        // A new offer lies above the cards for a moment. After that, cards may cover it.
        SetParentNode(state == MultiTimesRvInLevelState.BeforeRv ? parentNodeAboveGamePlay : parentNodeBelowGamePlay);
        if (state == MultiTimesRvInLevelState.BeforeRv) RunAfter(OfferSecondsAboveCards, () => SetParentNode(parentNodeBelowGamePlay));
    }

    void ShowRvUI()
    {
        // The rewards of a won deal have been paid, so none of them can be multiplied any more.
        if (gameUI.IsBusyNow()) return;
        if (gameUI.BaseUIData.ShowMultiRewardRVInLevelUI is not { } show)
        {
            Debugger.LogDError("There is no callback that opens the offer.");
            return;
        }
        show();
        offerCtrl?.OnClickShowRVInLevelUI();
        EnterNewState(MultiTimesRvInLevelState.Init);
    }

    void ShowRewardDetails()
    {
        if (gameUI.GameLifeState != GameLevelLifeState.InGame || offerCtrl == null) return;
        var text = $"{TextConfigManager.GetSpriteTextByItemId(offerCtrl.GetRewardItemId())}{Times(offerCtrl.RewardTimes)}  {TextConfigManager.GetText("Multiply_with_ad_reward_icon")}";
        GlobalRewardsTip.Instance?.ShowTextContent(rewardLayerAfterRv.WorldPosition, text, null, 0);
    }

    void SetParentNode(Node parent)
    {
        if (Node.Parent != parent) Node.SetParent(parent);
    }

    internal static string Times(int times) => TextConfigManager.GetScoreSpriteText(ItemHelper.GetItemCountWithX(times));
}
