using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;

namespace Coralby.Game.Table;

partial class LevelSummaryRollLayer : ILateUpdate
{
    const int MaxMultiplier = 5, MinMultiplier = 2;
    const float PointerReachInFields = 3.5f;

    /// <summary>Number of segment changes after which the pointer stops ticking.</summary>
    const int MaxTickSounds = 24;

    float moveDuration;
    int rvTimes, multiplierChangeCount;
    Tween? multiplierPointerTween;

    /// <summary>Returns the multiplier under the pointer.</summary>
    public int GetTimes() => Math.Max(MinMultiplier, MaxMultiplier - Math.Abs((int)MathF.Floor((arrowPos.X + itemWidth / 2) / itemWidth)));

    internal static string FormatTimes(int times) => FormattableString.Invariant($"X{times}");

    internal void Init(LevelSummaryUI summary)
    {
        moveDuration = FeatureConfigMgr.GetValueByKey<float>(FeatureConfigEnum.LevelSummaryRoll_Duration);
        multiplierPointerTween?.Stop();
        arrowPos.X = -PointerReachInFields * itemWidth;
        rvTimes = multiplierChangeCount = 0;
        backHomeBtn.Init(summary.GoHome);
        rvBtn.Init(() =>
        {
            Pause();
            summary.baseCompleteUIData.rewardTimesByRv = GetTimes();
            // The video may fail at once, before the pointer has come to rest.
            summary.PlayVideo(() => RunAfterFrames(3, StartMultiplierPointer));
        });
    }

    /// <summary>Starts the pointer at the left end. It runs back and forth.</summary>
    internal void StartMultiplierPointer()
    {
        multiplierPointerTween?.Stop();
        arrowPos.X = -PointerReachInFields * itemWidth;
        multiplierPointerTween = arrowPos.MoveXTo(PointerReachInFields * itemWidth, moveDuration).Ease(Ease.InOutQuad).Repeat(backAndForth: true);
    }

    /// <summary>Stops the pointer where it is.</summary>
    internal void Pause() => multiplierPointerTween?.Pause();

    // Runs after the pointer has moved in this frame, so that the multiplier matches the pointer's position.
    void ILateUpdate.LateUpdate()
    {
        var times = GetTimes();
        if (times == rvTimes) return;
        if (rvTimes > 0)
        {
            if (multiplierChangeCount < MaxTickSounds) SoundConfigManager.PlayAudio(SoundConfigEnum.au_game_multiply_icon_swing);
            multiplierChangeCount++;
        }
        rvTimes = times;
        mulTimes.Value = FormatTimes(times);
    }
}
