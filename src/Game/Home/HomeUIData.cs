using Coralby.Engine;
using Coralby.Game.Effects;
using Coralby.Game.Player;
using Coralby.Game.Table;

namespace Coralby.Game.Home;

/// <summary>What the home screen is opened with. Events reach their own controllers and flows from their own files.</summary>
public sealed class HomeUIData
{
    public required GameCtrl gameCtrl { get; init; }

    /// <summary>The first screen after the loading picture.</summary>
    public bool IsFromLaunch { get; init; }

    /// <summary>What the last deal paid and has not flown in yet.</summary>
    public LevelRewardFromGame? RewardFromGame { get; set; }

    /// <summary>Tells the next piece of news. False: there is none.</summary>
    public Func<bool> TryOneByOne { get; init; } = static () => false;

    /// <summary>Shows at once that the player has reached a new level. False: there is none.</summary>
    public Func<bool> TellLevelUp { get; init; } = static () => false;

    public Action? StartMainGame { get; init; }
    public Action? AndroidBackAction { get; init; }
    public Action? OnClickCoinBar { get; init; }
    public Action? ShowSettingUI { get; init; }

    /// <summary>Start, target, count, what follows, after so many seconds, what flies, and the multiplier to show.</summary>
    public Action<Node?, Node?, int, Action?, float, FlyItemType, int>? FlyCoinAction { get; init; }

    /// <summary>Start, target, count, what follows, after so many seconds.</summary>
    public Action<Node?, Node?, int, Action?, float>? FlyDiamondAction { get; init; }

    /// <summary>Start, target, what follows, count.</summary>
    public Action<Node?, Node?, Action?, int>? FlyExpAction { get; init; }

    public Action? LockNavigationButton { get; init; }
    public Action? UnlockNavigationButton { get; init; }

    /// <summary>The rewards of the last deal have been shown.</summary>
    public Action? JustPassLevelViewRefresed { get; init; }

    /// <summary>Once the screen stands for the first time.</summary>
    public Action? afterOpen { get; init; }
}
