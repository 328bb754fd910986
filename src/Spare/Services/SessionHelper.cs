namespace Coralby.Game.Services;

public static class SessionHelper
{
    static readonly string[] urlsWithoutSession =
    [
        "/api/login", "/api/login_all", "/api/native_login", "/api/bi/log_event", "/api/log_error", "/api/version", "/api/ranking/submit",
        "/api/ranking/fetch",
    ];

    /// <summary>Whether the service accepts requests to this address from players who haven't signed in.</summary>
    public static bool IsIgnoreSessionUrl(string url) => Array.Exists(urlsWithoutSession, end => url.EndsWith(end, StringComparison.Ordinal));
}
