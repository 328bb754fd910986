using Coralby.Game.Config;
using Coralby.Game.Player;

namespace Coralby.Game.Home;

/// <summary>Targets and contents of the tabs in the navigation bar. Each feature fills in its own part.</summary>
public sealed class NavigationUIData
{
    public Action? OnAquariumClicked, OnFishShopClicked, OnHomeClicked, OnChallengeClicked, OnDrawClicked;
    public Action? OnStartMainLevelClick;

    /// <summary>The page that a tab would open now, with its data; null while the tab is locked.</summary>
    public Dictionary<NavigationBtnType, Func<(GameViewConfigEnum Page, object? Data)?>> Pages { get; } = [];

    /// <summary>Paints the pictures of a page that will probably be opened.</summary>
    public Action<GameViewConfigEnum, object?>? PaintPageAhead;

    /// <summary>A label for developers in place of "Play"; empty for players.</summary>
    public Func<string> GetPlayButtonText = static () => "";

    /// <summary>Shows a short text, and calls back afterwards.</summary>
    public Action<string, Action?>? ShowCommonTip;

    public Func<OneOffEventType, bool> CheckOneOffEventTrigger = static _ => true;
    public Action<OneOffEventType> MarkOneOffEventDone = static _ => { };

    // Whether something new waits behind a tab.
    public Func<bool> isAquaTabNeedRedPoint = static () => false;
    public Func<bool> isFishShopTabNeedRedPoint = static () => false;
    public Func<bool> isOceanTourTabNeedRedPoint = static () => false;
    public Func<bool> doesCalendarTabNeedRedPoint = static () => false;

    /// <summary>Whether the calendar is unlocked. If not, or if this is null, its tab only says that it is locked.</summary>
    public Func<bool>? IsDailyChallengeUnlocked;

    /// <summary>The weekday (Monday is 0) and how many of its deals are won. Null while the weekly challenge is locked.</summary>
    public Func<(int Day, int Finished)?> GetCalendarProgress = static () => null;

    /// <summary>The progress of the ocean tour, from 0 to 1.</summary>
    public Func<float> getOceanTourProgress = static () => 0;

    /// <summary>The id of the latest reward of the ocean tour that the player has not looked at yet, or 0.</summary>
    public Func<int> getCurReachGoalReward = static () => 0;

    public Func<bool> OwnsAnyFish = static () => false;
}
