/*
 * Defines what a sender of server messages may ask about the player and the device.
 * GameLogImplement implements it, and GameLogController.Init hands that object to
 * GameLogicServerController.
 */
using System.Text.Json.Nodes;

namespace Coralby.Game.Services;

/// <summary>Data that every message to the game server contains.</summary>
public interface ILogEventCommonSegment
{
    string AppID { get; }
    string Platform { get; }
    string DeployPlatform { get; }
    /// <summary>
    /// Decides by the address whether FillCommonSegment adds the session id.
    /// </summary>
    bool CheckNeedSession(string targetUrl);
    string Session { get; }
    string ClientID { get; }
    string VisitorID { get; }
    string Adid { get; }
    Dictionary<string, string> GetAdjustTrackInfo();
    string UserID { get; }
    string Version { get; }
    string GameVersion { get; }
    string ClientReportTime { get; }
    string Gaid { get; }
    string Idfa { get; }
    string Idfv { get; }
    string OSVersion { get; }
    string DeviceModel { get; }
    int UserCoins { get; }
    int MaxFinishLevel { get; }
    int CurrentLevel { get; }
    int MaxEnteredLevel { get; }
    string InstallVer { get; }
    int DayAge { get; }
    int DebugUser { get; }
    /// <summary>
    /// Writes the common values into the given object and returns nothing.
    /// </summary>
    void FillCommonSegment(JsonObject content, string targetUrl);
}
