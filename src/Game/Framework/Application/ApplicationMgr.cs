using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>The running program. Parts that are no components hear through it that the player leaves or comes back.</summary>
public sealed partial class ApplicationMgr : HostSingleton<ApplicationMgr>
{
    /// <summary>Escape was pressed.</summary>
    public event Action? AndroidBackListener;

    /// <summary>What lies above all windows hears of Escape first. True: the windows don't hear of it.</summary>
    public Func<bool>? TakesBack { get; set; }

    protected override void Created()
    {
        this.HearsFocus(CallFocus);
        this.HearsPause(CallPause);
        World.Input.Keys.Down += key =>
        {
            if (key == Key.Escape)
            {
                if (TakesBack?.Invoke() != true) AndroidBackListener?.Invoke();
            }
            else GameMain.Event.Broadcast(MessageEventName.KEYBOARD_KEY_DOWN, (int)key);
        };
    }
}
