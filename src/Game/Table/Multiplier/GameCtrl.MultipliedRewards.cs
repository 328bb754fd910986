using Coralby.Game.Table;

namespace Coralby.Game.Player;

// One reward of a deal, multiplied by a video.
partial class GameCtrl
{
    public MultiTimesRvInLevelController MultiTimesRvInLevelController { get; } = new();

    partial void StartMultipliedRewards() => MultiTimesRvInLevelController.Init(this);

    partial void ResetMultipliedRewards() => MultiTimesRvInLevelController.OnFakeReboot();

    partial void MultiplyDiamonds(BaseCompleteData complete)
    {
        complete.diamondRewardTimesByRv = MultiTimesRvInLevelController.GetTimesOf(MultiTimesRvInLevelRewardType.Diamond);
        complete.addDiamondCount *= complete.diamondRewardTimesByRv;
    }
}
