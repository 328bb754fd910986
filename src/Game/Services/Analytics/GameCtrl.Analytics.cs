using Coralby.Game.Config;
using Coralby.Game.Services;

namespace Coralby.Game.Player;

// What the game reports, and when in its start.
partial class GameCtrl
{
    partial void StartBackEnd()
    {
        KvNetwork.SetIsEncrypt(!GameBuildSettings.IsDebug);
        TrackingLogCacheManager.Instance.InitManager();
    }

    partial void StartAnalytics()
    {
        GameLogController.Init(this);
        GameLogController.AfterInit();
    }

    partial void TellLaunch() => GameLogController.AppLaunch();

    partial void TellFreshStart() => GameLogController.FakeReboot();
}
