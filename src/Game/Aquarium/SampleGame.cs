/*
 * Sets up a running game for window previews, without pictures. CreatePreview creates the game
 * controllers, has GiveAdvancedProgress fill them, and only then calls the caller's action, so the
 * window opens on finished data. Progress goes through the controllers' own methods rather than
 * into records, so the order of calls matters: fish are unlocked, then added, then counted by the
 * ocean tour.
 */
using Coralby.Engine;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Aquarium;

/// <summary>Previews windows as an advanced player sees them, opened the way the game opens them.</summary>
public static class SampleGame
{
    /// <summary>
    /// A repeated id gives a second fish of that kind, as GetNewFish runs once per entry.
    /// </summary>
    static readonly int[] fish = [40001, 40001, 40002, 40002, 40003, 40006, 40007, 40101, 40204, 40213, 40213, 40215];

    /// <param name="tab">The tab of the navigation bar that the window belongs to.</param>
    public static Action<World> CreatePreview(Action<GameViewController, GameCtrl> open, int? tab = null) => PreviewStage.CreatePreview(world =>
    {
        // Read before CreateGameCtrl and put back afterwards, so the preview keeps its language
        // whatever that call sets.
        var (viewController, language) = (GameViewController.Instance, world.Language);
        viewController.CreateGameCtrl();
        world.Language = language;
        var root = viewController.GetGameCtrl();
        root.StartWithoutPictures();
        GiveAdvancedProgress(root);
        open(viewController, root);
        // Tab 0 counts as chosen; only null leaves the navigation bar out.
        if (tab is { } chosen) PreviewStage.ShowNavigation(chosen);
    });

    /// <summary>Gives the player an advanced player's level, coins and fish.</summary>
    public static void GiveAdvancedProgress(GameCtrl root)
    {
        GuideCtrl.Instance.BD_FinishAllLessons();
        var sea = root.AquariumController;
        root.PlayerPropertyCtrl.AddItem(ItemConst.GoldID, 12480, ItemGotSourceType.init, isAddTemp: false);
        root.PlayerPropertyCtrl.AddItem(ItemConst.Diamond, 86, ItemGotSourceType.init, isAddTemp: false);
        root.PlayerInfoCtrl.BD_GotoLevel_MainLevel(40);
        sea.SetDiamondFishEnabled(true);
        root.OneOffEventCtrl.TriggerEvent(OneOffEventType.GuideBuy2ndFish, true);
        root.OneOffEventCtrl.TriggerEvent(OneOffEventType.GuideShowDiamondDesUI, true);
        for (var id = 40001; id <= 40008; id++)
            if (!sea.IsFishUnlocked(id)) sea.UnlockAFish(id);
        // ConvertAll copies the ids first, so the loop doesn't depend on the list of fish staying
        // unchanged.
        foreach (var id in sea.GetFishDatas().ConvertAll(static fish => fish.config.ID)) sea.OnAfterStressAfish(id);
        // For example, 40101 counts as bought in the shop, 40204 as a daily reward.
        foreach (var id in fish) sea.GetNewFish(id, id > 40200 ? FishGotSourceType.from_dailyreward : FishGotSourceType.from_fishshop);
        sea.CleanFishCache(sea.CurrentAquariumID, -1);
        root.OceanTourCtrl.OnBuyNewFish();
        root.OceanTourCtrl.BackupState();
        root.OceanTourCtrl.AfterPopBubble();
        root.collectMissionCtrl.TryStartMission();
        root.StarRankCtrl.CheckRankListActivity();
        root.StarRankCtrl.AddSelfStarNum(9);
        root.StarRankCtrl.OnThisRoundFirstPopedRankList();
        root.StarRankCtrl.BackupRankInfo();
    }
}
