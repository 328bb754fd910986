/*
 * Connects the wheel's controller to its two windows. The wheel window drives the spin through the
 * delegates it gets here and reports the stop through WheelReward. That pays the basic prize and
 * opens the claim window, where a video can add the rest of the multiplied prize.
 */
using Coralby.Game.Config;
using Coralby.Game.MiniGames;
using Coralby.Game.Player;
using Coralby.Game.Services;

namespace Coralby.Game.Screens;

// Opens the lucky wheel, and pays and shows its prize.
partial class GameViewController
{
    public void ShowWheelUI()
    {
        showUIController.Show(GameViewConfigEnum.TurnTableUI, GetTurnTableUIData());
        GameLogController.OnRvActionInSpecialPos(RvAdsSpecialPos.lucky_wheel, RvAdsAction.open);
    }

    public TurnTableUIData GetTurnTableUIData()
    {
        var wheel = GetGameCtrl().luckWheelCtrl;
        // WheelReward goes to PayWheelPrize instead of the controller's method of that name, so
        // that paying also opens the claim window.
        return new()
        {
            GetState = wheel.GetState, GetRotation = wheel.GetRotation, Update = wheel.Update, Tween = wheel.Tween, StartRoll = wheel.StartRoll,
            GetWheelConfigs = wheel.GetWheelConfigs, GetRetainTimes = wheel.GetRetainTimes, WheelReward = PayWheelPrize,
        };
    }

    public void ShowLuckyWheelClaimUI(LuckyWheelConfig prize, bool hasRv, Action<bool> claim) =>
        showUIController.Show(GameViewConfigEnum.LuckyWheelClaimUI, new RVLuckyWheelClaimUIData
    {
        wheelConfig = prize, hasRv = hasRv, ClaimClickCallBack = claim, FlyCoinAction = FlyCoins, FlyDiamondAction = FlyDiamond,
        showRewardVideoAd = (source, onStatus) =>
        {
            GameLogController.OnRvActionInSpecialPos(RvAdsSpecialPos.lucky_wheel, RvAdsAction.watch);
            ShowRewardVideoAd(source, onStatus);
        },
        onRewardVideoSucess = () =>
        {
            GameLogController.OnRvActionInSpecialPos(RvAdsSpecialPos.lucky_wheel, RvAdsAction.reward);
            // The basic prize is already paid, so only the difference is added: 50 items times 3
            // adds 100. A factor of 1 adds nothing.
            var more = prize.Reward_ItemNum * (prize.Reward_Times - 1);
            if (more > 0) GetPlayerPropertyCtrl().AddItem(prize.Reward_ItemID, more, ItemGotSourceType.wheel_reward_video, isAddTemp: true);
        },
    });

    /// <summary>
    /// Takes the 1-based segment number from StartRoll. Pays before showing the window, so the
    /// prize doesn't depend on the claim.
    /// </summary>
    void PayWheelPrize(int index)
    {
        GetGameCtrl().luckWheelCtrl.WheelReward(index);
        var prize = GetGameCtrl().luckWheelCtrl.GetWheelConfigs()[index - 1];
        ShowLuckyWheelClaimUI(prize, GetGameCtrl().IsRewardVideoAvailable(), _ =>
        {
            showUIController.Close(GameViewConfigEnum.TurnTableUI);
            showUIController.Close(GameViewConfigEnum.LuckyWheelClaimUI);
        });
    }
}
