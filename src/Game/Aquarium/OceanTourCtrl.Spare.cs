/*
 * Looks up tank and decoration configs, by id or for the newest claimed reward still in
 * cachedBubbleIds.
 */
using Coralby.Game.Config;
using Coralby.Game.Player;

namespace Coralby.Game.Aquarium;

partial class OceanTourCtrl
{
    public AquariumsConfig? GetBubbleTipAquariumConfig() => FindGoalForBubbleTip(ItemClass.eAquarium)?.aquariumConfig;

    public DecoConfig? GetBubbleTipDecoConfig() => FindGoalForBubbleTip(ItemClass.eDecoration)?.decoConfig;

    public DecoConfig? GetDecoConfig(int decoId) => aquarium.GetDecoConfig(decoId);

    public AquariumsConfig? GetAquariumConfig(int aquariumId) => aquarium.GetAquariumConfig(aquariumId);

    /// <summary>
    /// Checks only the last id, the newest that Claim appended: if its kind differs, the result is
    /// null even when an earlier id matches.
    /// </summary>
    OceanTourItemData? FindGoalForBubbleTip(ItemClass kind) =>
        saveData.cachedBubbleIds is [.., var id] && ItemHelper.GetItemClass(id) == kind ? FindGoal(id) : null;
}
