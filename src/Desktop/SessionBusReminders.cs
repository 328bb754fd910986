/*
 * Sends reminders to the desktop's notification service over D-Bus. Find returns at once and
 * connects in the background, so reminders may be scheduled before the service is known to exist.
 * A repeating timer moves due reminders from the scheduled list to the service, whose replies
 * supply the ids needed to close notifications and recognise clicks. Callers, timer callbacks and
 * bus replies may run on different threads, so both lists are used only under reminderLock. Calls
 * to the bus go through TryCall, which turns failures into state instead of exceptions.
 */
using Coralby.Engine;
using Tmds.DBus.Protocol;

namespace Coralby.Desktop;

/// <summary>Shows reminders through the notification service of a Linux desktop.</summary>
sealed class SessionBusReminders : IReminders, IDisposable
{
    const string Service = "org.freedesktop.Notifications", ObjectPath = "/org/freedesktop/Notifications";

    /// <summary>The action for a click on the notification itself.</summary>
    static readonly string[] notificationActions = ["default", GameWindow.Title];

    /// <summary>Milliseconds between checks for due reminders. One long timer would be late after the clock was set or the machine slept.</summary>
    readonly int checkIntervalMilliseconds;

    readonly DBusConnection bus;
    readonly Clock clock;
    /// <summary>
    /// Also covers starting and stopping the timer, so that its state matches whether reminders are
    /// waiting.
    /// </summary>
    readonly Lock reminderLock = new();
    readonly List<Reminder> scheduled = [];
    readonly List<uint> shownReminderIds = [];
    readonly Timer timer;

    SessionBusReminders(DBusConnection bus, Clock clock, int checkIntervalMilliseconds)
    {
        (this.bus, this.clock, this.checkIntervalMilliseconds) = (bus, clock, checkIntervalMilliseconds);
        // Without a due time the timer stays idle until Schedule starts it.
        timer = new(_ => ShowDueReminders());
    }

    /// <summary>
    /// False until Connect has found the service, and false again after a failure other than an
    /// error reply.
    /// </summary>
    public bool IsAvailable { get; private set; }

    public event Action? Clicked;

    /// <summary>Returns null on a machine without a session bus.</summary>
    /// <param name="address">The address of the bus; null for that of the session.</param>
    public static SessionBusReminders? Find(Clock clock, string? address = null, int checkIntervalMilliseconds = 5000)
    {
        // Only null falls back to the session's address. An empty address gives null as the
        // result.
        if (!OperatingSystem.IsLinux() || (address ?? DBusAddress.Session) is not { Length: > 0 } place) return null;
        var reminders = new SessionBusReminders(new(place), clock, checkIntervalMilliseconds);
        // The task can be dropped because TryCall handles its exceptions. A failed connection
        // shows only in IsAvailable.
        _ = Task.Run(reminders.Connect);
        return reminders;
    }

    public void Schedule(Reminder reminder)
    {
        lock (reminderLock)
        {
            scheduled.Add(reminder);
            // This restarts the wait. With 5000 ms, reminders added at 0 s and 3 s are first
            // checked at 8 s, even if one is already due.
            timer.Change(checkIntervalMilliseconds, checkIntervalMilliseconds);
        }
    }

    public void CancelAll()
    {
        uint[] seen;
        lock (reminderLock)
        {
            scheduled.Clear();
            timer.Change(Timeout.Infinite, Timeout.Infinite);
            // The ids are copied so that the messages can be sent after the lock is released.
            seen = [.. shownReminderIds];
            shownReminderIds.Clear();
        }
        foreach (var id in seen) _ = TryCall(() => bus.CallMethodAsync(CreateCloseMessage(id)));
    }

    public void Dispose()
    {
        timer.Dispose();
        bus.Dispose();
    }

    async Task Connect() => await TryCall(async () =>
    {
        await bus.ConnectAsync();
        // A service that isn't running yet counts too if the bus can start it on demand.
        IsAvailable = (await bus.ListServicesAsync()).Contains(Service) || (await bus.ListActivatableServicesAsync()).Contains(Service);
        if (!IsAvailable) return;
        await bus.WatchSignalAsync(Service, ObjectPath, Service, "ActionInvoked", ReadId, OnClicked, ObserverFlags.None, false);
    });

