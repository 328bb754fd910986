using Coralby.Game.Effects;

namespace Coralby.Game.Config;

public sealed record FeatureConfig(string Key, string Value);

/// <summary>The attribution service's tokens for one of the game's events.</summary>
public sealed record EventToken(string Event, string GoogleToken, string AppleToken);

/// <summary>Daily video revenue from which a player belongs to the top 10, 20, 30, 40 or 50 percent, in dollars.</summary>
public sealed record AdsRevenueSegment(string Country, string Channel, float Top10, float Top20, float Top30, float Top40, float Top50, string Note);

/// <summary>A tunable setting of the card table.</summary>
public sealed record SolitaireArtConfig(SolitaireArtConfigEnum Key, string Value, int Curve) : IValidatableRow
{
    public IEnumerable<(string Column, string Text)> FindErrors()
    {
        if (SettingRules.FindError(Key, Value) is { } text) yield return (nameof(Value), text);
    }
}

/// <summary>The layer and the behaviour of a window.</summary>
public sealed record GameViewConfig(
    GameViewConfigEnum UIId, int UIType, string UIPath, int UIAnimType, int IsBannerAdapt, int WithBlackMask, int IsShowLogo,
    int IsShowLimitGift, int HasFlyCoinBar, int HasFlyExpBar, int HasFlyDiamondBar, int IsBannerVisible, int AndroidBack,
    int IsRecycleAfterClose, int IsNavigationVisible);

/// <summary>A step of the tutorial: what it highlights, and where its hand points.</summary>
public sealed record GuideConfig(
    int ID, int UnlockLevelId, int EventType, int CloseType, int FinishResultType, float StartDelay, float EndDelay,
    string TemplateName, string MoveLayerCellId, string MoveLayerShowCellId, int IsShowHand, int HandTargetCellId,
    int HandRotate, int IsShowArrow, float ArrowRotate, bool Disabled, string VFXCell, int MaskTransparency);

/// <summary>A small animation of a button, a popup or a backdrop. A channel without a curve does not play.</summary>
public sealed record UIAnimConfig(
    UIAnimConfigEnum ActionName, string InAndOut, float BrightnessStart, float BrightnessEnd, string BrightnessCurve,
    StartCell AlphaStart, float AlphaEnd, string AlphaCurve, StartCell SizeStart, float SizeEnd, string SizeCurve, string PosCurve,
    float Duration) : IValidatableRow
{
    public IEnumerable<(string Column, string Text)> FindErrors()
    {
        if (InAndOut is not ("" or "in" or "out")) yield return (nameof(InAndOut), $"\"{InAndOut}\" is neither in nor out.");
        foreach (var (column, curve) in new[] { (nameof(BrightnessCurve), BrightnessCurve), (nameof(AlphaCurve), AlphaCurve), (nameof(SizeCurve), SizeCurve),
            (nameof(PosCurve), PosCurve) })
            if (curve != "" && !CommonAniCurve.HasCurve(curve)) yield return (column, $"there is no easing \"{curve}\".");
    }
}

public sealed record SoundConfig(SoundConfigEnum AudioName);

/// <summary>A text in every language.</summary>
public sealed record TextConfig(
    string TextKey, string en, string de, string kr, string fr, string es, string pt, string it, string jp);
