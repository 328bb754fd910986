using Coralby.Game.Aquarium;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.Player;

namespace Coralby.Game.Screens;

// The player's tank behind all windows.
partial class GameViewController
{
    /// <summary>Whether a lesson begins as soon as a new fish has arrived.</summary>
    public bool IsFishLessonNext => Home is { CanContinueWithOneByOne: true } && CheckGuideLater();

    public AquariumUIData GetAquariumUIData(int aquariumId)
    {
        // Previews show tanks without starting the game.
        if (gameCtrl is not { } root) return new() { aquariumID = aquariumId };
        return new()
        {
            aquariumID = aquariumId,
            getFishConfig = root.AquariumController.GetFishConfig,
            getAllOwnedFishes = root.GetAllOwnedFishes,
            getIsDecoUnlocked = root.IsDecoCanShow,
            // A decoration only appears in the current tank. While the player moves to another tank, nobody would see it.
            getIsCahedDeco = (tank, decoration) => tank == root.AquariumController.CurrentAquariumID && root.AquariumController.IsCachedDeco(tank, decoration),
            onDecoretionsAppeared = OnDecoretionAppear,
            onDropOver = OnFishDropInScene,
            isLessonNext = () => IsFishLessonNext,
        };
    }

    public AquariumsConfig? GetCurrentSelectedAquariumConfig() => GetGameCtrl().AquariumController.GetCurrentAquariumConfig();

    /// <summary>Counts a fish that has fallen into the water. On the home screen, its icon flies to the ocean tour.</summary>
    public void OnFishDropInScene(FishBehaviour fish)
    {
        var id = fish.GetID();
        AddNewFishToTank(id);
        GetGameCtrl().OneOffEventCtrl.TriggerOnce(OneOffEventType.EnterFishCycleDesUI);
        if (Home == null) OnArrival();
        else FlyFish(fish.Node, NavigationBtnType.OceanTour, 0, OnArrival, FlyItemType.Fly_FishSimple);

        void OnArrival()
        {
            GameMain.Event.Broadcast(MessageEventName.OCEAN_TOUR_REFRESH, id);
            // Continues with the lesson or announcement that waited for the fish.
            if (!Guide.IsGuidingNow) Home?.ContinueWithOneByOne();
        }
    }

    /// <summary>Marks new fish as arrived in the current tank, and counts them for the ocean tour.</summary>
    /// <param name="fishId">-1 = all.</param>
    void AddNewFishToTank(int fishId)
    {
        AquariumController.CleanFishCache(AquariumController.CurrentAquariumID, fishId);
        Tour.OnBuyNewFish();
    }

    void OnDecoretionAppear(int decoId)
    {
        var root = GetGameCtrl();
        root.AquariumController.CleanCachedDecos(root.AquariumController.CurrentAquariumID, decoId);
        root.OceanTourCtrl.CleanBubbleDecoCacheFromHome(decoId);
        GameMain.Event.Broadcast(MessageEventName.FISH_AFTER_DECO_APPEAR);
    }
}
