/*
 * Provides named previews of the board game windows, each an action that runs in a World. Simple
 * windows get hand-written data through PreviewStage.Of. The others go through Of, which makes
 * sure that a game controller exists and hands it to a helper such as Treasure or Clash. The
 * helper brings the real game logic into the wanted state and returns the data for the window.
 */
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.MiniGames;

/// <summary>Sample data for save the fish, piggy bank, fish clash, endless treasure and lucky wheel.</summary>
public static class BoardPreviews
{
    /// <summary>
    /// A key is the name of the view, followed by a space and a variant if there are several. The
    /// initialiser assigns through the indexer, so a repeated key would silently replace the
    /// earlier entry. Data is given as lambdas because some of it reads World.Current or the
    /// controllers, which must be ready by then.
    /// </summary>
    public static IReadOnlyDictionary<string, Action<World>> All { get; } = new Dictionary<string, Action<World>>
    {
        ["EndlessRV_MainUI"] = Of(GameViewConfigEnum.EndlessRV_MainUI, static root => Treasure(root, 1)),
        ["EndlessRV_MainUI waiting"] = Of(GameViewConfigEnum.EndlessRV_MainUI, static root => Treasure(root, 8)),
        ["EndlessRV_ActiveEndUI"] = PreviewStage.Of(GameViewConfigEnum.EndlessRV_ActiveEndUI, static () => null),
        ["MiniGameSaveFishUI"] = Of(GameViewConfigEnum.MiniGameSaveFishUI, static root => SaveFish(root, 1)),
        ["MiniGameSaveFishUI freed"] = Of(GameViewConfigEnum.MiniGameSaveFishUI, static root => SaveFish(root, 2)),
        ["MiniGamePigUI"] = PreviewStage.Of(GameViewConfigEnum.MiniGamePigUI, static () => Pig(220, 40)),
        ["MiniGamePigUI full"] = PreviewStage.Of(GameViewConfigEnum.MiniGamePigUI, static () => Pig(500, 0)),
        ["MiniGamePigBreakUI"] =
            PreviewStage.Of(GameViewConfigEnum.MiniGamePigBreakUI,
            static () => new MiniGamePigBreakUIData(500, static () => KvUIMgr.Instance!.Close(GameViewConfigEnum.MiniGamePigBreakUI))),
        ["MiniGamePigRewardUI"] = PreviewStage.Of(GameViewConfigEnum.MiniGamePigRewardUI, static () => new ClaimUIData
        {
            RewardItems = [new(ItemConst.GoldID, 500)], ClaimClickCallBack = static () => KvUIMgr.Instance!.Close(GameViewConfigEnum.MiniGamePigRewardUI),
        }),
        ["MiniGameSaveFishEnableUI"] = MiniGamePreviews.Start(GameViewConfigEnum.MiniGameSaveFishEnableUI),
        ["BigEatSmallEnableUI"] =
            PreviewStage.Of(GameViewConfigEnum.BigEatSmallEnableUI,
            static () => new BigEatSmallEnableUIData(true, 0, World.Current.Clock.Local.AddHours(22), static () => { })),
        ["BigEatSmallEnableUI waiting"] =
            PreviewStage.Of(GameViewConfigEnum.BigEatSmallEnableUI, static () => new BigEatSmallEnableUIData(false, 3, default, static () => { })),
        ["BigEatSmallMainUI"] = Of(GameViewConfigEnum.BigEatSmallMainUI, static root => Clash(root, 1)),
        ["BigEatSmallMainUI later"] = Of(GameViewConfigEnum.BigEatSmallMainUI, static root => Clash(root, 30)),
        ["BigEatSmallFailUI"] = PreviewStage.Of(GameViewConfigEnum.BigEatSmallFailUI, static () => (Action)(static () => { })),
        ["BigEatSmallRewardUI"] =
            PreviewStage.Of(GameViewConfigEnum.BigEatSmallRewardUI, static () => new BigEatSmallRewardUIData(130, static _ => { }, static () => { })),
        ["TurnTableUI"] = Of(GameViewConfigEnum.TurnTableUI, static root =>
        {
            // The controller must know its game before the window data is requested.
            root.luckWheelCtrl.Init(root);
            return GameViewController.Instance.GetTurnTableUIData();
        }),
        ["LuckyWheelClaimUI"] = PreviewStage.Of(GameViewConfigEnum.LuckyWheelClaimUI, static () => new RVLuckyWheelClaimUIData
        {
            wheelConfig = ConfigManager.GetWheelData()[^1], hasRv = true, FlyCoinAction = static (_, _, _) =>
                { }, FlyDiamondAction = static (_, _, _, _, _) => { },
            ClaimClickCallBack = static _ => KvUIMgr.Instance!.Close(GameViewConfigEnum.LuckyWheelClaimUI), onRewardVideoSucess = static () => { },
            showRewardVideoAd = static (_, finished) => finished(Services.RewardVideoStatus.Successful),
        }),
    };

