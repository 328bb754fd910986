using System.Text.Json;

namespace Coralby.Game.Config;

public enum DistChannel { None, Apple, Google, Amazon }

public enum ADSType { eADSType_ADSDK = 1, eADSType_ADMOB }

/// <summary>The settings of this build of the game. Read before anything else, from a file in the program's folder.</summary>
public sealed partial class GameBuildSettings
{
    public const string SettingsPath = "Settings/";
    public const string BuildSettingsAssetName = "BuildSettings";

    static readonly Lazy<GameBuildSettings> instance = new(Load);

    readonly string debugLogTags = "";
    readonly DistChannel distChannel = DistChannel.Google;
    readonly ADSType adsType = ADSType.eADSType_ADSDK;
    readonly List<string> fileToEncrypt = [];
    readonly bool isDebug;
    readonly string settingsKey = "";
    readonly string saveKey = "";
    readonly string newerSettingsHost = "";
    readonly string serviceAddress = "", serviceKey = "", serviceVector = "";
    readonly int eventFileMegabytes = 5;
    readonly float videoSeconds = 12;
    readonly string supportMail = "";
    readonly string testAddress = "";
    readonly List<string> timeServers = [];

    /// <summary>Reads the settings from JSON. Missing ones keep their defaults.</summary>
    public GameBuildSettings(string json)
    {
        using var document = JsonDocument.Parse(json);
        foreach (var setting in document.RootElement.EnumerateObject())
            switch (setting.Name)
            {
                case nameof(debugLogTags): debugLogTags = setting.Value.GetString()!; break;
                case nameof(distChannel): distChannel = Enum.Parse<DistChannel>(setting.Value.GetString()!); break;
                case nameof(adsType): adsType = Enum.Parse<ADSType>(setting.Value.GetString()!); break;
                case nameof(fileToEncrypt): fileToEncrypt = [.. setting.Value.EnumerateArray().Select(file => file.GetString()!)]; break;
                case nameof(isDebug): isDebug = setting.Value.GetBoolean(); break;
                case nameof(settingsKey): settingsKey = setting.Value.GetString()!; break;
                case nameof(saveKey): saveKey = setting.Value.GetString()!; break;
                case nameof(newerSettingsHost): newerSettingsHost = setting.Value.GetString()!; break;
                case nameof(serviceAddress): serviceAddress = setting.Value.GetString()!; break;
                case nameof(serviceKey): serviceKey = setting.Value.GetString()!; break;
                case nameof(serviceVector): serviceVector = setting.Value.GetString()!; break;
                case nameof(eventFileMegabytes): eventFileMegabytes = setting.Value.GetInt32(); break;
                case nameof(videoSeconds): videoSeconds = setting.Value.GetSingle(); break;
                case nameof(supportMail): supportMail = setting.Value.GetString()!; break;
                case nameof(testAddress): testAddress = setting.Value.GetString()!; break;
                case nameof(timeServers): timeServers = [.. setting.Value.EnumerateArray().Select(server => server.GetString()!)]; break;
            }
    }

    public static GameBuildSettings Instance => instance.Value;

    public static DistChannel DistChannel => Instance.distChannel;
    public static ADSType ADSType => Instance.adsType;
    public static bool IsDebug => Instance.isDebug;

    /// <summary>The log tags that are enabled in a debug build, separated by commas.</summary>
    public static string DebugLogTags => Instance.debugLogTags;

    /// <summary>The cipher key of the shipped settings.</summary>
    public static string PRIVATE_LEVEL_DATA_KEY_ENCRYPT => Instance.settingsKey;

    /// <summary>A key of 16 letters that hides saved data from a casual look. Data can only be read with the key it was written with.</summary>
    public static string SaveEncryptionKey => Instance.saveKey;

    /// <summary>The https address of the host for newer settings; empty = no newer settings are requested.</summary>
    public static string SettingsUpdateHost => Instance.newerSettingsHost;

    /// <summary>The address of the game server; empty = there is none, and nothing is ever sent.</summary>
    public static string GameServiceAddress => Instance.serviceAddress;

    /// <summary>Largest size of the file of analytics events, in megabytes; 0 = no file is written.</summary>
    public static int MaxAnalyticsFileMegabytes => Instance.eventFileMegabytes;

    /// <summary>Length of a reward video, in seconds.</summary>
    public static float VideoSeconds => Instance.videoSeconds;

    /// <summary>The mail address that players can write to; empty = none.</summary>
    public static string SupportEmail => Instance.supportMail;

    static GameBuildSettings Load()
    {
        var file = Path.Combine(AppContext.BaseDirectory, "content", "settings", BuildSettingsAssetName + ".json");
        return File.Exists(file) ? new(File.ReadAllText(file)) : throw new FileNotFoundException("BuildSettings asset no create.", file);
    }
}
