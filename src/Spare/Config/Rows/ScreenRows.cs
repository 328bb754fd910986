namespace Coralby.Game.Config;

/// <summary>A feature setting from a downloaded settings file.</summary>
public sealed record FeatureConfigOta(string Key, string Value);

/// <summary>A font with its size, colour and shadow.</summary>
public sealed record TextStyleConfig(
    string Key, string FontName, int FontSize, string FontColor, float CharacterSpacing, float LineSpacing,
    string HorizontalAlign, string VerticalAlign, int Underline, int Shadow, string ShadowColor, float ShadowOffsetX,
    float ShadowOffsetY, float ShadowBlur);

/// <summary>A theme: its background, music and colours.</summary>
public sealed record ThemeConfig(
    int ThemeId, int UnlockType, int UnlockLevel, int BgMusicId, string ThemeName, int Index, string BgName, string BgVFXName,
    string MiniBgName, string ThemeSuffix, string AnswerRoundColor, string AnswerBgColor, string PreviewLetterColor,
    string IconShadowColor, string BlockLetterColor, string BlockLetterClickColor);
