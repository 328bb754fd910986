namespace Coralby.Game.Services;

public enum AdFormat { Rewarded, Interstitial, Banner }

/// <summary>What happened to an advertisement.</summary>
public enum AdEvent { Loaded, LoadFailed, Displayed, DisplayFailed, Clicked, Hidden, RewardReceived, RevenuePaid }

/// <summary>An advertisement as its network describes it.</summary>
/// <param name="Revenue">US dollars.</param>
public sealed record AdInfo(
    string AdUnitId, AdFormat Format, string NetworkName, double Revenue = 0, string RevenuePrecision = "", string Placement = "", string CreativeId = "");

/// <summary>Loads and shows advertisements. Callbacks run on the game's thread, never inside the call that caused them.</summary>
public interface IAdMediation
{
    /// <param name="onInitialized">Called when advertisements can be loaded.</param>
    /// <param name="onAdEvent">Called for everything that happens to advertisements from then on.</param>
    void Initialize(string sdkKey, Action onInitialized, Action<AdFormat, AdEvent, AdInfo?> onAdEvent);

    bool IsLoaded(AdFormat format, string unitId);

    void Load(AdFormat format, string unitId);

    /// <param name="placement">Purpose of the advertisement.</param>
    void Show(AdFormat format, string unitId, string placement);

    /// <summary>Opens the service's own page for developers.</summary>
    void ShowAdInspector();
}
