namespace Coralby.Game.Config;

public static class SpareFeatureConfigMgr
{
    extension(FeatureConfigMgr)
    {
        /// <summary>Appends the parts of a text to the list. Returns true if lists of this type aren't supported.</summary>
        public static bool SetValueListDataByString<T>(string strContent, ref List<T> targetList) =>
            KeyedSettings.AddParts(strContent, nameof(SetValueListDataByString), targetList);

        public static bool IsNewUserForFeature_ShuffleByRvAds() => false;

        public static bool IsAllowClueSwitchTeach() => true;
    }
}
