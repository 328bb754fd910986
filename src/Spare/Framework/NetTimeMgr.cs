using System.Globalization;
using System.Net.Sockets;
using System.Text;
using Coralby.Engine;
using Coralby.Game.Config;

namespace Coralby.Game.Framework;

/// <summary>Asks time servers for the time, for games that can't trust the player's clock. This game doesn't need it.</summary>
public static class NetTimeMgr
{
    const float outTime = 5, ServerTimeout = 3;
    const int DaytimePort = 13, MaxAnswerBytes = 1024;

    /// <param name="callback">Called once with the UTC time: the first valid answer, or the machine's own time.</param>
    /// <param name="servers">Web addresses, and host names of time servers. The port of a time server is 13, unless another one follows a colon.</param>
    public static void GetTime(Action<DateTime> callback, IReadOnlyCollection<string> servers)
    {
        var (world, waiting, isDone) = (World.Current, servers.Count, false);
        if (waiting == 0)
        {
            callback(TimeUpdateMgr.Instance.GetRealCurUTCTime());
            return;
        }
        foreach (var server in servers) AskServer(world, server, Receive);

        void Receive(DateTime? time)
        {
            waiting--;
            if (isDone || time == null && waiting > 0) return;
            isDone = true;
            if (time == null) callback(TimeUpdateMgr.Instance.GetRealCurUTCTime());
            else Accept(time.Value, callback);
        }
    }

    /// <summary>Asks one server after the other until one answers. If all fail or take too long, calls back with the machine's own time.</summary>
    public static void GetTimeCorMerge(Action<DateTime> callback, IReadOnlyList<string> servers, float timeout = outTime)
    {
        var world = World.Current;
        var until = world.RealTime + timeout;
        AskServerAt(0);

        void AskServerAt(int number)
        {
            if (number == servers.Count || world.RealTime > until) GetTime(callback, []);
            else AskServer(world, servers[number], time =>
            {
                if (time == null) AskServerAt(number + 1);
                else Accept(time.Value, callback);
            });
        }
    }

    /// <summary>Asks one server after the other in the background. Calls back with the time in UTC+8, or with 1 January 2011 if none answers.</summary>
    /// <param name="servers">Null: those of the build's settings.</param>
    public static void DataStandardTime(Action<DateTime> callback, IEnumerable<string>? servers = null)
    {
        const int HoursAhead = 8;
        var world = World.Current;
        _ = Task.Run(async () =>
        {
            DateTime? time = null;
            foreach (var server in servers ?? GameBuildSettings.TimeServers)
            {
                time = ParseDateAndTime(await RequestDateAndTime(server));
                if (time != null) break;
            }
            world.Post(() => callback(time?.AddHours(HoursAhead) ?? new(2011, 1, 1)));
        });
    }

    /// <summary>Checks whether a web address answers: a connected network doesn't mean that there is internet.</summary>
    public static void CheckInternetConnection(Action<bool> callback, string address) =>
        World.Current.Device.Fetch(address, response => callback(response.IsSuccess), outTime);

    /// <summary>Parses an answer such as "0=1798070400000". Returns null if it isn't a time.</summary>
    public static DateTime? ParseUnixTime(string text) =>
        text.Length is >= 15 and <= 17 && long.TryParse(text.AsSpan(2), CultureInfo.InvariantCulture, out var milliseconds)
            && milliseconds >= 0 && milliseconds < (DateTime.MaxValue - DateTime.UnixEpoch).TotalMilliseconds
            ? DateTime.UnixEpoch.AddMilliseconds(milliseconds) : null;

    /// <summary>
    /// Parses an answer such as "61398 26-12-24 08:15:00 00 0 0 50.0 UTC(NIST) *", which follows an empty line. Returns null if it isn't a time.
    /// </summary>
    public static DateTime? ParseDateAndTime(string text)
    {
        const int Start = 6, Length = 17;
        text = text.TrimStart('\n');
        if (text.Length < Start + Length) return null;
        var dateAndTime = text.AsSpan(Start, Length);
        return DateTime.TryParseExact(dateAndTime, "yy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture,
            DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out var time)
            ? time : null;
    }

    static void Accept(DateTime time, Action<DateTime> callback)
    {
        TimeUpdateMgr.Instance.getNetTimeState = true;
        callback(time);
    }

    static void AskServer(World world, string server, Action<DateTime?> onAnswer)
    {
        if (server.StartsWith("http", StringComparison.Ordinal))
            world.Device.Fetch(server, response => onAnswer(response.IsSuccess ? ParseUnixTime(Encoding.ASCII.GetString(response.Body)) : null), ServerTimeout);
        else _ = Task.Run(async () =>
        {
            var text = await RequestDateAndTime(server);
            world.Post(() => onAnswer(ParseDateAndTime(text)));
        });
    }

    static async Task<string> RequestDateAndTime(string server)
    {
        try
        {
            using var timeout = new CancellationTokenSource(TimeSpan.FromSeconds(ServerTimeout));
            using var client = new TcpClient();
            var address = new Uri($"tcp://{server}");
            await client.ConnectAsync(address.Host, address.IsDefaultPort ? DaytimePort : address.Port, timeout.Token);
            var answer = new byte[MaxAnswerBytes];
            return Encoding.ASCII.GetString(answer, 0, await client.GetStream().ReadAsync(answer, timeout.Token));
        }
        catch (Exception)
        {
            // No network, no time left or no such name: the caller goes on without this server.
            return "";
        }
    }
}
