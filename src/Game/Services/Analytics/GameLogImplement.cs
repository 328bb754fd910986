using System.Security.Cryptography;
using Coralby.Game.Player;

namespace Coralby.Game.Services;

/// <summary>Provides the data on the player, the game and the machine that reports contain.</summary>
public sealed partial class GameLogImplement(GameCtrl gameController) : ILogEventCommonSegment
{
    const int RandomIdLength = 16;
    string randomSourceID = "";

    /// <summary>Whether a deal is being played.</summary>
    public bool IsInGamePlay { get; set; }

    /// <summary>Time of the previous launch, in Unix seconds.</summary>
    public long AppLastLaunchTime { get; set; }
    public string RVViewName { get; set; } = "";
    public string RVButtonName { get; set; } = "";
    public InterstitialAdsSourceType InterstitialAdsSourceTypeValue { get; set; } = InterstitialAdsSourceType.MainLevelComplete;

    // The level being played and the highest one, as SetLevelIdForS and SetLevelIdForRV last stored them.
    public int ShowLevelIdForS { get; private set; } = 1;
    public int ShowMaxLevelIdForS { get; private set; } = 1;
    public int ShowLevelIdForRV { get; private set; } = 1;
    public int ShowMaxLevelIdForRV { get; private set; } = 1;

    /// <summary>Id shared by all items that were gained together.</summary>
    public string RandomSourceId
    {
        get
        {
            if (randomSourceID == "") CreateRandomSourceId();
            return randomSourceID;
        }
    }

    /// <summary>Draws a new id. It doesn't come from World.Random, so reports don't change the course of the game.</summary>
    public void CreateRandomSourceId() => randomSourceID = RandomNumberGenerator.GetString("0123456789abcdefghijklmnopqrstuvwxyz", RandomIdLength);

    public string GetViewPosCode() => IsInGamePlay ? "1" : "0";
}
