namespace Coralby.Game.Services;

/// <summary>What the game's own service knows of a player.</summary>
public sealed class SaveDataInServer
{
    public string _id = "";
    public int maxFinishLevel, maxUnlockLevel, goldCoinCount;
    public bool hasNoAds = true, isDebugUser;
}

/// <summary>The group of a test into which the service has put the player.</summary>
public sealed record ABTestConfigFromServer(int instanceId, int groupId, int versionCode);
