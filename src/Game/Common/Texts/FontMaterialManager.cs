using Coralby.Engine;

namespace Coralby.Game.Common;

/// <summary>The system's fonts for languages whose characters the game's own fonts lack. Texts use them automatically.</summary>
public static class FontMaterialManager
{
    /// <summary>Looks the fonts up on another thread, before the first text needs them.</summary>
    public static void CreateInstance() => Task.Run(static () =>
    {
        foreach (var language in Enum.GetValues<LocalizationType>().Where(CheckUseSpecialFont))
            foreach (var weight in Enum.GetValues<FontWeight>()) Fonts.GetFallback(language.ToString(), weight);
    });

    public static bool CheckUseSpecialFont(LocalizationType localizationType) => localizationType is LocalizationType.jp or LocalizationType.kr;
}
