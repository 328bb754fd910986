using Coralby.Engine;
using Coralby.Game.Framework;
using SkiaSharp;

namespace Coralby.Game.Common;

public static class FontMaterialManagerExtensions
{
    extension(FontMaterialManager)
    {
        public static LocalizationType GetCurLocalizationType() => TextConfigManager.Language;

        /// <summary>Returns the system's font for a language; null if the game's own fonts support it, or if the system has none.</summary>
        public static SKTypeface? GetFontAssetByLocalizationType(LocalizationType localizationType)
        {
            var font = Fonts.GetFallback(localizationType.ToString(), FontWeight.Bold);
            if (font == null && FontMaterialManager.CheckUseSpecialFont(localizationType))
                Debugger.LogDError($"This system has no font for {localizationType}.");
            return font;
        }
    }
}
