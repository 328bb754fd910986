using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Debug;
using Coralby.Game.Framework;

namespace Coralby.Game.Services;

/// <summary>Plays the game's own films in place of advertisements, without revenue. The next film is ready soon after the last one.</summary>
public sealed class HouseAdMediation : IAdMediation
{
    Action<AdFormat, AdEvent, AdInfo?> notify = static (_, _, _) => { };
    bool isLoading;
    int? lastFilmIndex;

    public bool IsReady { get; private set; }

    /// <summary>Length of a film in seconds.</summary>
    public float VideoSeconds { get; set; } = GameBuildSettings.VideoSeconds;

    /// <summary>Loading time of the next video, in seconds.</summary>
    public float LoadingTime { get; set; } = 0.7f;

    // For developers, to try out failures.
    public bool FailsNextLoad { get; set; }
    public bool FailsNextDisplay { get; set; }

    /// <summary>US dollars that are reported as earned with each film. 0, unless developers set it.</summary>
    public float Revenue { get; set; }

    public void Initialize(string sdkKey, Action onInitialized, Action<AdFormat, AdEvent, AdInfo?> onAdEvent)
    {
        notify = onAdEvent;
        TimeUtil.WaitForFrames(1, onInitialized);
    }

    public bool IsLoaded(AdFormat format, string unitId) => format == AdFormat.Rewarded && IsReady;

    public void Load(AdFormat format, string unitId)
    {
        if (format != AdFormat.Rewarded || isLoading || IsReady) return;
        isLoading = true;
        TimeUtil.WaitForSecondsRealtime(LoadingTime, () =>
        {
            isLoading = false;
            IsReady = !FailsNextLoad;
            FailsNextLoad = false;
            notify(format, IsReady ? AdEvent.Loaded : AdEvent.LoadFailed, CreateAdInfo(unitId));
        }, 1);
    }

    public void Show(AdFormat format, string unitId, string placement)
    {
        IsReady = false;
        TimeUtil.WaitForFrames(1, () =>
        {
            if (FailsNextDisplay)
            {
                FailsNextDisplay = false;
                notify(format, AdEvent.DisplayFailed, CreateAdInfo(unitId));
                return;
            }
            // Never the same film twice in a row.
            var (random, count) = (World.Current.Random, AnimatedFilms.All.Length);
            var next = lastFilmIndex is { } seen ? (seen + 1 + random.Next(count - 1)) % count : random.Next(count);
            var film = HouseClip.Start(next, VideoSeconds, isForMissedDay: placement == nameof(RVAdsSourceType.weekly_challenge));
            lastFilmIndex = next;
            notify(format, AdEvent.Displayed, CreateAdInfo(unitId));
            // Called when the game is visible again.
            World.Current.ShowOverlayWorld(film.World, () =>
            {
                if (film.IsFinished) notify(format, AdEvent.RewardReceived, CreateAdInfo(unitId));
                if (Revenue > 0) notify(format, AdEvent.RevenuePaid, CreateAdInfo(unitId));
                notify(format, AdEvent.Hidden, CreateAdInfo(unitId));
            });
        });
    }

    public void ShowAdInspector() => BackDoorCtrl.Instance.ShowPanel("Video");

    /// <summary>Describes a film for reports. The network name distinguishes developers' machines from those of players.</summary>
    AdInfo CreateAdInfo(string unitId) => new(unitId, AdFormat.Rewarded,
        GameBuildSettings.IsDebug && BackDoorCtrl.Instance.IsTreatAsTestDevice ? "house test" : "house", Revenue, "exact");
}
