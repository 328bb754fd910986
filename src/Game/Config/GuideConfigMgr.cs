using Coralby.Game.Framework;

namespace Coralby.Game.Config;

/// <summary>The steps of the tutorial.</summary>
public sealed partial class GuideConfigMgr : Singleton<GuideConfigMgr>
{
    List<GuideConfig> guideConfigs = [];

    public void LoadDictConfig()
    {
        guideConfigs = ConfigManager.GetGuideData();
        if (guideConfigs.Count == 0) Debugger.LogDError("The table of lessons has no rows.");
        Debugger.LogD($"GuideConfigMgr LoadDictConfig success, guide count: {guideConfigs.Count}");
    }

    public GuideConfig? GetGuideConfigData(int guideStepID)
    {
        var config = GetOrLoad().Find(row => row.ID == guideStepID);
        if (config == null) Debugger.LogDError($"There is no lesson step {guideStepID}.");
        return config;
    }

    public List<int> GetStepIDsByEventType(int eventType) =>
        eventType == 0 ? [] : [.. GetOrLoad().Where(row => row.EventType == eventType).Select(row => row.ID)];

    /// <summary>Returns the lesson that a step belongs to; 0 for an unknown step, which saved data of another version may contain.</summary>
    public int GetGuideEventType(int guideStepID) => GetOrLoad().Find(row => row.ID == guideStepID)?.EventType ?? 0;

    List<GuideConfig> GetOrLoad()
    {
        if (guideConfigs.Count == 0) LoadDictConfig();
        return guideConfigs;
    }
}
