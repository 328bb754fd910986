using Coralby.Game.Config;

namespace Coralby.Game.MiniGames;

// The game doesn't use these members.
partial class MiniGameOceanPassCtrl
{
    public MiniGameOceanPassSaveData SaveData => saveData;

    public FishConfig? GetFishConfig(int fishId) => gameCtrl.AquariumController.GetFishConfig(fishId);

    public MiniGameOceanPassRewardConfig? GetPassRewardConfig(int tierId) => tiers.GetValueOrDefault(tierId);
}
