using Coralby.Game.Home;

namespace Coralby.Game.Screens;

// Messages with nothing to decide.
partial class GameViewController
{
    const float UntilToldAgain = 180;

    double toldOfFailedSave = double.NegativeInfinity;

    /// <summary>The game tries again by itself. It comes back here each time, for as long as nothing can be saved.</summary>
    void TellOfFailedSave(bool isNew)
    {
        if (isNew) toldOfFailedSave = double.NegativeInfinity;
        // Under the loading picture nobody would see it.
        if (World.RealTime - toldOfFailedSave < UntilToldAgain || World.First<LaunchLoading>() != null
            || KvUIMgr.Instance?.GetTopShowView() is null or LoadingWindowUI) return;
        toldOfFailedSave = World.RealTime;
        CommonTipMgr.Instance?.ShowTipByKey(CommonTipType.Normal, "Save_failed");
    }
}
