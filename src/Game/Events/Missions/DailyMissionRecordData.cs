using System.Text.Json.Serialization;

namespace Coralby.Game.Events;

public sealed class DailyMissionRecordData
{
    /// <summary>By their ids.</summary>
    public List<DailyMissionProgress> missions = [];

    public int currentPointsNum;

    /// <summary>"2026-1-5", local.</summary>
    public string yearDay = "";

    public List<int> claimedMissionIds = [], claimedBoxIndex = [];

    /// <summary>What the player has not seen counted yet: by mission, and the points under -1.</summary>
    public Dictionary<int, int> cacheList = [];
}

/// <summary>A mission of the day, how far it is and how far it goes.</summary>
public sealed class DailyMissionProgress
{
    [JsonPropertyName("x")] public int id;
    [JsonPropertyName("y")] public int count;
    [JsonPropertyName("z")] public int target;
}
