using Coralby.Game.Home;

namespace Coralby.Game.Screens;

// What the game itself doesn't call.
partial class GameViewController
{
    /// <summary>The road to the next reward.</summary>
    public PlayerLevelRewardUIData GetPlayerLevelRewardUIData() =>
        RoadOf(GetGameCtrl().PlayerInfoCtrl.GetPlayerLevel(), GetGameCtrl().PlayerInfoCtrl.GetPlayerLevel());
}
