using Coralby.Game.Home;

namespace Coralby.Game.Screens;

partial class GameViewController
{
    /// <summary>Returns the player's progress towards the next reward, for the window that shows it.</summary>
    public PlayerLevelRewardUIData GetPlayerLevelRewardUIData() =>
        GetLevelRewardProgress(GetGameCtrl().PlayerInfoCtrl.GetPlayerLevel(), GetGameCtrl().PlayerInfoCtrl.GetPlayerLevel());
}
