/*
 * Maps names to actions that show a deal's windows, or the table itself, in a preview world. Most
 * entries pass a window and a data factory to PreviewStage; the win summaries share CreateWinData
 * and differ mainly in score. Two entries need more steps: one gives up the deal after opening its
 * window, the other opens a table and attaches a component that waits for the deal to run.
 */
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Services;

namespace Coralby.Game.Table;

/// <summary>Previews of the windows that belong to a deal, with sample data.</summary>
public static class DealWindowPreviews
{
    /// <summary>
    /// A key with a suffix shows the same window in another state. "LevelSummaryUI first", for
    /// example, passes no best results, and "GameStuckUI wands" reports 2 of whichever item is
    /// asked for.
    /// </summary>
    public static IReadOnlyDictionary<string, Action<World>> All { get; } = new Dictionary<string, Action<World>>
    {
        ["GamePauseUI"] = PreviewStage.CreatePreview(GameViewConfigEnum.GamePauseUI, static () =>
            new GamePauseUIData { isShowReplayInMainLevel = true }),
        ["SettingDrawModeConfirmUI"] =
            PreviewStage.CreatePreview(GameViewConfigEnum.SettingDrawModeConfirmUI, static () => new DrawModeConfirmUIData { isTargetDraw3 = true }),
        ["GameStuckUI"] = PreviewStage.CreatePreview(GameViewConfigEnum.GameStuckUI, static () => new GameStuckUIData { goldCost = 100 }),
        ["GameStuckUI wands"] = PreviewStage.CreatePreview(GameViewConfigEnum.GameStuckUI, static () =>
            new GameStuckUIData { GetItemCount = static _ => 2 }),
        ["GameStuckUI losses"] = PreviewStage.CreatePreview(static world =>
        {
            // The window has to be shown before the next step, which looks it up in the world and
            // gives up the deal on it.
            KvUIMgr.Instance!.Show(GameViewConfigEnum.GameStuckUI, new GameStuckUIData
            {
                isRVReady = true,
                willLoseItemDatas = [new(ItemConst.CollectMissionId_Default) { Count = 12 }, new(ItemConst.Diamond, 2) { Count = 5 },
                    new(ItemConst.MiniGamePuzzleFragment) { Count = 1 }],
            });
            world.First<GameStuckUI>()?.GiveUpDeal();
        }),
        ["LevelSummaryUI"] = PreviewStage.CreatePreview(GameViewConfigEnum.LevelSummaryUI, static () => CreateWinData(4860)),
        ["LevelSummaryUI first"] = PreviewStage.CreatePreview(GameViewConfigEnum.LevelSummaryUI, static () => new MainCompleteUIData
        {
            curLevelSummary = new() { score = 4860, timeInSecond = 207, moves = 118 }, addExpCount = 45, addGoldCount = 120, CurLevelId = 1,
        }),
        ["LevelSummaryUI record"] = PreviewStage.CreatePreview(GameViewConfigEnum.LevelSummaryUI, static () => CreateWinData(12480)),
        ["LevelSummaryUI draw 3"] = PreviewStage.CreatePreview(GameViewConfigEnum.LevelSummaryUI, static () =>
        {
            // 12480 beats the best score of 9200, and raising the best move count from 96 to 120
            // lets this deal's 118 moves beat it as well.
            var winData = CreateWinData(12480);
            (winData.isDraw3, winData.hasRecordsOfBothDrawModes, winData.bestLevelSummary.moves) = (true, true, 120);
            return winData;
        }),
        ["TableFinds"] = static world =>
        {
            // The table comes first, because the component attached next searches the world for
            // its game window.
            TablePreview.Open(world);
            world.Build(() => world.Root.Add("Finds").Attach<OffersAndRewardsPreview>().Node);
        },
        ["MultiTimesRewardRvInLevelUI"] =
            PreviewStage.CreatePreview(GameViewConfigEnum.MultiTimesRewardRvInLevelUI,
                static () => new MultiTimesRewardRvInLevelUIData { rewardList = [2, 3, 5, 3, 2], rewardItemId = ItemConst.Diamond }),
    };

    /// <summary>Shows everything that may appear beside the cards, once the deal is running.</summary>
    sealed class OffersAndRewardsPreview : Component, IUpdate
    {
        public void Update()
        {
            // Until the window exists and its deal is in play, each update ends here and the next
            // one tries again. After success the component switches itself off, so the offers are
            // requested once.
            if (World.First<BaseGameUI>() is not { GameLifeState: GameLevelLifeState.InGame } window) return;
            window.PreviewOffersAndRewards();
            IsOn = false;
        }
    }

    /// <summary>
    /// Only the score varies. 4860 stays below both bests of 9200, and 12480 beats both. The time
    /// of 207 seconds is slower than the overall best of 150 but faster than today's 240. The
    /// reward video callback reports Cancel at once, without playing anything.
    /// </summary>
    static MainCompleteUIData CreateWinData(int score) => new()
    {
        curLevelSummary = new() { score = score, timeInSecond = 207, moves = 118 },
        bestLevelSummary = new() { score = 9200, timeInSecond = 150, moves = 96 },
        bestLevelSummaryToday = new() { score = 9200, timeInSecond = 240, moves = 110 },
        addExpCount = 45, addGoldCount = 120, addDiamondCount = 3, addPuzzleFragmentCount = 2,
        rewardTimesByRv = 3, NeedShowRvBtn = true, CurLevelId = 12,
        OnClickRewardVideo = static (_, onStatus) => onStatus(RewardVideoStatus.Cancel),
    };
}
