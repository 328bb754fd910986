using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.MiniGames;

/// <summary>Sample data for save the fish, piggy bank, fish clash, endless treasure and lucky wheel.</summary>
public static class BoardPreviews
{
    public static IReadOnlyDictionary<string, Action<World>> All { get; } = new Dictionary<string, Action<World>>
    {
        ["MiniGameSaveFishUI"] = PreviewStage.Of(GameViewConfigEnum.MiniGameSaveFishUI, static root => MiniGameSaveFishUI.Sample(root)),
        ["MiniGamePigUI"] = PreviewStage.Of(GameViewConfigEnum.MiniGamePigUI, static () => Pig(220, 40)),
        ["MiniGamePigUI full"] = PreviewStage.Of(GameViewConfigEnum.MiniGamePigUI, static () => Pig(500, 0)),
        ["MiniGamePigBreakUI"] = PreviewStage.Of(GameViewConfigEnum.MiniGamePigBreakUI, static () => new MiniGamePigBreakUIData(500, static () => KvUIMgr.Instance!.Close(GameViewConfigEnum.MiniGamePigBreakUI))),
        ["MiniGamePigRewardUI"] = PreviewStage.Of(GameViewConfigEnum.MiniGamePigRewardUI, static () => new ClaimUIData
        {
            RewardItems = [new(ItemConst.GoldID, 500)], ClaimClickCallBack = static () => KvUIMgr.Instance!.Close(GameViewConfigEnum.MiniGamePigRewardUI),
        }),
        ["EndlessRV_MainUI"] = PreviewStage.Of(GameViewConfigEnum.EndlessRV_MainUI, static root => EndlessRV_MainUI.Sample(root)),
        ["BigEatSmallMainUI"] = PreviewStage.Of(GameViewConfigEnum.BigEatSmallMainUI, static root => BigEatSmallMainUI.Sample(root)),
        ["BigEatSmallRewardUI"] = PreviewStage.Of(GameViewConfigEnum.BigEatSmallRewardUI, static root => BigEatSmallRewardUI.Sample(root)),
        ["EndlessRV_ActiveEndUI"] = PreviewStage.Of(GameViewConfigEnum.EndlessRV_ActiveEndUI, static root => EndlessRV_ActiveEndUI.Build(root)),
        ["BigEatSmallFailUI"] = PreviewStage.Of(GameViewConfigEnum.BigEatSmallFailUI, static root => BigEatSmallFailUI.Build(root)),
        ["MiniGameSaveFishEnableUI"] = MiniGamePreviews.Start(GameViewConfigEnum.MiniGameSaveFishEnableUI),
        ["BigEatSmallEnableUI"] = MiniGamePreviews.Start(GameViewConfigEnum.BigEatSmallEnableUI),
        ["BigEatSmallMainUI shark"] = PreviewStage.Of(GameViewConfigEnum.BigEatSmallMainUI, static root => BigEatSmallMainUI.SampleOfShark(root)),
        ["TurnTableUI"] = Of(GameViewConfigEnum.TurnTableUI, static root =>
        {
            root.luckWheelCtrl.Init(root);
            return GameViewController.Instance.GetTurnTableUIData();
        }),
        ["LuckyWheelClaimUI"] = PreviewStage.Of(GameViewConfigEnum.LuckyWheelClaimUI, static () => new RVLuckyWheelClaimUIData
        {
            wheelConfig = ConfigManager.GetWheelData()[^1], hasRv = true, FlyCoinAction = static (_, _, _) => { }, FlyDiamondAction = static (_, _, _, _, _) => { },
            ClaimClickCallBack = static _ => KvUIMgr.Instance!.Close(GameViewConfigEnum.LuckyWheelClaimUI), onRewardVideoSucess = static () => { },
            showRewardVideoAd = static (_, finished) => finished(Services.RewardVideoStatus.Successful),
        }),
    };

    static MiniGamePigUIData Pig(int coins, int newCoins) => new()
    {
        isAuto = true, isMax = newCoins == 0, coin = coins, coinCache = newCoins, maxCoins = 500, finishTime = World.Current.Clock.Local.AddHours(31),
        cleanCoinCache = static () => { }, breakAction = static () => KvUIMgr.Instance!.Close(GameViewConfigEnum.MiniGamePigUI),
    };

    /// <summary>A preview that the game's own logic fills.</summary>
    static Action<World> Of(GameViewConfigEnum view, Func<GameCtrl, object?> data) => PreviewStage.Of(view, () =>
    {
        // A new player's settings bring a language of their own.
        var language = World.Current.Language;
        if (GameViewController.Instance.IsControllerNull()) GameViewController.Instance.CreateController();
        World.Current.Language = language;
        return data(GameViewController.Instance.GetGameCtrl());
    });
}
