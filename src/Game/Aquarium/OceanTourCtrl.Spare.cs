using Coralby.Game.Config;
using Coralby.Game.Player;

namespace Coralby.Game.Aquarium;

// Unused by the game itself.
partial class OceanTourCtrl
{
    public AquariumsConfig? GetBubbleTipAquariumConfig() => LastBubble(ItemClass.eAquarium)?.aquariumConfig;

    public DecoConfig? GetBubbleTipDecoConfig() => LastBubble(ItemClass.eDecoration)?.decoConfig;

    public DecoConfig? GetDecoConfig(int decoId) => aquarium.GetDecoConfig(decoId);

    public AquariumsConfig? GetAquariumConfig(int aquariumId) => aquarium.GetAquariumConfig(aquariumId);

    OceanTourItemData? LastBubble(ItemClass kind) =>
        saveData.cachedBubbleIds is [.., var id] && ItemHelper.GetItemClass(id) == kind ? FindGoal(id) : null;
}
