namespace Coralby.Game.Services;

/// <summary>Data that the game server stores about a player.</summary>
public sealed class SaveDataInServer
{
    public string _id = "";
    public int maxFinishLevel, maxUnlockLevel, goldCoinCount;
    public bool hasNoAds = true, isDebugUser;
}

/// <summary>The player's group in a test, as the service has assigned it.</summary>
public sealed record ABTestConfigFromServer(int instanceId, int groupId, int versionCode);
