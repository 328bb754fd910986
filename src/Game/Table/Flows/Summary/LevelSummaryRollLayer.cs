using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Player;

namespace Coralby.Game.Table;

partial class LevelSummaryRollLayer : ILateFrame
{
    const int Best = 5, Least = 2;
    const float Ends = 3.5f;

    float moveDuration;
    int rvTimes;
    Tween? roll;

    /// <summary>The multiplier under the pointer.</summary>
    public int GetTimes() => Math.Max(Least, Best - Math.Abs((int)MathF.Floor((arrowPos.X + itemWidth / 2) / itemWidth)));

    internal void Init(LevelSummaryUI summary)
    {
        moveDuration = FeatureConfigMgr.GetValueByKey<float>(FeatureConfigEnum.LevelSummaryRoll_Duration);
        roll?.Stop();
        arrowPos.X = -Ends * itemWidth;
        rvTimes = 0;
        backHomeBtn.Init(summary.GoHome);
        rvBtn.Init(() =>
        {
            roll?.Pause();
            summary.baseCompleteUIData.rewardTimesByRv = GetTimes();
            // The video may have to tell that it failed before the pointer has come to rest.
            summary.WatchVideo(() => AfterFrames(3, Roll));
        });
    }

    /// <summary>The pointer runs to and fro from the left end on.</summary>
    internal void Roll()
    {
        roll?.Stop();
        arrowPos.X = -Ends * itemWidth;
        roll = arrowPos.MoveXTo(Ends * itemWidth, moveDuration).Ease(Ease.InOutQuad).Repeat(backAndForth: true);
    }

    // After the pointer has moved, so that both agree.
    void ILateFrame.LateFrame()
    {
        if (GetTimes() is var times && times == rvTimes) return;
        rvTimes = times;
        mulTimes.Value = ItemHelper.GetItemCountWithX(times);
    }
}
