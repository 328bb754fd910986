using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Framework;
using Coralby.Game.Player;

namespace Coralby.Game.Effects;

public enum FlyParticleState { None, WillFly, BeFlying, End }

/// <summary>A stream of coins, diamonds or experience that flies from one point to another, below a caption with the amount.</summary>
public sealed partial class FlyParticleItem : Component
{
    const float FlightTime = 3, MultiplierDisplayTime = 1, CaptionRiseTime = .2f, FadeTime = .2f;

    /// <summary>Fraction of a caption's animation in which it can be read.</summary>
    const float CaptionReadableTimeFraction = .8f;

    bool isHurried, isAboveWindow;

    /// <summary>Whether a window that opens makes the rest fade out: the player has seen the first land, or the amount being multiplied.</summary>
    bool fadesBelowWindows;

    double captionEndTime;
    int captionOffsetInLines;

    public required ParticleSystemTriggerCallback particleSys { get; init; }
    public required Node startGo { get; init; }
    public required Node endGo { get; init; }

    /// <summary>The captions. They move up, line by line, to make room for later ones.</summary>
    public required Node captionContainer { get; init; }

    public required bool hasGoldenCaption { get; init; }

    /// <summary>Text for the whole amount.</summary>
    public required Text plusNumDesText { get; init; }

    /// <summary>Text for the amount before it is multiplied. <see cref="mulTimesText"/> shows the multiplier.</summary>
    public required Text plusNumDesText1 { get; init; }
    public required Text mulTimesText { get; init; }
    public required AnimationPlayer plusNumAppearAnimator { get; init; }

    public FlyParticleState state { get; private set; }

    public bool HasCaption => World.Time < captionEndTime;

    /// <summary>Flies from a point in the world to a node's current position, then returns this item to its pool.</summary>
    public void Fly(Vector2 startWordPosition, Node endTarget, Action<int, int>? finishFly, int flyItemCount, float delayFlyTime, int showAddNum,
        int showMulTimes = 0)
    {
        (startGo.WorldPosition, endGo.WorldPosition) = (startWordPosition, endTarget.WorldPosition);
        Run(Fly(finishFly, flyItemCount, delayFlyTime, showAddNum, showMulTimes, isFromPool: true));
    }

    /// <summary>
    /// Makes everything that hasn't left yet fly at once, and hides the caption. Above a window, the rest fades out, too, once the player has seen
    /// enough of the flight. Touches stay locked for the usual time.
    /// </summary>
    public void Hurry(bool isAboveWindow)
    {
        isHurried = true;
        this.isAboveWindow |= isAboveWindow;
        (isAboveWindow && fadesBelowWindows ? Node : captionContainer).FadeTo(0, FadeTime);
        particleSys.Hurry();
    }

    /// <summary>Moves the caption up by a line, to make room for the next one below it.</summary>
    public void MoveCaptionUp() => captionContainer.MoveTo(new(0, LineHeight * ++captionOffsetInLines), CaptionRiseTime).Ease(Ease.OutCubic);

    protected override void Enabled()
    {
        state = FlyParticleState.None;
        isHurried = isAboveWindow = fadesBelowWindows = false;
        captionEndTime = 0;
        captionOffsetInLines = 0;
        captionContainer.Position = default;
        captionContainer.GetOrAttach<AlphaGroup>().Alpha = Node.GetOrAttach<AlphaGroup>().Alpha = 1;
    }

    void HideCaption()
    {
        plusNumDesText.Value = plusNumDesText1.Value = mulTimesText.Value = "";
        captionEndTime = 0;
    }

    // Touches are locked for the whole flight. If this item is removed earlier, everything still on its way counts as arrived.
    IEnumerator<Wait> Fly(Action<int, int>? finishFly, int count, float delay, int showAddNum, int showMulTimes, bool isFromPool)
    {
        using var arrivalReporter = new RewardArrivalReporter(count, finishFly);
        using var hold = Input.Lock(this);
        state = FlyParticleState.WillFly;
        fadesBelowWindows = showMulTimes > 1;
        ShowCaption(showAddNum, showMulTimes);
        yield return Wait.Frame;
        if (delay > 0) yield return Wait.Seconds(delay);
        particleSys.onFinishFly = _ =>
        {
            if (isAboveWindow && !fadesBelowWindows) Node.FadeTo(0, FadeTime);
            fadesBelowWindows = true;
            arrivalReporter.ReportArrival();
        };
        state = FlyParticleState.BeFlying;
        if (showMulTimes > 1) yield return Wait.Seconds(MultiplierDisplayTime);
        particleSys.Fly(startGo.WorldPosition, endGo.WorldPosition, count);
        if (isHurried) particleSys.Hurry();
        yield return Wait.Seconds(FlightTime);
        state = FlyParticleState.End;
        if (isFromPool) AAStageObjectPool.RecycleStageObject(Node);
    }

    void ShowCaption(int totalAmount, int times)
    {
        HideCaption();
        if (totalAmount <= 1) return;
        plusNumDesText.Value = FormatAmount(ItemHelper.GetItemCountWithPlus(totalAmount));
        if (times > 1)
        {
            plusNumDesText1.Value = FormatAmount(ItemHelper.GetItemCountWithPlus(totalAmount / times));
            mulTimesText.Value = FormatAmount(ItemHelper.GetItemCountWithX(times));
        }
        var clip = times > 1 ? multiplierAppearClip : appearClip;
        captionEndTime = World.Time + clip.Seconds * CaptionReadableTimeFraction;
        plusNumAppearAnimator.Play(clip.Name);
    }

    string FormatAmount(string amount) => hasGoldenCaption ? TextConfigManager.GetScoreSpriteText(amount) : amount;
}
