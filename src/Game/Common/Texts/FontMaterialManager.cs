using Coralby.Engine;

namespace Coralby.Game.Common;

/// <summary>The typefaces of the system for languages whose signs the game's own lack. Texts take them by themselves.</summary>
public static class FontMaterialManager
{
    /// <summary>Has them looked up on another thread before the first text needs them.</summary>
    public static void CreateInstance() => Task.Run(static () =>
    {
        foreach (var language in Enum.GetValues<LocalizationType>().Where(CheckUseSpecialFont))
            foreach (var weight in Enum.GetValues<Weight>()) Fonts.HelperFor(language.ToString(), weight);
    });

    public static bool CheckUseSpecialFont(LocalizationType localizationType) => localizationType is LocalizationType.jp or LocalizationType.kr;
}
