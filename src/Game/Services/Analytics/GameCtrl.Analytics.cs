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

    void StartAnalytics()
    {
        GameLogController.Init(this);
        GameLogController.AfterInit();
    }
}
