using Coralby.Engine;
using Coralby.Game.Effects;
using Coralby.Game.Player;
using Coralby.Game.Table;

namespace Coralby.Game.Home;

/// <summary>Data and callbacks for the home screen. The buttons of events call their own flows directly.</summary>
public sealed class HomeUIData
{
    public required GameCtrl gameCtrl { get; init; }

    /// <summary>Whether this is the first screen after loading.</summary>
    public bool IsFromLaunch { get; init; }

    /// <summary>Rewards of the last deal that haven't flown to their counters yet. Null if the player doesn't come from a won deal.</summary>
    public LevelRewardFromGame? RewardFromGame { get; set; }

    /// <summary>Runs the next step of the queue. Returns false if there is none.</summary>
    public Func<bool> TryOneByOne { get; init; } = static () => false;

    public Action? StartMainGame { get; init; }
    public Action? AndroidBackAction { get; init; }
    public Action? OnClickCoinBar { get; init; }
    public Action? ShowSettingUI { get; init; }

    /// <summary>Makes coins fly. Arguments: start, target, count, callback, delay in seconds, kind of flight, and the multiplier to show.</summary>
    public Action<Node?, Node?, int, Action?, float, FlyItemType, int>? FlyCoinAction { get; init; }

    /// <summary>Makes diamonds fly. Arguments: start, target, count, callback, and delay in seconds.</summary>
    public Action<Node?, Node?, int, Action?, float>? FlyDiamondAction { get; init; }

    /// <summary>Makes experience fly. Arguments: start, target, callback, and count.</summary>
    public Action<Node?, Node?, Action?, int>? FlyExpAction { get; init; }

    public Action? LockNavigationButton { get; init; }
    public Action? UnlockNavigationButton { get; init; }

    /// <summary>Called on each visit to the home screen, before any rewards fly in.</summary>
    public Action? JustPassLevelViewRefresed { get; init; }

    /// <summary>Called when the screen has opened for the first time.</summary>
    public Action? afterOpen { get; init; }
}
