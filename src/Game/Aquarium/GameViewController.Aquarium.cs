using Coralby.Game.Aquarium;
using Coralby.Game.Config;
using Coralby.Game.Framework;

namespace Coralby.Game.Screens;

// The player's tank behind all windows.
partial class GameViewController
{
    public AquariumUIData GetAquariumUIData(int aquariumId)
    {
        // Previews show tanks without a game.
        if (gameCtrl is not { } root) return new() { aquariumID = aquariumId };
        return new()
        {
            aquariumID = aquariumId,
            getFishConfig = root.AquariumController.GetFishConfig,
            getAllOwnedFishes = root.GetAllOwnedFishes,
            getIsDecoUnlocked = root.IsDecoCanShow,
            getIsCahedDeco = root.AquariumController.IsCachedDeco,
            onDecoretionsAppeared = OnDecoretionAppear,
            onDropOver = OnFishDropInScene,
        };
    }

    /// <summary>The tank that the player looks at.</summary>
    public AquariumsConfig? GetCurrentSelectedAquariumConfig() => GetGameCtrl().AquariumController.GetCurrentAquariumConfig();

    /// <summary>A fish has fallen into the water: from now on it counts.</summary>
    public void OnFishDropInScene(FishBehaviour fish)
    {
        var root = GetGameCtrl();
        root.AquariumController.CleanFishCache(root.AquariumController.CurrentAquariumID, fish.GetID());
        root.OceanTourCtrl.OnBuyNewFish();
        GameMain.Event.Broadcast(MessageEventName.OCEAN_TOUR_REFRESH, fish.GetID());
    }

    void OnDecoretionAppear(int decoId)
    {
        var root = GetGameCtrl();
        root.AquariumController.CleanCachedDecos(root.AquariumController.CurrentAquariumID, decoId);
        root.OceanTourCtrl.CleanBubbleDecoCacheFromHome(decoId);
        GameMain.Event.Broadcast(MessageEventName.FISH_AFTER_DECO_APPEAR);
    }
}
