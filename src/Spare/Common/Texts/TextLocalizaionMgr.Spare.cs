namespace Coralby.Game.Common;

public static class SpareTextLocalizaionMgr
{
    extension(TextLocalizaionMgr)
    {
        public static bool CheckKey(string strKey) => TextLocalizaionMgr.strDict.Value.ContainsKey(strKey);

        /// <summary>Names of themes stand in lists, where a comma would part them; they are written with "\~" instead.</summary>
        public static string GetThemeNameAfterTransform(string strBeforeTrans) => strBeforeTrans.Replace("\\~", ",");
    }
}
