/*
 * Runs SessionBusReminders against a private D-Bus daemon, on which FakeDesktop plays the
 * notification service. The test starts the daemon, reads its address, registers the fake under
 * the well-known name and then lets the reminders connect. A ManualClock decides when reminders
 * are due, while checks and messages take real time, so the test polls with WaitUntil. FakeDesktop
 * gives its notification the ID 7, which the simulated clicks and the expected closing call use
 * again.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using Coralby.Desktop;
using Coralby.Engine;
using Tmds.DBus.Protocol;

namespace Coralby.Game.Tests.Services;

/// <summary>Tests reminders on a real session bus with a small fake desktop.</summary>
public class SessionBusTests
{
    sealed class FakeDesktop(params string[] capabilities) : IPathMethodHandler
    {
        /// <summary>
        /// The connection handles calls while the test reads the list, so the collection must allow
        /// use from several threads.
        /// </summary>
        public ConcurrentQueue<string> ReceivedCalls { get; } = [];
        public string Path => "/org/freedesktop/Notifications";
        public bool HandlesChildPaths => false;

        public ValueTask HandleMethodAsync(MethodContext context)
        {
            var reader = context.Request.GetBodyReader();
            if (context.Request.MemberAsString == "GetCapabilities")
            {
                using var reply = context.CreateReplyWriter("as");
                reply.WriteArray(capabilities);
                context.Reply(reply.CreateMessage());
            }
            else if (context.Request.MemberAsString == "Notify")
            {
                // Arguments must be read in the order of the message. Three are skipped
                // (application name, replaced ID and icon) to reach the title and the text.
                reader.ReadString();
                reader.ReadUInt32();
                reader.ReadString();
                ReceivedCalls.Enqueue($"{reader.ReadString()}: {reader.ReadString()}");
                using var reply = context.CreateReplyWriter("u");
                reply.WriteUInt32(7);
                context.Reply(reply.CreateMessage());
            }
            else
            {
                ReceivedCalls.Enqueue($"{context.Request.MemberAsString} {reader.ReadUInt32()}");
                // The error plays a notification that is already gone. The reminders must survive
                // it, which the last assertion on IsAvailable checks.
                context.ReplyError("org.freedesktop.DBus.Error.Failed", "The player has closed it already.");
            }
            return default;
        }
    }

    const string DaemonPath = "/usr/bin/dbus-daemon";

    /// <summary>Skipped on machines without a bus daemon.</summary>
    sealed class SessionBusTheoryAttribute : TheoryAttribute
    {
        public SessionBusTheoryAttribute()
        {
            // A reason in Skip makes xUnit report the test as skipped instead of running it.
            if (!File.Exists(DaemonPath)) Skip = $"There is no {DaemonPath}.";
        }
    }

    /// <summary>
    /// The same text is sent to two kinds of desktop. One with body-markup must get &amp;, &lt; and
    /// &gt; as entities, while a plain one gets them unchanged; the ü stays as it is in both.
    /// </summary>
    [SessionBusTheory]
    [InlineData("body", "früh & <du>"), InlineData("body-markup", "früh &amp; &lt;du&gt;")]
    public async Task A_reminder_appears_on_time_and_disappears_when_the_player_is_back(string desktopCapability, string text)
    {
        using var daemon = Process.Start(new ProcessStartInfo(DaemonPath,
            "--session --nofork --nopidfile --print-address") { RedirectStandardOutput = true })!;
        try
        {
            // The daemon prints its address as the first line, so reading it also waits until
            // there is something to connect to.
            var address = (await daemon.StandardOutput.ReadLineAsync())!;
            using var desktop = new DBusConnection(address);
            await desktop.ConnectAsync();
            var fake = new FakeDesktop("actions", desktopCapability);
            // The handler is added before the name is requested, so that a call to that name finds
            // it in place.
            desktop.AddMethodHandler(fake);
            await desktop.RequestNameAsync("org.freedesktop.Notifications", RequestNameOptions.None);

            var clock = new ManualClock(new(2026, 12, 24, 18, 0, 0));
            using var reminders = SessionBusReminders.Find(clock, address, checkIntervalMilliseconds: 20)!;
            var clicks = 0;
            reminders.Clicked += () => clicks++;
            await WaitUntil(() => reminders.IsAvailable);
            reminders.Schedule(new(1, "Your fish", "früh & <du>", clock.Utc.AddHours(1)));
            reminders.Schedule(new(2, "Never", "seen", clock.Utc.AddDays(1)));
            // With checks 20 milliseconds apart, this leaves time for several of them, and none
            // may show a reminder that is an hour away.
            await Task.Delay(200);
            Assert.Empty(fake.ReceivedCalls);
            // The clock now stands at exactly 19:00, so a reminder counts as due at its very time.
            clock.Advance(3600);
            await WaitUntil(() => !fake.ReceivedCalls.IsEmpty);
            Assert.Equal([$"Your fish: {text}"], fake.ReceivedCalls);

            // The reminder's ID is only known once the desktop has answered.
            await WaitUntil(() =>
            {
                Click();
                return clicks > 0;
            });
            // This has two effects: the visible reminder is closed by its ID, and the one for the
            // next day is dropped. Moving on by 48 hours proves the second.
            reminders.CancelAll();
            await WaitUntil(() => fake.ReceivedCalls.Count == 2);
            Assert.Equal("CloseNotification 7", fake.ReceivedCalls.Last());
            clock.Advance(48 * 3600);
            await Task.Delay(200);
            Assert.Equal(2, fake.ReceivedCalls.Count);
            Assert.True(reminders.IsAvailable);

            void Click()
            {
                using var signal = desktop.GetMessageWriter();
                // The signal has no destination, so it goes out as a broadcast. It is sent on the
                // connection that owns the name of the notification service.
                signal.WriteSignalHeader(null, fake.Path, "org.freedesktop.Notifications", "ActionInvoked", "us");
                signal.WriteUInt32(7);
                signal.WriteString("default");
                desktop.TrySendMessage(signal.CreateMessage());
            }
        }
        finally
        {
            // Disposing of a Process does not end it, so the daemon must be killed even if an
            // assertion fails.
            daemon.Kill();
        }
    }

    static async Task WaitUntil(Func<bool> condition)
    {
        for (var i = 0; !condition(); i++)
        {
            // 1200 rounds of 50 milliseconds make 60 seconds. The condition runs again in each
            // round, which the test uses to repeat its click.
            Assert.True(i < 1200, "This took longer than a minute.");
            await Task.Delay(50);
        }
    }
}
