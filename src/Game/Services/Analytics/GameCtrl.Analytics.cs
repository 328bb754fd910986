using Coralby.Game.Config;
using Coralby.Game.Services;

namespace Coralby.Game.Player;

// The steps of the game's start that concern analytics.
partial class GameCtrl
{
    void StartBackEndClient()
    {
        KvNetwork.SetIsEncrypt(!GameBuildSettings.IsDebug);
        TrackingLogCacheManager.Instance.InitManager();
    }

    void StartAnalytics() => GameLogController.Init(this);

    /// <summary>Reports that the first stage of the game's start is complete. Does nothing if the second stage is complete, too.</summary>
    public void AfterInitNecessary()
    {
        if (isInitNecessaryData && !isInitData) GameLogController.AfterInit();
    }
}
