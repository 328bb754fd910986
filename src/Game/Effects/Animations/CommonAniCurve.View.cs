using Coralby.Engine;

namespace Coralby.Game.Effects;

partial class CommonAniCurve
{
    /// <summary>For a flight that draws back a little first and arrives at full speed, so that the target seems to be hit.</summary>
    static readonly Ease swoopCurve = new Curve((0, 0), (0.18f, -0.05f), (0.5f, 0.2f), (0.8f, 0.66f), (1, 1));

    static readonly Ease acceleratingCurve = new Curve((0, 0), (0.3f, 0.12f), (0.65f, 0.5f), (1, 1));

    /// <summary>For an icon that grows beyond its final size, and shrinks to it on the way to its counter.</summary>
    static readonly Ease burstCurve = new Curve((0, 0), (0.22f, 1.45f), (0.4f, 1.35f), (0.75f, 1.25f), (1, 1));

    /// <summary>For an icon that keeps its size for most of the way.</summary>
    static readonly Ease lateShrinkCurve = new Curve((0, 0), (0.55f, 0.08f), (1, 1));

    static readonly AnimationCurveInfo[] uiAnimationCurves =
    [
        // For windows and tooltips, which are visible long before they have their full size.
        new("QuickFade", new Curve((0, 0), (0.35f, 0.95f), (0.5f, 1), (1, 1))),
        // Sparks disappear before their window does.
        new("ParticleHideCurve", new Curve((0, 0), (0.3f, 0.6f), (0.6f, 1), (1, 1))),
    ];

    public static CommonAniCurve Build(Node parent) => parent.Add(nameof(CommonAniCurve)).Attach(new CommonAniCurve
    {
        uiCurveLib = [.. uiAnimationCurves],
        inGameCurveLib =
        [
            // The card leaves at once and lands softly.
            new("Common_CardMoveDuration", new Curve((0, 0), (0.12f, 0.1f), (0.45f, 0.7f), (0.75f, 0.95f), (1, 1))),
            new("Common_AutoCompleteMoveDuration", new Curve((0, 0), (0.3f, 0.25f), (0.7f, 0.82f), (1, 1))),
            new("Common_HintMoveDuration", new Curve((0, 0), (0.25f, 0.1f), (0.75f, 0.9f), (1, 1))),
            // Lifts the card early and lays it down at the end.
            new("Common_CardMoveScale", new Curve((0, 0), (0.35f, 1), (0.6f, 0.75f), (1, 0))),
        ],
        flyItemCurveLib =
        [
            // Coins grow out of nothing. Icons that aren't in this list use the settings for coins.
            new("OneCoinItem", 0.7f, 1, 0.8f, burstCurve, new(acceleratingCurve, swoopCurve)),
            new("OneDiamondItem", 0.7f, 1, 0.8f, burstCurve, new(acceleratingCurve, swoopCurve)),
            new("OneStarItem", 0.6f, 1, 0.6f, lateShrinkCurve, new(acceleratingCurve, swoopCurve)),
            new("OneExpItem", 0.4f, 1, 0.6f, lateShrinkCurve, new(swoopCurve, acceleratingCurve)),
            new("OneCardBackItem", 0.7f, 1, 0.35f, lateShrinkCurve, new(acceleratingCurve, swoopCurve)),
            new("OneCardFaceItem", 0.7f, 1, 0.35f, lateShrinkCurve, new(acceleratingCurve, swoopCurve)),
            new("OneMissionPointItem", 0.6f, 1, 0.7f, lateShrinkCurve, new(swoopCurve, acceleratingCurve)),
            new("OneCrownItem", 0.8f, 1, 0.5f, lateShrinkCurve, new(acceleratingCurve, swoopCurve)),
            new("OneFishSimpleItem", 0.8f, 1, 0.45f, lateShrinkCurve, new(acceleratingCurve, swoopCurve)),
            new("OneFishItem", 0.9f, 1, 0.45f, lateShrinkCurve, new(acceleratingCurve, swoopCurve)),
            new("OneFishRecycling", 0.8f, 1, 0.45f, lateShrinkCurve, new(swoopCurve, acceleratingCurve)),
            new("OneCollectMissionItem", 0.4f, 1, 0.6f, lateShrinkCurve, new(swoopCurve, acceleratingCurve)),
            new("OneDecoretionItem", 0.8f, 1, 0.45f, lateShrinkCurve, new(acceleratingCurve, swoopCurve)),
            new("OneFishTankItem", 0.8f, 1, 0.4f, lateShrinkCurve, new(acceleratingCurve, swoopCurve)),
            new("OneBigBottleItem", 0.7f, 1, 0.6f, lateShrinkCurve, new(acceleratingCurve, swoopCurve)),
            new("OneLittleBottleItem", 0.7f, 1, 0.6f, lateShrinkCurve, new(acceleratingCurve, swoopCurve)),
        ],
        flyMultiItemsCoin = new(95, 70, 0.045f),
        flyStarRotationData = new(360, true, new Curve((0, 0), (0.4f, 0.2f), (1, 1))),
    });
}
