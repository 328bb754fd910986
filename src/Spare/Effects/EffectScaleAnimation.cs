using System.Numerics;
using Coralby.Engine;
using SkiaSharp;

namespace Coralby.Game.Effects;

/// <summary>Scales and fades nodes by two curves after a delay, and then shows other nodes.</summary>
public sealed class EffectScaleAnimation : Component, IUpdate
{
    float nowTime;
    bool nowPlay, makeActive;

    public float delay { get; set; }
    public float playTime { get; set; } = 1;
    public Ease curve { get; set; } = Ease.Linear;
    public Ease fadeCurve { get; set; } = Ease.Linear;
    public required AlphaGroup fadeTarget { get; init; }
    public required Node ScaleTarget { get; init; }
    public bool AutoPlay { get; set; } = true;

    /// <summary>Delay between the end of the animation and the appearance of <see cref="OpenItemList"/>, in seconds.</summary>
    public float OpenTimeOffset { get; set; }

    public List<Node> OpenItemList { get; init; } = [];
    public Text? infoLabel { get; set; }

    public Text? GetInfoLabel() => infoLabel;

    public void PlayAnimation()
    {
        (nowPlay, makeActive, nowTime) = (true, false, -delay);
        SetList(false);
        ScaleTarget.Scale = new(curve.Evaluate(0));
    }

    public void PlayAnimation(float playDuration, Vector2 size, FontWeight labelWeight, int labelFontSize, string labelText, SKColor textColor)
    {
        playTime = playDuration;
        Node.Size = size;
        if (infoLabel.Exists())
            (infoLabel.Value, infoLabel.Weight, infoLabel.FontSize, infoLabel.Tint) = (labelText, labelWeight, labelFontSize, textColor);
        PlayAnimation();
    }

    /// <summary>Stops the animation where it is. The nodes of <see cref="OpenItemList"/> still appear on time.</summary>
    public void StopAnim() => nowPlay = false;

    public void SetList(bool isActive)
    {
        foreach (var item in OpenItemList)
            if (item.Exists()) item.Active = isActive;
    }

    public void Update()
    {
        if (!nowPlay && makeActive) return;
        nowTime += World.FrameTime;
        ScaleTarget.Active = nowTime > 0;
        if (nowTime <= 0) return;
        if (nowPlay)
        {
            // The last frame is usually a little past the end.
            var nowValue = Math.Min(1, nowTime / playTime);
            ScaleTarget.Scale = new(curve.Evaluate(nowValue));
            fadeTarget.Alpha = fadeCurve.Evaluate(nowValue);
            nowPlay = nowTime <= playTime;
        }
        if (makeActive || nowTime <= playTime + OpenTimeOffset) return;
        makeActive = true;
        SetList(true);
    }

    protected override void Enabled()
    {
        if (AutoPlay) PlayAnimation();
    }
}
