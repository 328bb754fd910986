using System.Text.Json;

namespace Coralby.Game.Config;

/// <summary>The form of a settings file: a list of keys and values.</summary>
public static class SettingsText
{
    /// <summary>Throws when the text has another form.</summary>
    public static List<FeatureConfig> Parse(string json) => ParseWithRows(json).ConvertAll(static row => row.Setting);

    /// <summary>With the row of the table from which each setting was taken when the game was built.</summary>
    public static List<(FeatureConfig Setting, int Row)> ParseWithRows(string json)
    {
        using var document = JsonDocument.Parse(json);
        var rows = new List<(FeatureConfig, int)>();
        foreach (var row in document.RootElement.EnumerateArray())
            rows.Add((new(TextOf(row, nameof(FeatureConfig.Key)), TextOf(row, nameof(FeatureConfig.Value))),
                row.TryGetProperty("Row", out var number) ? number.GetInt32() : 0));
        return rows;
    }

    static string TextOf(JsonElement row, string name) =>
        row.GetProperty(name).GetString() ?? throw new JsonException($"A setting has no {name}.");
}
