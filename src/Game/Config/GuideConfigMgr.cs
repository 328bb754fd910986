using Coralby.Engine;

namespace Coralby.Game.Config;

/// <summary>The steps of the tutorial.</summary>
public sealed class GuideConfigMgr
{
    List<GuideConfig> guideConfigs = [];

    public static GuideConfigMgr Instance => World.Current.Service<GuideConfigMgr>();

    public void LoadDictConfig()
    {
        guideConfigs = ConfigManager.GetGuideData();
        if (guideConfigs.Count == 0) World.Current.Log.Error("error in GuideConfigMgr LoadDictConfig");
        World.Current.Log.Info($"GuideConfigMgr LoadDictConfig success, guide count: {guideConfigs.Count}");
    }

    public GuideConfig? GetGuideConfigData(int guideStepID)
    {
        var config = Loaded().Find(row => row.ID == guideStepID);
        if (config == null) World.Current.Log.Error($"error in GetGuideConfigData configData is null. guideStepID:{guideStepID}");
        return config;
    }

    public List<GuideConfig> GetAllGuideConfigs() => [.. Loaded()];

    public List<int> GetStepIDsByEventType(int eventType) =>
        eventType == 0 ? [] : [.. Loaded().Where(row => row.EventType == eventType).Select(row => row.ID)];

    public int GetGuideEventType(int guideStepID) => GetGuideConfigData(guideStepID)?.EventType ?? 0;

    List<GuideConfig> Loaded()
    {
        if (guideConfigs.Count == 0) LoadDictConfig();
        return guideConfigs;
    }
}
