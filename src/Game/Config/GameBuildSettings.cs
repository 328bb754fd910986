using System.Text.Json;

namespace Coralby.Game.Config;

public enum DistChannel { None, Apple, Google, Amazon }

public enum ADSType { eADSType_ADSDK = 1, eADSType_ADMOB }

/// <summary>What tells one build of the game from another. Lies beside the program and is read before anything else.</summary>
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

    /// <summary>What the text leaves out keeps its default.</summary>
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

    /// <summary>Tags that log in a debug build, with commas between them.</summary>
    public static string DebugLogTags => Instance.debugLogTags;

    /// <summary>The cipher key of the shipped settings.</summary>
    public static string PRIVATE_LEVEL_DATA_KEY_ENCRYPT => Instance.settingsKey;

    /// <summary>16 letters that hide saved records from a casual look. They can be read only with those they were written with.</summary>
    public static string SaveKey => Instance.saveKey;

    /// <summary>Where newer settings are looked for: an https address, or nothing to look nowhere.</summary>
    public static string NewerSettingsHost => Instance.newerSettingsHost;

    /// <summary>Where the game's own service is; empty = there is none, and nothing is ever sent.</summary>
    public static string ServiceAddress => Instance.serviceAddress;

    /// <summary>The longest file of events that is kept; 0 writes none.</summary>
    public static int EventFileMegabytes => Instance.eventFileMegabytes;

    /// <summary>How long a film for a reward takes.</summary>
    public static float VideoSeconds => Instance.videoSeconds;

    /// <summary>Where players write to; empty = nowhere.</summary>
    public static string SupportMail => Instance.supportMail;

    static GameBuildSettings Load()
    {
        var file = Path.Combine(AppContext.BaseDirectory, "content", "settings", BuildSettingsAssetName + ".json");
        return File.Exists(file) ? new(File.ReadAllText(file)) : throw new FileNotFoundException("BuildSettings asset no create.", file);
    }
}
