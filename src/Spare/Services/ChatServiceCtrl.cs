namespace Coralby.Game.Services;

/// <summary>Counts unread letters as <see cref="CustomerService"/> does, for a chat that tells it directly.</summary>
public sealed class ChatServiceCtrl
{
    public bool IsHasNewMessage => MessageCount > 0;

    public int MessageCount { get; private set; }

    public void SetState(int count) => MessageCount = Math.Max(0, count);

    /// <summary>A count of none changes nothing: only reading the letters does.</summary>
    public void OnReceiveUnreadMsgCount(int count)
    {
        if (count > 0) MessageCount = count;
    }

    public void OnAllMsgRead() => SetState(0);
}
