using Coralby.Game.Config;
using Coralby.Game.Services;

namespace Coralby.Game.Player;

// What the game reports, and when in its start.
partial class GameCtrl
{
    void StartBackEnd()
    {
        KvNetwork.SetIsEncrypt(!GameBuildSettings.IsDebug);
        TrackingLogCacheManager.Instance.InitManager();
    }

    void StartAnalytics() => GameLogController.Init(this);

    /// <summary>Reports that the first stage is over, until the second one is.</summary>
    public void AfterInitNecessary()
    {
        if (isInitNecessaryData && !isInitData) GameLogController.AfterInit();
    }
}