    void OnClicked(Notification<uint> notification)
    {
        // The service also reports clicks on other programs' notifications, so only ids recorded
        // by Show count.
        lock (reminderLock)
            if (!notification.HasValue || !shownReminderIds.Contains(notification.Value)) return;
        Clicked?.Invoke();
    }

    void ShowDueReminders()
    {
        Reminder[] due;
        lock (reminderLock)
        {
            due = [.. scheduled.Where(reminder => reminder.DueTimeUtc <= clock.Utc)];
            // Removes exactly what was picked above. Comparing times again could drop a reminder
            // that became due in between, without showing it.
            scheduled.RemoveAll(due.Contains);
            // Done under the lock; otherwise it could stop the timer just after Schedule had
            // started it for a new reminder.
            if (scheduled.Count == 0) timer.Change(Timeout.Infinite, Timeout.Infinite);
        }
        foreach (var reminder in due) _ = Show(reminder);
    }

    Task Show(Reminder reminder) => TryCall(async () =>
    {
        var abilities = await bus.CallMethodAsync(CreateCapabilitiesMessage(), static (message, _) => message.GetBodyReader().ReadArrayOfString(), null);
        var id = await bus.CallMethodAsync(CreateNotifyMessage(reminder, supportsMarkup: abilities.Contains("body-markup")), ReadId, null);
        lock (reminderLock) shownReminderIds.Add(id);
    });

    /// <summary>
    /// Fits both the reply to Notify and the ActionInvoked signal, since each begins with the
    /// notification's id.
    /// </summary>
    static uint ReadId(Message message, object? state) => message.GetBodyReader().ReadUInt32();

    MessageBuffer CreateNotifyMessage(Reminder reminder, bool supportsMarkup)
    {
        using var writer = bus.GetMessageWriter();
        // The signature fixes the order and types of the writes below: three strings follow the
        // name and the number, then the actions, the hints and the timeout.
        writer.WriteMethodCallHeader(Service, ObjectPath, Service, "Notify", "susssasa{sv}i");
        writer.WriteString(GameWindow.Title);
        // Zero replaces no earlier notification, so each reminder gets its own.
        writer.WriteUInt32(0);
        writer.WriteString(reminder.PicturePath ?? "applications-games");
        writer.WriteString(reminder.Title);
        // Ampersands are replaced first. Otherwise those in the codes for the angle brackets would
        // be escaped again, and the player would see the codes.
        writer.WriteString(supportsMarkup ? reminder.Text.Replace("&", "&amp;").Replace("<", "&lt;").Replace(">", "&gt;") : reminder.Text);
        writer.WriteArray(notificationActions);
        writer.WriteDictionary(new Dictionary<string, VariantValue> { ["desktop-entry"] = GameWindow.Id });
        // Leaves it to the service how long the notification stays.
        writer.WriteInt32(-1);
        return writer.CreateMessage();
    }

    MessageBuffer CreateCapabilitiesMessage()
    {
        using var writer = bus.GetMessageWriter();
        writer.WriteMethodCallHeader(Service, ObjectPath, Service, "GetCapabilities");
        return writer.CreateMessage();
    }

    MessageBuffer CreateCloseMessage(uint id)
    {
        using var writer = bus.GetMessageWriter();
        writer.WriteMethodCallHeader(Service, ObjectPath, Service, "CloseNotification", "u");
        writer.WriteUInt32(id);
        return writer.CreateMessage();
    }

    /// <summary>Runs a call to the bus. If the bus is gone, there are no more reminders, but the game goes on.</summary>
    async Task TryCall(Func<Task> action)
    {
        // The action is also started inside the try, so exceptions from creating a message are
        // caught like those from sending it.
        try { await action(); }
        // Only this call was refused. Some desktops refuse to close a notification that the player has closed already.
        catch (DBusErrorReplyException) { }
        catch (Exception) { IsAvailable = false; }
    }
}
