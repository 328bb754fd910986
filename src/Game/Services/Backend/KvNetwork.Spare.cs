/*
 * Sends JSON messages to the game server and unwraps its responses. Send has BuildRequest put the
 * data into an envelope, encrypted unless that is switched off, and passes the reply to
 * HandleResponse, which opens the envelope, decrypts the inner content and gives the result and
 * any error to the callback. Address, encryption switch and common segment are shared through
 * Current.
 */
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;

namespace Coralby.Game.Services;

partial class KvNetwork
{
    static readonly JsonSerializerOptions plainOptions = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    /// <summary>Base address of the service; empty if there is none.</summary>
    public static string Address { get => Current.address; set => Current.address = value; }

    static Encrypter? Cipher => GameBuildSettings.ServiceEncryptionKey == "" ? null
        : new(GameBuildSettings.ServiceEncryptionKey, GameBuildSettings.ServiceInitVector);

    /// <param name="callback">Called once with the response or an error message; not called if the response has no content.</param>
    public static void Send(string endpoint, JsonObject data, Action<JsonObject?, string?>? callback)
    {
        var own = Current;
        // A missing key matters only while encryption is on. The callback then runs before Send
        // returns.
        if (own.address == "" || own.isEncrypted && Cipher == null)
        {
            callback?.Invoke(null, "There is no service.");
            return;
        }
        var address = $"{own.address}/api/{endpoint}";
        Debugger.Log(LogTag.BILog, $"{endpoint}: {string.Join(", ", data.Select(static member => member.Key))}");
        World.Current.Device.Send(address, BuildRequest(address, data), response =>
        {
            if (response.IsSuccess) HandleResponse(System.Text.Encoding.UTF8.GetString(response.Body), callback);
            else
            {
                HandleError(response.Error);
                callback?.Invoke(null, response.Error);
            }
        }, NETWORK_TIMEOUT);
    }

    static string BuildRequest(string address, JsonObject data)
    {
        var own = Current;
        var content = new JsonObject();
        own.segment?.FillCommonSegment(content, address);
        // Set after the segment, so it replaces a "data" field written there. A JSON node can have
        // only one parent, so the caller can't put the same object into a second message.
        content["data"] = data;
        return new JsonObject
        {
            ["apiVersion"] = ENCRYPT_VERSION,
            ["debug"] = !own.isEncrypted,
            ["content"] = own.isEncrypted ? Cipher!.Encrypt(content.ToJsonString(plainOptions)) : content,
        }.ToJsonString(plainOptions);
    }

    /// <summary>Parses a response from the game server.</summary>
    public static void HandleResponse(string text, Action<JsonObject?, string?>? callback)
    {
        JsonObject? result;
        string? problem = null;
        try
        {
            result = JsonNode.Parse(text)!.AsObject();
            // An empty object has no envelope to open and is passed on as a result without an
            // error.
            if (text != "{}")
            {
                problem = GetError(result);
                // ToString returns a string value without quotes and an object as JSON text, so
                // this covers encrypted and plain content.
                var content = result["content"]?.ToString() ?? "";
                if (content == "")
                {
                    HandleError(problem ?? "Receive Response => NULL");
                    return;
                }
                result = JsonNode.Parse(Current.isEncrypted ? Cipher!.Decrypt(content) : content)!.AsObject();
                // An error inside the content takes precedence over one in the envelope. The
                // result is kept, so the callback can get both.
                problem = GetError(result) ?? problem;
            }
        }
        catch (Exception error)
        {
            (result, problem) = (null, error.Message);
        }
        if (problem != null) HandleError(problem);
        // Outside the try block, so an exception from the callback isn't reported as a bad
        // response.
        callback?.Invoke(result, problem);
    }

    public static void HandleError(string error) => Debugger.LogWarning(LogTag.BILog, $"A request failed: {error}");

    static string? GetError(JsonObject response) => response["error"]?.ToString();
}
