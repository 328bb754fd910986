using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;

namespace Coralby.Game.Services;

// Unused by the game itself.
partial class KvNetwork
{
    static readonly JsonSerializerOptions plain = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    /// <summary>Base address of the service; empty if there is none.</summary>
    public static string Address { get => Here.address; set => Here.address = value; }

    static Encrypter? Cipher => GameBuildSettings.ServiceKey == "" ? null : new(GameBuildSettings.ServiceKey, GameBuildSettings.ServiceVector);

    /// <param name="answered">Called once with the answer or with what went wrong; not at all when the answer has no content.</param>
    public static void Send(string protocol, JsonObject data, Action<JsonObject?, string?>? answered)
    {
        var own = Here;
        if (own.address == "" || own.isEncrypted && Cipher == null)
        {
            answered?.Invoke(null, "There is no service.");
            return;
        }
        var address = $"{own.address}/api/{protocol}";
        Debugger.Log(LogTag.BILog, $"{protocol}: {string.Join(", ", data.Select(static member => member.Key))}");
        World.Current.Device.Send(address, Envelope(address, data), answer =>
        {
            if (answer.IsGood) Handle(System.Text.Encoding.UTF8.GetString(answer.Body), answered);
            else
            {
                HandleError(answer.Error);
                answered?.Invoke(null, answer.Error);
            }
        }, NETWORK_TIMEOUT);
    }

    static string Envelope(string address, JsonObject data)
    {
        var own = Here;
        var content = new JsonObject();
        own.segment?.FillCommonSegment(content, address);
        content["data"] = data;
        return new JsonObject
        {
            ["apiVersion"] = ENCRYPT_VERSION,
            ["debug"] = !own.isEncrypted,
            ["content"] = own.isEncrypted ? Cipher!.Encrypt(content.ToJsonString(plain)) : content,
        }.ToJsonString(plain);
    }

    /// <summary>Reads an answer of the service.</summary>
    public static void Handle(string text, Action<JsonObject?, string?>? answered)
    {
        JsonObject? result;
        string? problem = null;
        try
        {
            result = JsonNode.Parse(text)!.AsObject();
            if (text != "{}")
            {
                problem = Problem(result);
                var content = result["content"]?.ToString() ?? "";
                if (content == "")
                {
                    HandleError(problem ?? "Receive Response => NULL");
                    return;
                }
                result = JsonNode.Parse(Here.isEncrypted ? Cipher!.Decrypt(content) : content)!.AsObject();
                problem = Problem(result) ?? problem;
            }
        }
        catch (Exception error)
        {
            (result, problem) = (null, error.Message);
        }
        if (problem != null) HandleError(problem);
        answered?.Invoke(result, problem);
    }

    public static void HandleError(string error) => Debugger.LogWarning(LogTag.BILog, $"A request failed: {error}");

    static string? Problem(JsonObject answer) => answer["error"]?.ToString();
}
