using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;

namespace Coralby.Game.Services;

/// <summary>The game's own little films in place of advertisements. One is ready soon after the last; it earns nothing.</summary>
public sealed class HouseVideos : IAdMediation
{
    Action<AdFormat, AdNotice, AdInfo?> notify = static (_, _, _) => { };
    bool isLoading, isLoaded;
    int last;

    /// <summary>How long a film takes.</summary>
    public float Seconds { get; set; } = GameBuildSettings.VideoSeconds;

    /// <summary>How long the next one takes to load.</summary>
    public float LoadingTime { get; set; } = 0.7f;

    public void Initialize(string sdkKey, Action initialized, Action<AdFormat, AdNotice, AdInfo?> notified)
    {
        notify = notified;
        TimeUtil.WaitForFrames(1, initialized);
    }

    public bool IsLoaded(AdFormat format, string unitId) => format == AdFormat.Rewarded && isLoaded;

    public void Load(AdFormat format, string unitId)
    {
        if (format != AdFormat.Rewarded || isLoading || isLoaded) return;
        isLoading = true;
        TimeUtil.WaitForSecondsRealtime(LoadingTime, () =>
        {
            (isLoading, isLoaded) = (false, true);
            notify(format, AdNotice.Loaded, Describe(unitId));
        }, 1);
    }

    public void Show(AdFormat format, string unitId)
    {
        isLoaded = false;
        TimeUtil.WaitForFrames(1, () =>
        {
            // Never the same one twice.
            last = (last + 1 + World.Current.Chance.Next(Films.All.Length - 1)) % Films.All.Length;
            var film = HouseClip.Start(last, Seconds);
            notify(format, AdNotice.Displayed, Describe(unitId));
            // The game hears of the end only when it is seen again.
            World.Current.Cover(film.World, () =>
            {
                if (film.IsFinished) notify(format, AdNotice.RewardReceived, Describe(unitId));
                notify(format, AdNotice.Hidden, Describe(unitId));
            });
        });
    }

    public void ShowInspector() { }

    static AdInfo Describe(string unitId) => new(unitId, AdFormat.Rewarded, "house");
}
