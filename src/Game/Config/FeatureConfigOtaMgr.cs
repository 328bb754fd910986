/*
 * Keeps the game's settings up to date with files from a server. Init applies the saved text, and
 * RequestFromNet fetches a file that ApplyDownload deciphers, parses, checks and applies. Both
 * paths use the same parser, version check and rule check, and hand the result to
 * FeatureConfigMgr, which ignores names it doesn't hold, so its settings must be loaded first.
 * Init must also run before a download arrives, because otaFeatureDict holds the version that the
 * download has to exceed.
 */
using System.Globalization;
using System.Text;
using System.Text.Json;
using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Config;

/// <summary>The version of a file of newer settings, whether this app supports it, and whether it is newer than the saved one.</summary>
public sealed record FeatureOtaStateData(int otaVerCode = 0, bool isClientSupport = false, bool isNewerThanSaveData = false)
{
    public override string ToString() =>
        $"otaVersionCode:{otaVerCode}, isClientSupport:{isClientSupport}, isNewerThanSaveData:{isNewerThanSaveData}";
}

/// <summary>Downloads newer settings if ServerAddress is set. A file is applied as a whole or not at all.</summary>
public sealed class FeatureConfigOtaMgr(Func<int> appVersion, ABTestController abTestCtrl) : BaseSaveCtrl
{
    const string ServerFolder = "/solitaire/coralby/current_version/";
    const string VersionKey = nameof(FeatureConfigEnum.AppOta_VersionCode);

    // Maximum number of versions that a file may be ahead of the app. One from much further ahead would block all later files.
    const int MaxVersionsAheadOfApp = 100;

    const int MaxDownloadSeconds = 20;
    /// <summary>
    /// 1 &lt;&lt; 20 is 1,048,576 bytes, or 1 MiB.
    /// </summary>
    const int MaxDownloadBytes = 1 << 20;

    /// <summary>
    /// The deciphered text of the saved or last accepted file; empty if there is none.
    /// </summary>
    string featureContentFromNet = "";
    Dictionary<string, FeatureConfig> otaFeatureDict = [];

    public string ServerAddress { get; set; } = GameBuildSettings.SettingsUpdateHost;

    public override string SaveContentKey => SaveModleName.FEATRURE_CONFIG_FROM_NET;

    /// <summary>Applies the saved file of newer settings, if it was made for this version of the game or a later one.</summary>
    public void Init()
    {
        InitSaveInterface();
        if (featureContentFromNet != "")
        {
            // Set before the checks, so even a saved file that isn't applied still sets the
            // version that a download must exceed.
            otaFeatureDict = GetFeaturesByContent(featureContentFromNet);
            if (otaFeatureDict.Count == 0) Debugger.LogDError("The newer settings are empty; the shipped ones stay.");
            else if (CheckOtaFeatureAvailable(otaFeatureDict).isClientSupport && IsValid(otaFeatureDict))
                FeatureConfigMgr.RewriteValueByOtaConfig(otaFeatureDict);
        }
        Debugger.LogD($"FeatureConfigOtaMgr Init Over count: {otaFeatureDict.Count}");
    }

    /// <summary>Updates the test groups: newer settings may move this device into other ones.</summary>
    public void OnUpdateOtaFromOta() => abTestCtrl.UpdateABTest(fromOta: true);

    /// <summary>Parses a settings file. Returns an empty dictionary if it can't be read. If a key occurs twice, the first value counts.</summary>
    public Dictionary<string, FeatureConfig> GetFeaturesByContent(string strContent)
    {
        var settings = new Dictionary<string, FeatureConfig>();
        if (strContent == "") return settings;
        try
        {
            foreach (var setting in SettingsParser.Parse(strContent)) settings.TryAdd(setting.Key, setting);
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException or KeyNotFoundException)
        {
            // Drops the settings that were added before the error, so that a half-readable file
            // counts as unreadable.
            settings.Clear();
        }
        if (settings.Count == 0) Debugger.LogDError("No settings could be read from: " + strContent[..Math.Min(strContent.Length, 100)]);
        return settings;
    }

    /// <summary>
    /// Without a readable version, the result is the default: version 0, not supported and not
    /// newer. An empty file ends the same way.
    /// </summary>
    public FeatureOtaStateData CheckOtaFeatureAvailable(IReadOnlyDictionary<string, FeatureConfig> pOtaFeatureConfigs)
    {
        if (!pOtaFeatureConfigs.TryGetValue(VersionKey, out var setting)) return new();
        if (!TryParseVersion(setting, out var version))
        {
            Debugger.LogDError($"The newer settings have no version: \"{setting.Value}\".");
            return new();
        }
        // For example, 2003 is a file for version 200 of the game.
        var madeFor = version / 10;
        // Any version is newer if no file is kept or the kept one has no readable version. An
        // equal version isn't newer, so the same file isn't applied twice.
        var isNewer = !otaFeatureDict.TryGetValue(VersionKey, out var kept) || !TryParseVersion(kept, out var keptVersion) || keptVersion < version;
        // For app version 200, madeFor must be 200 to 300, so versions 2000 to 3009 are supported,
        // while 1999 (made for 199) and 3010 (made for 301) are not.
        return new(version, madeFor >= appVersion() && madeFor <= appVersion() + MaxVersionsAheadOfApp, isNewer);
    }

