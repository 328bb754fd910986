namespace Coralby.Game.Common;

/// <summary>The languages, by the numbers under which players' settings keep them. The Chinese ones have no texts.</summary>
public enum LocalizationType { en, fr, de, es, pt, it, jp, kr, zh_cn, zh_tw }
