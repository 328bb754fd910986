namespace Coralby.Game.Services;

/// <summary>Counts unread messages like <see cref="CustomerService"/>, for a chat that reports them directly.</summary>
public sealed class ChatServiceCtrl
{
    public bool IsHasNewMessage => MessageCount > 0;

    public int MessageCount { get; private set; }

    public void SetState(int count) => MessageCount = Math.Max(0, count);

    /// <summary>Ignores a count of 0: only reading the messages resets the number.</summary>
    public void OnReceiveUnreadMsgCount(int count)
    {
        if (count > 0) MessageCount = count;
    }

    public void OnAllMsgRead() => SetState(0);
}
