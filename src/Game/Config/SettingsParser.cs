using System.Text.Json;

namespace Coralby.Game.Config;

/// <summary>Parses settings files, which are JSON lists of keys and values.</summary>
public static class SettingsParser
{
    /// <summary>Parses settings. Throws if the text isn't a JSON list of keys and values.</summary>
    public static List<FeatureConfig> Parse(string json) => ParseWithRows(json).ConvertAll(static row => row.Setting);

    /// <summary>Parses settings, each with its row number in the source table; 0 if unknown.</summary>
    public static List<(FeatureConfig Setting, int Row)> ParseWithRows(string json)
    {
        using var document = JsonDocument.Parse(json);
        var rows = new List<(FeatureConfig, int)>();
        foreach (var row in document.RootElement.EnumerateArray())
            rows.Add((new(GetText(row, nameof(FeatureConfig.Key)), GetText(row, nameof(FeatureConfig.Value))),
                row.TryGetProperty("Row", out var number) ? number.GetInt32() : 0));
        return rows;
    }

    static string GetText(JsonElement row, string name) =>
        row.GetProperty(name).GetString() ?? throw new JsonException($"A setting has no {name}.");
}
