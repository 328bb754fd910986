namespace Coralby.Game.Config;

public static class FeatureConfigMgrExtensions
{
    extension(FeatureConfigMgr)
    {
        /// <summary>Appends the parts of a text to the list. Returns true if lists of this type aren't supported.</summary>
        public static bool SetValueListDataByString<T>(string strContent, ref List<T> targetList) =>
            KeyedSettings.AddParsedValues(strContent, nameof(SetValueListDataByString), targetList);

        public static bool IsNewUserForFeature_ShuffleByRvAds() => false;

        public static bool IsAllowClueSwitchTeach() => true;
    }
}