    /// <summary>
    /// Prepares fish clash at the given round for a player at main level 40. The window data holds
    /// the controller itself, so the level and the round are set before it is handed over.
    /// </summary>
    static BigEatSmallMainUIData Clash(GameCtrl root, int round)
    {
        root.FishClashCtrl.Init(root);
        root.PlayerInfoCtrl.BD_GotoLevel_MainLevel(40);
        root.FishClashCtrl.ResetData(round);
        return new(root.FishClashCtrl, GameViewController.Instance.ShowFishClashReward, GameViewController.Instance.ShowFishClashFail);
    }

    /// <summary>
    /// Prepares endless treasure with the gift numbered opened as the next one: 1 claims nothing, 8
    /// claims gifts 1 to 7.
    /// </summary>
    static EndlessRV_MainUIData Treasure(GameCtrl root, int opened)
    {
        var level = FeatureConfigMgr.GetValueByKey<int>(FeatureConfigEnum.EndlessTreasure_EnableLevel);
        // Adds up the cost of levels 2 to the enabling level. For level 5, Range(2, 4) yields 2,
        // 3, 4 and 5. Level 1 yields nothing, and a level below 1 would make Range throw.
        root.PlayerInfoCtrl.AddExp(Enumerable.Range(2, level - 1).Sum(root.PlayerInfoCtrl.GetExpCost), addToCache: false);
        // Adding experience isn't enough; this call processes it into levels, which the treasure
        // needs before it can open.
        root.PlayerInfoCtrl.ProcessExpForLevelUp(isOnlyCheckLevelUp: false);
        // Nothing reads a result here. The call belongs after the level-up and before the first
        // claim.
        root.endlessRVCtrl.IsOpenActive();
        // Claims in ascending order and stops before opened, so that gift stays unclaimed.
        for (var i = 1; i < opened; i++) root.endlessRVCtrl.ClaimItem(i, byVideo: false);
        // The lesson is about the first gift.
        if (opened > 1) GuideCtrl.Instance.BD_FinishAll();
        return GameViewController.Instance.GetEndlessTreasureUIData();
    }

    /// <summary>
    /// The new cycle starts before the scissors are added, so they count towards it. One pair shows
    /// the fish still caught, two show it freed.
    /// </summary>
    static MiniGameSaveFishUIData SaveFish(GameCtrl root, int scissors)
    {
        root.MiniGameSaveFishCtrl.Init(root);
        root.MiniGameSaveFishCtrl.StartNewMiniGameCycle();
        root.MiniGameSaveFishCtrl.AddScissor(scissors, toCache: true);
        return GameViewController.Instance.GetSaveFishUIData();
    }

    /// <summary>
    /// isMax follows from newCoins alone: 220 coins with 40 new ones give false, 500 with none give
    /// true. A smaller sum without new coins would also show as full. The buttons only close the
    /// window.
    /// </summary>
    static MiniGamePigUIData Pig(int coins, int newCoins) => new()
    {
        isAuto = true, isMax = newCoins == 0, coin = coins, coinCache = newCoins, maxCoins = 500, finishTime = World.Current.Clock.Local.AddHours(31),
        cleanCoinCache = static () => { }, breakAction = static () => KvUIMgr.Instance!.Close(GameViewConfigEnum.MiniGamePigUI),
        playAction = static () => KvUIMgr.Instance!.Close(GameViewConfigEnum.MiniGamePigUI),
    };

    /// <summary>A preview that the game's own logic fills.</summary>
    static Action<World> Of(GameViewConfigEnum view, Func<GameCtrl, object?> data) => PreviewStage.Of(view, () =>
    {
        // A new player's settings bring a language of their own.
        var language = World.Current.Language;
        // An existing controller is reused, together with the state it has.
        if (GameViewController.Instance.IsControllerNull()) GameViewController.Instance.CreateController();
        World.Current.Language = language;
        // Runs last, because it needs the controller and should look up texts in the restored
        // language.
        return data(GameViewController.Instance.GetGameCtrl());
    });
}
