using System.Text.Json.Serialization;

namespace Coralby.Game.Events;

public sealed class DailyMissionRecordData
{
    /// <summary>Sorted by id.</summary>
    public List<DailyMissionProgress> missions = [];

    public int currentPointsNum;

    /// <summary>Local date, for example "2026-1-5".</summary>
    public string yearDay = "";

    public List<int> claimedMissionIds = [], claimedBoxIndex = [];

    /// <summary>Progress that has not been shown yet, by mission id. Points have the key -1.</summary>
    public Dictionary<int, int> cacheList = [];
}

/// <summary>A daily mission with its progress and its target.</summary>
public sealed class DailyMissionProgress
{
    [JsonPropertyName("x")] public int id;
    [JsonPropertyName("y")] public int count;
    [JsonPropertyName("z")] public int target;
}
