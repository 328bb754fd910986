namespace Coralby.Game.Common;

public static class TextLocalizationExtensions
{
    extension(TextLocalizaionMgr)
    {
        public static bool CheckKey(string strKey) => TextLocalizaionMgr.strDict.Value.ContainsKey(strKey);

        /// <summary>Turns "\~" in a theme's name into a comma. Names are stored in lists, where a comma would separate them.</summary>
        public static string GetThemeNameAfterTransform(string strBeforeTrans) => strBeforeTrans.Replace("\\~", ",");
    }
}
