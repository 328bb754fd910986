using Coralby.Game.Table;

namespace Coralby.Game.Player;

// Multiplies a reward of a deal after a video.
partial class GameCtrl
{
    public MultiTimesRvInLevelController MultiTimesRvInLevelController { get; } = new();

    void MultiplyDiamonds(BaseCompleteData winData)
    {
        winData.diamondRewardTimesByRv = MultiTimesRvInLevelController.GetMultiplier(MultiTimesRvInLevelRewardType.Diamond);
        winData.addDiamondCount *= winData.diamondRewardTimesByRv;
    }
}
