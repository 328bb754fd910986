using Coralby.Game.Table;

namespace Coralby.Game.Player;

// One reward of a deal, multiplied by a video.
partial class GameCtrl
{
    public MultiTimesRvInLevelController MultiTimesRvInLevelController { get; } = new();

    partial void StartMultipliedRewards() => MultiTimesRvInLevelController.Init(this);

    partial void ResetMultipliedRewards() => MultiTimesRvInLevelController.OnFakeReboot();

    partial void BeginMultipliedRewards(BaseGameUIData uiData) => MultiTimesRvInLevelController.OnLevelStart(uiData);

    partial void PassMultipliedRewards() => MultiTimesRvInLevelController.OnLevelPass();

    partial void MultiplyDiamonds(BaseCompleteData complete)
    {
        complete.diamondRewardTimesByRv = MultiTimesRvInLevelController.GetTimesOf(MultiTimesRvInLevelRewardType.Diamond);
        complete.addDiamondCount *= complete.diamondRewardTimesByRv;
    }

    partial void MultiplyPuzzleFragments(ref int times) => times = MultiTimesRvInLevelController.GetTimesOf(MultiTimesRvInLevelRewardType.PuzzleFragment);

    partial void MultiplyMissionItems(ref int times) => times = MultiTimesRvInLevelController.GetTimesOf(MultiTimesRvInLevelRewardType.CollectMission);
}
