/*
 * Gathers the pig's data and callbacks for its windows and runs the sequence that follows when the
 * pig is broken. The board window gets BreakPig as a callback. BreakPig pays first, then hands
 * ShowCoins and CloseBoard to the break window; ShowCoins opens the reward window, whose claim
 * closes both of these.
 */
using Coralby.Game.Config;
using Coralby.Game.Home;
using Coralby.Game.MiniGames;
using Coralby.Game.Player;
using Coralby.Game.Table;

namespace Coralby.Game.Screens;

// Opens the windows of the piggy bank.
partial class GameViewController
{
    public MiniGamePigUIData GetMiniGamePigUIData()
    {
        var pig = GetGameCtrl().MiniGamePigCtrl;
        // The amounts are read once, here. coin leaves out the cached coins, so 900 saved and 50
        // new ones give 900 and 50, and neither changes when creditNewCoins later empties the
        // cache.
        return new()
        {
            isAuto = true, coin = pig.GetCoinCount(withCache: false), coinCache = pig.GetCoinCountOnlyInCache(),
            startingCoins = pig.StartingCoins, maxCoins = pig.MaxCoins, finishTime = pig.GetActivityFinishLocalTime(), creditNewCoins = () =>
            pig.CleanCoinCache(), breakPigAction = BreakPig, playAction = () => StartMainGame(GameStartType.Home, isReplaySameLevel: false),
        };
    }

    /// <param name="isAuto">Whether the window opens by itself, to show new coins or, with <paramref name="isMax"/>, that the pig is full.</param>
    public void ShowMiniGamePigUI(bool isAuto = false, bool isMax = false)
    {
        var data = GetMiniGamePigUIData();
        (data.isAuto, data.isMax) = (isAuto, isMax);
        showUIController.Show(GameViewConfigEnum.MiniGamePigUI, data);
    }

    public void ShowPigClaimUI(ItemGotSourceType source, List<CommonRewardItemData> rewards, Action claim) => showUIController.Show(
        GameViewConfigEnum.MiniGamePigRewardUI,
        new ClaimUIData { ClaimSourceType = source, RewardItems = rewards, ClaimClickCallBack = claim, FlyCoinAction = FlyCoins });

    /// <summary>Pays the coins of the pig. The windows that follow only show them.</summary>
    void BreakPig()
    {
        // AddReward also starts the next pig, so the amount has to be kept here: the controller
        // already describes the new pig afterwards. With 0 coins nothing is paid, and only the
        // board closes.
        var coins = GetGameCtrl().MiniGamePigCtrl.AddReward();
        if (coins > 0) showUIController.Show(GameViewConfigEnum.MiniGamePigBreakUI, new MiniGamePigBreakUIData(coins, ShowCoins, CloseBoard));
        else CloseBoard();

        void ShowCoins() => ShowPigClaimUI(ItemGotSourceType.piggy, [new(ItemConst.GoldID, coins)], CloseRewardWindows);

        void CloseRewardWindows()
        {
            showUIController.Close(GameViewConfigEnum.MiniGamePigBreakUI);
            showUIController.Close(GameViewConfigEnum.MiniGamePigRewardUI);
        }

        void CloseBoard() => showUIController.Close(GameViewConfigEnum.MiniGamePigUI);
    }
}
