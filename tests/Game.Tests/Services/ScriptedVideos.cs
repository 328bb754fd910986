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
    Action<AdFormat, AdEvent, AdInfo?> notify = static (_, _, _) => { };

    public ScriptedVideos(World world) => world.SetService<IAdMediation>(this);

    public ScriptedVideos(TestPlay play) : this(play.World) { }

    public bool IsReady { get; set; } = true;

    /// <summary>The events that the next videos raise, from beginning to end.</summary>
    public AdEvent[] EventSequence { get; set; } = [AdEvent.Displayed, AdEvent.RewardReceived, AdEvent.Hidden];

    /// <summary>Dollars that each video earns.</summary>
    public double Revenue { get; set; }

    public int TimesLoaded { get; private set; }

    public int TimesShown { get; private set; }

    /// <summary>From now on, the player closes videos before their end.</summary>
    public void ScriptEarlyExit() => EventSequence = [AdEvent.Displayed, AdEvent.Hidden];

    public void Initialize(string sdkKey, Action onInitialized, Action<AdFormat, AdEvent, AdInfo?> onAdEvent)
    {
        notify = onAdEvent;
        TimeUtil.WaitForFrames(1, onInitialized);
    }

    public bool IsLoaded(AdFormat format, string unitId) => format == AdFormat.Rewarded && IsReady;

    public void Load(AdFormat format, string unitId)
    {
        if (format == AdFormat.Rewarded) TimesLoaded++;
    }

    public void Show(AdFormat format, string unitId, string placement)
    {
        TimesShown++;
        TimeUtil.WaitForFrames(1, () =>
        {
            var info = new AdInfo(unitId, format, "test", Revenue, "exact");
            foreach (var notice in EventSequence)
            {
                notify(format, notice, info);
                if (notice == AdEvent.Displayed && Revenue > 0) notify(format, AdEvent.RevenuePaid, info);
            }
        });
    }

    public void ShowAdInspector() { }
}
