namespace Coralby.Game.Config;

public static class SpareFeatureConfigMgr
{
    extension(FeatureConfigMgr)
    {
        /// <summary>Appends the parts of a text; true when there are no lists of this type.</summary>
        public static bool SetValueListDataByString<T>(string strContent, ref List<T> targetList) =>
            KeyedSettings.AddParts(strContent, nameof(SetValueListDataByString), targetList);

        public static bool IsNewUserForFeature_ShuffleByRvAds() => false;

        public static bool IsAllowClueSwitchTeach() => true;
    }
}
