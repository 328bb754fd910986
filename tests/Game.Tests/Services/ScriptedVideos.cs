using Coralby.Engine;
using Coralby.Game.Framework;
using Coralby.Game.Services;

namespace Coralby.Game.Tests.Services;

/// <summary>
/// Replaces the videos of a game by scripted ones. By default, one is always ready, and the player watches it to its end at once. Create
/// an instance before the game starts in its world, or right afterwards.
/// </summary>
sealed class ScriptedVideos : IAdMediation
{
    Action<AdFormat, AdNotice, AdInfo?> notify = static (_, _, _) => { };

    public ScriptedVideos(World world) => world.SetService<IAdMediation>(this);

    public ScriptedVideos(TestPlay play) : this(play.World) { }

    /// <summary>Whether a video is ready to be shown.</summary>
    public bool IsReady { get; set; } = true;

    /// <summary>The notices that the next videos raise, from beginning to end.</summary>
    public AdNotice[] Course { get; set; } = [AdNotice.Displayed, AdNotice.RewardReceived, AdNotice.Hidden];

    /// <summary>Dollars that each video earns.</summary>
    public double Revenue { get; set; }

    public int Loads { get; private set; }

    public int Shown { get; private set; }

    /// <summary>From now on, the player closes videos before their end.</summary>
    public void Leave() => Course = [AdNotice.Displayed, AdNotice.Hidden];

    public void Initialize(string sdkKey, Action initialized, Action<AdFormat, AdNotice, AdInfo?> notified)
    {
        notify = notified;
        TimeUtil.WaitForFrames(1, initialized);
    }

    public bool IsLoaded(AdFormat format, string unitId) => format == AdFormat.Rewarded && IsReady;

    public void Load(AdFormat format, string unitId)
    {
        if (format == AdFormat.Rewarded) Loads++;
    }

    public void Show(AdFormat format, string unitId, string placement)
    {
        Shown++;
        TimeUtil.WaitForFrames(1, () =>
        {
            var info = new AdInfo(unitId, format, "test", Revenue, "exact");
            foreach (var notice in Course)
            {
                notify(format, notice, info);
                if (notice == AdNotice.Displayed && Revenue > 0) notify(format, AdNotice.RevenuePaid, info);
            }
        });
    }

    public void ShowInspector() { }
}
