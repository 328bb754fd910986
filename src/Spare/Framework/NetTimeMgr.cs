using System.Globalization;
using System.Net.Sockets;
using System.Text;
using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Framework;

/// <summary>Asks time servers what time it is, for a game that distrusts the player's clock. This one asks nobody.</summary>
public static class NetTimeMgr
{
    const float outTime = 5;
    const int DaytimePort = 13, LongestAnswer = 1024;

    /// <param name="answered">Called once, with UTC: the first answer that makes sense, or the machine's own time.</param>
    /// <param name="servers">Addresses of web services, and names of servers that tell the day and time on port 13.</param>
    public static void GetTime(Action<DateTime> answered, IReadOnlyCollection<string> servers)
    {
        var (world, waiting, isDone) = (World.Current, servers.Count, false);
        if (waiting == 0)
        {
            answered(TimeUpdateMgr.Instance.GetRealCurUTCTime());
            return;
        }
        foreach (var server in servers)
        {
            if (server.StartsWith("http", StringComparison.Ordinal))
                world.Device.Fetch(server, answer => Hear(answer.IsGood ? ReadMilliseconds(Encoding.ASCII.GetString(answer.Body)) : null), outTime);
            else _ = Task.Run(async () =>
            {
                var text = await AskDaytime(server);
                world.Post(() => Hear(ReadDaytime(text)));
            });
        }

        void Hear(DateTime? time)
        {
            waiting--;
            if (isDone || time == null && waiting > 0) return;
            isDone = true;
            if (time != null) TimeUpdateMgr.Instance.getNetTimeState = true;
            answered(time ?? TimeUpdateMgr.Instance.GetRealCurUTCTime());
        }
    }

    /// <summary>"0=1798070400000"</summary>
    public static DateTime? ReadMilliseconds(string text) =>
        text.Length is >= 15 and <= 17 && long.TryParse(text.AsSpan(2), CultureInfo.InvariantCulture, out var milliseconds)
            ? DateTime.UnixEpoch.AddMilliseconds(milliseconds) : null;

    /// <summary>"61398 26-12-24 08:15:00 00 0 0 50.0 UTC(NIST) *", with a line before it</summary>
    public static DateTime? ReadDaytime(string text)
    {
        const int Start = 6, Length = 17;
        text = text.TrimStart('\n');
        if (text.Length < Start + Length) return null;
        var told = text.AsSpan(Start, Length);
        return DateTime.TryParseExact(told, "yy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture,
            DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out var time)
            ? time : null;
    }

    static async Task<string> AskDaytime(string server)
    {
        try
        {
            using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(outTime));
            using var client = new TcpClient();
            await client.ConnectAsync(server, DaytimePort, patience.Token);
            var answer = new byte[LongestAnswer];
            return Encoding.ASCII.GetString(answer, 0, await client.GetStream().ReadAsync(answer, patience.Token));
        }
        catch (Exception error) when (error is SocketException or IOException or OperationCanceledException)
        {
            return "";
        }
    }
}
