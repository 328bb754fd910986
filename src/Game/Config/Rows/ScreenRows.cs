namespace Coralby.Game.Config;

/// <summary>A feature setting.</summary>
public sealed record FeatureConfig(string Key, string Value);

/// <summary>A tunable of the card table.</summary>
public sealed record SolitaireArtConfig(string Key, string Value, int Curve);

/// <summary>The layer of a window and how it behaves there.</summary>
public sealed record GameViewConfig(
    GameViewConfigEnum UIId, int UIType, string UIPath, int UIAnimType, int IsBannerAdapt, int WithBlackMask, int IsShowLogo,
    int IsShowLimitGift, int HasFlyCoinBar, int HasFlyExpBar, int HasFlyDiamondBar, int IsBannerVisible, int AndroidBack,
    int IsRecycleAfterClose, int IsNavigationVisible);

/// <summary>A step of the tutorial: what it lifts out of the dark and where its hand points.</summary>
public sealed record GuideConfig(
    int ID, int UnlockLevelId, int EventType, int CloseType, int FinishResultType, float StartDelay, float EndDelay,
    string TemplateName, string MoveLayerCellId, string MoveLayerShowCellId, int IsShowHand, int HandTargetCellId,
    int HandRotate, int IsShowArrow, float ArrowRotate, bool Disabled, string VFXCell, int MaskTransparency);

/// <summary>A small animation of a button, a popup or a backdrop. A channel without a curve does not play.</summary>
public sealed record UIAnimConfig(
    UIAnimConfigEnum ActionName, string InAndOut, float BrightnessStart, float BrightnessEnd, string BrightnessCurve,
    string AlphaStart, float AlphaEnd, string AlphaCurve, string SizeStart, float SizeEnd, string SizeCurve, string PosCurve,
    float Duration);

/// <summary>A sound that can be played.</summary>
public sealed record SoundConfig(SoundConfigEnum AudioName);

/// <summary>A text in every language.</summary>
public sealed record TextConfig(
    string TextKey, string en, string de, string kr, string fr, string es, string pt, string it, string jp);
