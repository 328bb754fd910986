using Coralby.Game.Table;

namespace Coralby.Game.Player;

// One reward of a deal, multiplied by a video.
partial class GameCtrl
{
    public MultiTimesRvInLevelController MultiTimesRvInLevelController { get; } = new();

    void MultiplyDiamonds(BaseCompleteData complete)
    {
        complete.diamondRewardTimesByRv = MultiTimesRvInLevelController.GetMultiplier(MultiTimesRvInLevelRewardType.Diamond);
        complete.addDiamondCount *= complete.diamondRewardTimesByRv;
    }
}
