using System.Collections.Concurrent;
using System.Diagnostics;
using Coralby.Desktop;
using Coralby.Engine;
using Tmds.DBus.Protocol;

namespace Coralby.Game.Tests.Services;

/// <summary>Against a real bus with a small desktop on it.</summary>
public class SessionBusTests
{
    sealed class FakeDesktop : IPathMethodHandler
    {
        public BlockingCollection<string> Heard { get; } = [];
        public string Path => "/org/freedesktop/Notifications";
        public bool HandlesChildPaths => false;

        public ValueTask HandleMethodAsync(MethodContext context)
        {
            var reader = context.Request.GetBodyReader();
            if (context.Request.MemberAsString == "Notify")
            {
                reader.ReadString();
                reader.ReadUInt32();
                reader.ReadString();
                Heard.Add($"{reader.ReadString()}: {reader.ReadString()}");
                using var reply = context.CreateReplyWriter("u");
                reply.WriteUInt32(7);
                context.Reply(reply.CreateMessage());
            }
            else
            {
                Heard.Add($"{context.Request.MemberAsString} {reader.ReadUInt32()}");
                using var reply = context.CreateReplyWriter(null);
                context.Reply(reply.CreateMessage());
            }
            return default;
        }
    }

    [Fact]
    public async Task A_reminder_comes_at_its_time_and_goes_when_the_player_is_back()
    {
        if (!File.Exists("/usr/bin/dbus-daemon")) return;
        using var daemon = Process.Start(new ProcessStartInfo("/usr/bin/dbus-daemon", "--session --nofork --nopidfile --print-address") { RedirectStandardOutput = true })!;
        try
        {
            var address = (await daemon.StandardOutput.ReadLineAsync())!;
            using var desktop = new DBusConnection(address);
            await desktop.ConnectAsync();
            var fake = new FakeDesktop();
            desktop.AddMethodHandler(fake);
            await desktop.RequestNameAsync("org.freedesktop.Notifications", RequestNameOptions.None);

            var clock = new HandClock(new(2026, 12, 24, 18, 0, 0));
            using var reminders = SessionBusReminders.Find(clock, address, interval: 20)!;
            var clicks = new SemaphoreSlim(0);
            reminders.Clicked += () => clicks.Release();
            Assert.True(SpinWait.SpinUntil(() => reminders.IsAvailable, 10_000));
            reminders.Schedule(new(1, "Your fish", "miss <you>", clock.Utc.AddHours(1)));
            reminders.Schedule(new(2, "Never", "seen", clock.Utc.AddDays(1)));
            Assert.False(fake.Heard.TryTake(out _, 200));
            clock.Advance(3600);
            Assert.True(fake.Heard.TryTake(out var shown, 10_000));
            Assert.Equal("Your fish: miss &lt;you&gt;", shown);

            // Its number is known only when the answer has arrived.
            for (var i = 0; i < 100 && clicks.CurrentCount == 0; i++)
            {
                Click();
                await Task.Delay(50);
            }
            Assert.True(clicks.CurrentCount > 0);
            reminders.CancelAll();
            Assert.True(fake.Heard.TryTake(out var closed, 10_000));
            Assert.Equal("CloseNotification 7", closed);
            clock.Advance(48 * 3600);
            Assert.False(fake.Heard.TryTake(out _, 200));

            void Click()
            {
                using var signal = desktop.GetMessageWriter();
                signal.WriteSignalHeader(null, fake.Path, "org.freedesktop.Notifications", "ActionInvoked", "us");
                signal.WriteUInt32(7);
                signal.WriteString("default");
                desktop.TrySendMessage(signal.CreateMessage());
            }
        }
        finally
        {
            daemon.Kill();
        }
    }
}
