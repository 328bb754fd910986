using Coralby.Game.Config;

namespace Coralby.Game.Player;

partial class GameCtrl
{
    /// <summary>Whether to ask for a rating: the player has won enough deals to know the game, and was never asked.</summary>
    public bool CanShowRateUs => !constCtrl.HasShowRate && AllFinishedLevelCount >= GetValueByKey<int>(FeatureConfigEnum.RateUs_EnableLevel);

    public void MarkShowRate() => constCtrl.MarkShowRate();
}
