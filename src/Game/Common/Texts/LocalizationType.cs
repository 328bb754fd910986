namespace Coralby.Game.Common;

/// <summary>The languages. Players' settings are saved with these numbers. There are no texts in Chinese.</summary>
public enum LocalizationType { en, fr, de, es, pt, it, jp, kr, zh_cn, zh_tw }
