using Coralby.Game.Aquarium;

namespace Coralby.Game.Player;

// The aquarium and the ocean tour.
partial class GameCtrl
{
    public AquariumController AquariumController { get; } = new();

    public OceanTourCtrl OceanTourCtrl { get; private set; } = null!;

    /// <summary>Returns a copy of the fish ids in a tank.</summary>
    public List<int> GetAllOwnedFishes(int aquariumID) => [.. AquariumController.GetAllOwnedFishes(aquariumID)];

    /// <summary>Whether a decoration has been claimed, and has already appeared in its tank.</summary>
    public bool IsDecoCanShow(int aquaId, int id) => OceanTourCtrl.IsUnlocked(id) && !AquariumController.IsCachedDeco(aquaId, id);

    void StartAquarium()
    {
        AquariumController.Init(this);
        PlayerInfoCtrl.UnlockAFish = fish =>
        {
            if (AquariumController.IsFishUnlocked(fish)) return false;
            AquariumController.UnlockAFish(fish);
            return true;
        };
    }

    void StartOceanTour()
    {
        OceanTourCtrl = new(this);
        OceanTourCtrl.Init(this);
    }
}
