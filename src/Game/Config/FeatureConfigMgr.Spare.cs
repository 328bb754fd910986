using System.Text.Json;
using Coralby.Game.Framework;

namespace Coralby.Game.Config;

partial class FeatureConfigMgr
{
    /// <summary>
    /// Applies settings from a server: a JSON object of texts, numbers and flags. Unknown names are ignored. If a known setting has an invalid value,
    /// none is applied.
    /// </summary>
    public static void RewriteValueByNetTinyConfig(string strContentNet)
    {
        if (string.IsNullOrEmpty(strContentNet)) return;
        Debugger.LogD($"The server sends settings: {strContentNet}");
        var newer = new Dictionary<string, FeatureConfig>();
        try
        {
            using var document = JsonDocument.Parse(strContentNet);
            foreach (var setting in document.RootElement.EnumerateObject())
                if (featureDict.All.ContainsKey(setting.Name)) newer[setting.Name] = new(setting.Name, TextOf(setting.Value));
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException)
        {
            Debugger.LogDError("parse tiny net abconfig failed , strJson: " + strContentNet[..Math.Min(strContentNet.Length, 100)]);
            return;
        }
        if (ValidateMergedSettings(newer) is [var mistake, ..])
            Debugger.LogDError($"The server's settings are refused. {mistake.Key}: {mistake.Text}");
        else RewriteValueByOtaConfig(newer);

        // Flags are stored as 1 and 0.
        static string TextOf(JsonElement value) => value.ValueKind switch
        {
            JsonValueKind.True => "1",
            JsonValueKind.False => "0",
            _ => value.ToString(),
        };
    }
}
