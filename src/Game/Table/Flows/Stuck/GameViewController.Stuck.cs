/*
 * Opens the window for a lost deal and carries out the player's choice there. Whether the wand is
 * free, owned, bought or earned by a video, the choice ends in PayAndUseWand, which checks for a
 * move, takes the payment, closes the window and uses the wand. Giving up records the failure and
 * continues in the pause window. GetRewardsAtStake lists the losses, and an empty list lets the
 * player give up without being asked again.
 */
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Services;
using Coralby.Game.Solitaire;
using Coralby.Game.Table;

namespace Coralby.Game.Screens;

// Handles lost deals, in which no move is left on the table.
partial class GameViewController
{
    /// <param name="useItemAction">Uses the magic wand, once it is paid for.</param>
    public void ShowGameStuck(BaseGameUIData dealData, LevelDealGameLogData dealLog, Action<ItemUsedSourceType> useItemAction)
    {
        var root = GetGameCtrl();
        var mode = root.CurGameMode;
        // Without a current deal, isDraw3 is false and CheckWandHasMove fails, so no wand is paid
        // for.
        var deal = root.GetCurPlayCtrl(mode);
        var isDraw3 = deal?.solitaireParam.isDraw3 == true;
        // In a dive, the price of the wand is multiplied by the stake.
        var times = mode == SolitaireMode.Bet ? root.betProgressCtrl.GetBetTimes() : 1;
        GameLogController.LevelStuck(mode);
        root.PlayerInfoCtrl.OnLevelStuck(mode, isDraw3, dealLog.stuckCount < 2);
        // The factor in times is used for the price shown here and for the purchase in BuyWand, so
        // keep both in step: a wand for 100 coins at a factor of 3 is shown as 300. The losses are
        // collected into a list now and stay fixed, while GetItemCount asks anew on each call.
        showUIController.Show(GameViewConfigEnum.GameStuckUI, new GameStuckUIData
        {
            gameMode = mode,
            isRVReady = root.IsRewardVideoAvailable(),
            goldCost = root.PlayerPropertyCtrl.GetItemCost(ItemConst.MagicStick) * times,
            isTutorialLevel = root.MainMaxLevel == GamePlayConst.LEVEL_ID_FIRST_MAIN_LEVEL,
            GetItemCount = itemId => root.PlayerPropertyCtrl.GetItemCount(itemId, isAddTemp: true),
            willLoseItemDatas = [.. GetRewardsAtStake(dealData)],
            useItemByFree = () => PayAndUseWand(ItemUsedSourceType.free, static () => true),
            useItemFromInventory = () => PayAndUseWand(ItemUsedSourceType.inventory, () => root.PlayerPropertyCtrl.UseItem(ItemConst.MagicStick, 1,
                ItemUsedSourceType.inventory, SpendCoinTargetType.None, isCanUseTemp: true)),
            useItemByGold = () => PayAndUseWand(ItemUsedSourceType.coin, () => BuyWand(times)),
            useItemByRvAction = () =>
            {
                // The player must not watch a video for a wand that finds no card to free.
                if (!CheckWandHasMove()) return;
                // Modes other than the main one share the ad place of the daily challenge.
                var source = mode == SolitaireMode.Main ? RVAdsSourceType.game_stuck_main : RVAdsSourceType.game_stuck_daily_challenge;
                ShowRewardVideoAd(source, status =>
                {
                    // After a failed video nothing happens here, and the window stays open for
                    // another choice.
                    if (status == RewardVideoStatus.Successful) PayAndUseWand(ItemUsedSourceType.ad, static () => true);
                });
            },
            giveUpAction = () =>
            {
                // GameStuckUI has already closed itself when this runs. The failure is recorded
                // before the pause window offers what comes next.
                root.OnLevelFailed(mode, isDraw3);
                GameMain.Event.Broadcast(MessageEventName.UI_GAME_STUCK_GIVEUP);
                ShowGamePauseUI(dealData, pIsFromGameStuck: true);
            },
        });

        void PayAndUseWand(ItemUsedSourceType source, Func<bool> pay)
        {
            // The move is checked before pay runs, so a wand that can't help costs nothing. If pay
            // returns false, the window stays open.
            if (!CheckWandHasMove() || !pay()) return;
            showUIController.Close(GameViewConfigEnum.GameStuckUI);
            useItemAction(source);
        }

        bool CheckWandHasMove()
        {
            if (deal?.Rules.MagicFreeCheatStep().IsValid() == true) return true;
            CommonTipMgr.Instance?.ShowTipByKey(CommonTipType.Normal, "Stuck_no_magic");
            return false;
        }
    }

    bool BuyWand(int times)
    {
        // If the purchase fails, the player gets free offers instead, and false stops
        // PayAndUseWand before it uses the wand.
        if (GetPlayerPropertyCtrl().BuyUseItem(ItemConst.MagicStick, 1, times)) return true;
        ShowFreeOffers("Deal_Stuck_NotEnoughMoney");
        return false;
    }

    /// <summary>Returns what the player would lose by giving up: the items picked up so far, and the diamonds for winning the deal.</summary>
    IEnumerable<CommonRewardItemDataWithTimes> GetRewardsAtStake(BaseGameUIData dealData)
    {
        var root = GetGameCtrl();
        // The order of these three checks is the order of the cells in the window. Items that
        // weren't picked up are left out, so they don't cause a question before giving up.
        if (root.collectMissionCtrl is var missions && missions.GetCurrentEasyConfig(forView: true) != null
            && missions.GetItemCountCacheInLevel() is > 0 and var items)
            yield return CreateReward(missions.GetSaveData(forView: false).missionId, items, MultiTimesRvInLevelRewardType.CollectMission);
        if (dealData.withDiamondReward)
            yield return CreateReward(ItemConst.Diamond, root.GetValueByKey<int>(FeatureConfigEnum.CommonLevel_RewardDiamond),
                MultiTimesRvInLevelRewardType.Diamond);
        if (root.MiniGamePuzzleCtrl.GetPieceCountInDeal(1) is > 0 and var pieces)
            yield return CreateReward(ItemConst.MiniGamePuzzleFragment, pieces, MultiTimesRvInLevelRewardType.PuzzleFragment);

        // Each kind of reward has its own multiplier. GameStuckUI shows it only from 2 upwards.
        CommonRewardItemDataWithTimes CreateReward(int item, int count, MultiTimesRvInLevelRewardType kind) =>
            new(item, root.MultiTimesRvInLevelController.GetMultiplier(kind)) { Count = count };
    }
}
