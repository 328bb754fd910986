/*
 * Keeps the number of unread support messages up to date from two game events. Init must run
 * first, because it registers this object as observer; from then on HandleEvent passes each new
 * count to SetState.
 */
using Coralby.Game.Framework;

namespace Coralby.Game.Services;

/// <summary>Counts unread messages from customer support. No service delivers any so far.</summary>
public sealed partial class CustomerService : IEventObserver
{
    public int MessageCount { get; private set; }

    public void Init()
    {
        GameMain.Event.RegisterObserver(this);
        SetState(0);
    }

    public IReadOnlyList<string> ListEventInterests() => [MessageEventName.NEW_SUPPORT_MESSAGE, MessageEventName.ALL_SUPPORT_MSG_READ];

    /// <summary>
    /// The count replaces the old one and isn't added to it. The other event, or one without an
    /// int, resets it to 0.
    /// </summary>
    public void HandleEvent(EventData e) => SetState(e.Name == MessageEventName.NEW_SUPPORT_MESSAGE && e.TryGet(out int count) ? count : 0);

    public void SetState(int messageCount) => MessageCount = Math.Max(0, messageCount);
}
