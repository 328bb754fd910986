/*
 * Exposes the live save object and looks up fish and tier configs; an unknown tier id gives null.
 */
using Coralby.Game.Config;

namespace Coralby.Game.MiniGames;

partial class MiniGameOceanPassCtrl
{
    public MiniGameOceanPassSaveData SaveData => saveData;

    public FishConfig? GetFishConfig(int fishId) => gameCtrl.AquariumController.GetFishConfig(fishId);

    public MiniGameOceanPassRewardConfig? GetPassRewardConfig(int tierId) => tiers.GetValueOrDefault(tierId);
}
