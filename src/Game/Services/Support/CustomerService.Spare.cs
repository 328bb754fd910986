/*
 * Turns the support service's notices into game events, which HandleEvent receives as a registered
 * observer and stores in MessageCount.
 */
using Coralby.Game.Framework;

namespace Coralby.Game.Services;

partial class CustomerService
{
    public bool IsHasNewMessage => MessageCount > 0;

    public void OnReceiveUnreadMsgCount(int count)
    {
        // A count of zero or less is ignored here; only OnAllMsgRead announces that nothing is
        // unread.
        if (count > 0) GameMain.Event.Broadcast(MessageEventName.NEW_SUPPORT_MESSAGE, count);
    }

    public void OnAllMsgRead() => GameMain.Event.Broadcast(MessageEventName.ALL_SUPPORT_MSG_READ);
}
