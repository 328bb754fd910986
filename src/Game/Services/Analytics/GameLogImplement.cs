using System.Security.Cryptography;
using Coralby.Game.Player;

namespace Coralby.Game.Services;

/// <summary>Answers what reports say about the player, the game and the machine.</summary>
public sealed partial class GameLogImplement(GameCtrl gameController) : ILogEventCommonSegment
{
    const int RandomIdLength = 16;
    string randomSourceID = "";

    /// <summary>From the start of a deal to its end.</summary>
    public bool IsInGamePlay { get; set; }

    /// <summary>The launch before this one, in seconds since 1970.</summary>
    public long AppLastLaunchTime { get; set; }
    public string RVViewName { get; set; } = "";
    public string RVButtonName { get; set; } = "";
    public InterstitialAdsSourceType InterstitialAdsSourceTypeValue { get; set; } = InterstitialAdsSourceType.MainLevelComplete;

    // The level being played and the highest one when a video was last shown.
    public int ShowLevelIdForS { get; private set; } = 1;
    public int ShowMaxLevelIdForS { get; private set; } = 1;
    public int ShowLevelIdForRV { get; private set; } = 1;
    public int ShowMaxLevelIdForRV { get; private set; } = 1;

    /// <summary>Joins what was gained at once.</summary>
    public string RandomSourceId
    {
        get
        {
            if (randomSourceID == "") CreateRandomSourceId();
            return randomSourceID;
        }
    }

    /// <summary>Draws a new one. Reports never use up the game's own chance.</summary>
    public void CreateRandomSourceId() => randomSourceID = RandomNumberGenerator.GetString("0123456789abcdefghijklmnopqrstuvwxyz", RandomIdLength);

    public string GetViewPosCode() => IsInGamePlay ? "1" : "0";
}
