using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Player;

namespace Coralby.Game.Table;

partial class LevelSummaryRollLayer : ILateFrame
{
    const int Best = 5, Least = 2;
    const float Ends = 3.5f;

    /// <summary>The pointer ticks from field to field, until it has been heard often enough.</summary>
    const int Ticks = 24;

    float moveDuration;
    int rvTimes, ticks;
    Tween? roll;

    /// <summary>The multiplier under the pointer.</summary>
    public int GetTimes() => Math.Max(Least, Best - Math.Abs((int)MathF.Floor((arrowPos.X + itemWidth / 2) / itemWidth)));

    internal void Init(LevelSummaryUI summary)
    {
        moveDuration = FeatureConfigMgr.GetValueByKey<float>(FeatureConfigEnum.LevelSummaryRoll_Duration);
        roll?.Stop();
        arrowPos.X = -Ends * itemWidth;
        rvTimes = ticks = 0;
        backHomeBtn.Init(summary.GoHome);
        rvBtn.Init(() =>
        {
            Pause();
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

    /// <summary>The pointer rests where it is, and is silent.</summary>
    internal void Pause() => roll?.Pause();

    // After the pointer has moved, so that both agree.
    void ILateFrame.LateFrame()
    {
        if (GetTimes() is var times && times == rvTimes) return;
        if (rvTimes > 0 && ticks++ < Ticks) SoundConfigManager.PlayAudio(SoundConfigEnum.au_game_multiply_icon_swing);
        rvTimes = times;
        mulTimes.Value = ItemHelper.GetItemCountWithX(times);
    }
}