    /// <summary>
    /// Compares the kept file with itself, so isNewerThanSaveData is false here.
    /// </summary>
    public FeatureOtaStateData GetCurrentOtaStateData() => CheckOtaFeatureAvailable(otaFeatureDict);

    public void RequestFromNet()
    {
        if (ServerAddress != "") RequestFeatureConfig();
    }

    /// <summary>
    /// Version 200 gives feature_ota_ios_200.bytes for Apple and feature_ota_google_200.bytes for
    /// every other channel. The ending follows the same flag by which ApplyDownload decides whether
    /// to decipher: json is plain, bytes is encrypted.
    /// </summary>
    public static string GetOtaFileName(DistChannel channel, int versionCode, bool isDebug) =>
        $"feature_ota_{(channel == DistChannel.Apple ? "ios" : "google")}_{versionCode}.{(isDebug ? "json" : "bytes")}";

    protected override string SaveProfile() => featureContentFromNet;

    protected override bool LoadProfile(string recordContent)
    {
        featureContentFromNet = string.IsNullOrWhiteSpace(recordContent) ? "" : recordContent;
        return featureContentFromNet != "";
    }

    void RequestFeatureConfig()
    {
        var isApple = GameBuildSettings.DistChannel == DistChannel.Apple;
        // The file name's version comes from the current settings, not from appVersion, which
        // judges the file after the download.
        var version = FeatureConfigMgr.GetValueByKey<int>(isApple
            ? FeatureConfigEnum.AppConfig_VersionCodeApple : FeatureConfigEnum.AppConfig_VersionCodeGoogle);
        var address = ServerAddress + ServerFolder + GetOtaFileName(GameBuildSettings.DistChannel, version, GameBuildSettings.IsDebug);
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme != Uri.UriSchemeHttps)
        {
            Debugger.LogDWarning($"Newer settings come from https addresses only, not from \"{address}\".");
            return;
        }

        Debugger.LogD("web request ota url: " + address);
        World.Current.Device.Fetch(address, response =>
        {
            if (response.IsSuccess) ApplyDownload(response.Body);
            else Debugger.LogDWarning("ota web request failed. " + response.Error);
        }, MaxDownloadSeconds, MaxDownloadBytes);
    }

    void ApplyDownload(byte[] bytes)
    {
        Debugger.LogD($"Response ota file data size: {bytes.Length}");
        string text;
        try
        {
            text = Encoding.UTF8.GetString(GameBuildSettings.IsDebug
                ? bytes : EncryptUtility.DecryptDataByAES(bytes, GameBuildSettings.PRIVATE_LEVEL_DATA_KEY_ENCRYPT));
        }
        catch (Exception error)
        {
            Debugger.LogDError($"The newer settings can't be deciphered: {error.Message}");
            return;
        }

        var settings = GetFeaturesByContent(text);
        var state = CheckOtaFeatureAvailable(settings);
        Debugger.LogD($"ota tempDictCount: {settings.Count}");
        Debugger.LogD($"ota stateInfo: {state}");
        // Nothing has changed up to here, so a refused file leaves the settings, the kept version
        // and the saved text as they were.
        if (!state.isClientSupport || !state.isNewerThanSaveData || !IsValid(settings)) return;

        otaFeatureDict = settings;
        FeatureConfigMgr.RewriteValueByOtaConfig(settings);
        // Has to follow the rewrite, since the test groups are updated from the new settings.
        OnUpdateOtaFromOta();
        // Keeps the deciphered text, because Init parses it without deciphering.
        featureContentFromNet = text;
    }

    /// <summary>
    /// Checks the file merged over the current settings, so a partial file is judged by the whole
    /// that it would produce. Logs only the first mistake.
    /// </summary>
    static bool IsValid(Dictionary<string, FeatureConfig> settings)
    {
        var mistakes = FeatureConfigMgr.ValidateMergedSettings(settings);
        if (mistakes.Count == 0) return true;
        Debugger.LogDError($"The newer settings are refused. {mistakes[0].Key}: {mistakes[0].Text}");
        return false;
    }

    /// <summary>
    /// NumberStyles.None allows digits only: "2003" is read, but "-2003", " 2003", "2,003", an
    /// empty text or a number too large for an int is not.
    /// </summary>
    static bool TryParseVersion(FeatureConfig setting, out int version) =>
        int.TryParse(setting.Value, NumberStyles.None, CultureInfo.InvariantCulture, out version);
}
