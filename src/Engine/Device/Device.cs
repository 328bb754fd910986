using System.Runtime.InteropServices;
using System.Security.Cryptography;

namespace Coralby.Engine;

/// <summary>The player's machine.</summary>
public sealed class Device(World world)
{
    internal const string InstallIdKey = "InstallId";

    readonly DeviceSetup setup = world.Setup.Device;

    /// <summary>
    /// The language of the player's system if the game has it: fr, de, es, pt, it, jp or kr. Otherwise: en. If this machine can't show the
    /// characters of that language, the player's next one counts.
    /// </summary>
    public string Language => setup.Locales.Select(ToGameLanguage).FirstOrDefault(static language => language != null) ?? "en";

    /// <summary>Makes <see cref="IsOnline"/> true, whatever the system reports.</summary>
    public bool IsAlwaysOnline { get; set; }

    public bool IsOnline => IsAlwaysOnline || setup.HasNetwork();

    /// <summary>32 random hex digits that identify this installation. Never logged.</summary>
    public string InstallId
    {
        get
        {
            if (!world.Preferences.Has(InstallIdKey)) world.Preferences.Set(InstallIdKey, RandomNumberGenerator.GetHexString(32, lowercase: true));
            return world.Preferences.Get(InstallIdKey, "");
        }
    }

    public string AppVersion { get; } = typeof(Device).Assembly.GetName().Version!.ToString(3);

    public string RuntimeIdentifier => RuntimeInformation.RuntimeIdentifier;

    public string SystemName => RuntimeInformation.OSDescription;

    public Processor Processor => setup.Processor();

    /// <inheritdoc cref="DeviceSetup.Reminders"/>
    public IReminders? Reminders => setup.Reminders;

    /// <summary>The graphics card and the driver that draw the game. The host sets this once the program window is open.</summary>
    public GraphicsInfo Graphics { get; set; } = new();

    /// <summary>Bytes used by managed objects.</summary>
    public long ManagedMemoryBytes => GC.GetTotalMemory(forceFullCollection: false);

    /// <summary>Bytes of physical memory that the process uses.</summary>
    public long ProcessMemoryBytes => Environment.WorkingSet;

    /// <summary>Total memory that is available to the program, in bytes.</summary>
    public long InstalledMemoryBytes => GC.GetGCMemoryInfo().TotalAvailableMemoryBytes;

    /// <summary>Opens a web page in the browser, or a new e-mail in the mail program. Returns false if it can't.</summary>
    public bool OpenUrl(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || !IsWebAddress(uri) && !IsEmailAddress(uri))
        {
            world.Log.Warn($"The game doesn't open \"{address}\": it is neither a web nor an e-mail address.");
            return false;
        }
        if (setup.OpenUrl?.Invoke(uri.AbsoluteUri) != false) return true;
        world.Log.Warn($"This machine has no program for {uri.Scheme} addresses.");
        return false;
    }

    /// <summary>Opens a new e-mail in the mail program.</summary>
    public bool WriteEmail(string to, string subject, string body) =>
        OpenUrl($"mailto:{Uri.EscapeDataString(to).Replace("%40", "@")}?subject={Uri.EscapeDataString(subject)}&body={Uri.EscapeDataString(body)}");

    /// <summary>Sends an HTTP GET request. The callback runs in a later step.</summary>
    /// <param name="seconds">The timeout for the whole download.</param>
    /// <param name="maxBytes">The largest response that is accepted. A larger one is an error.</param>
    public void Fetch(string address, Action<HttpResponse> callback, double seconds = 20, int maxBytes = 1 << 20) =>
        Request(address, null, callback, seconds, maxBytes);

    /// <summary>Sends a JSON text in an HTTP POST request. The callback runs in a later step.</summary>
    public void Send(string address, string json, Action<HttpResponse> callback, double seconds = 20) =>
        Request(address, json, callback, seconds, 1 << 20);

    void Request(string address, string? json, Action<HttpResponse> callback, double seconds, int maxBytes) => Task.Run(async () =>
    {
        var fetched = await Request(address, json, seconds, maxBytes);
        world.Post(() => callback(fetched));
    });

    async Task<HttpResponse> Request(string address, string? json, double seconds, int maxBytes)
    {
        if (setup.HttpHandler == null) return new(0, [], "There is no network.");
        try
        {
            if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || !IsWebAddress(uri)) return new(0, [], "This is not a web address.");
            using var client = new HttpClient(setup.HttpHandler, disposeHandler: false)
            {
                Timeout = TimeSpan.FromSeconds(seconds),
                MaxResponseContentBufferSize = maxBytes,
            };
            using var response = json == null
                ? await client.GetAsync(uri) : await client.PostAsync(uri, new StringContent(json, System.Text.Encoding.UTF8, "application/json"));
            var content = await response.Content.ReadAsByteArrayAsync();
            var problem = response.IsSuccessStatusCode ? "" : response.ReasonPhrase ?? "";
            return new((int)response.StatusCode, content, problem);
        }
        catch (Exception error)
        {
            return new(0, [], error.Message);
        }
    }

    /// <summary>Returns null if this machine can't show the characters of the language.</summary>
    string? ToGameLanguage(string locale) => locale.Split('-', '_', '.')[0].ToLowerInvariant() switch
    {
        "ja" => setup.CanShowText("あ漢") ? "jp" : null,
        "ko" => setup.CanShowText("한") ? "kr" : null,
        "fr" or "de" or "es" or "pt" or "it" => locale[..2].ToLowerInvariant(),
        _ => "en",
    };

    static bool IsWebAddress(Uri uri) => (uri.Scheme == Uri.UriSchemeHttp || uri.Scheme == Uri.UriSchemeHttps) && uri.Host != "";

    /// <summary>
    /// Whether an address is a mailto link with no parameters except subject and body. Others could, for example, attach the player's files.
    /// </summary>
    static bool IsEmailAddress(Uri uri) => uri.Scheme == Uri.UriSchemeMailto
        && uri.Query.TrimStart('?').Split('&').All(static queryParameter => queryParameter == "" || queryParameter.StartsWith("subject=")
            || queryParameter.StartsWith("body="));
}
