using Coralby.Engine;
using Coralby.Game.Framework;
using SkiaSharp;

namespace Coralby.Game.Common;

public static class FontMaterialManagerExtensions
{
    extension(FontMaterialManager)
    {
        public static LocalizationType GetCurLocalizationType() => TextConfigManager.Language;

        /// <summary>Returns a system font for a language, or null if the game's own fonts support it.</summary>
        public static SKTypeface? GetFontAssetByLocalizationType(LocalizationType localizationType)
        {
            var font = Fonts.GetFallback(localizationType.ToString(), FontWeight.Bold);
            if (font == null && FontMaterialManager.CheckUseSpecialFont(localizationType))
                Debugger.LogDError($"This system has no font for {localizationType}.");
            return font;
        }
    }
}
