using Coralby.Game.Home;

namespace Coralby.Game.Screens;

// Unused by the game itself.
partial class GameViewController
{
    /// <summary>The road to the next reward.</summary>
    public PlayerLevelRewardUIData GetPlayerLevelRewardUIData() =>
        RoadOf(GetGameCtrl().PlayerInfoCtrl.GetPlayerLevel(), GetGameCtrl().PlayerInfoCtrl.GetPlayerLevel());
}
