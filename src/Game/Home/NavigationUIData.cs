using Coralby.Game.Player;

namespace Coralby.Game.Home;

/// <summary>What the tabs of the navigation bar lead to and show. Each feature fills its own part.</summary>
public sealed class NavigationUIData
{
    public Action? OnAquariumClicked, OnFishShopClicked, OnHomeClicked, OnChallengeClicked, OnDrawClicked;
    public Action? OnStartMainLevelClick;

    /// <summary>What the way to the cards says to developers. Empty: what it says to players.</summary>
    public Func<string> GetStartText = static () => "";

    /// <summary>A short text, and what follows it.</summary>
    public Action<string, Action?>? ShowCommonTip;

    public Func<OneOffEventType, bool> CheckOneOffEventTrigger = static _ => true;
    public Action<OneOffEventType> SetOneOffEventTrigger = static _ => { };

    // Whether something new waits behind a tab.
    public Func<bool> isAquaTabNeedRedPoint = static () => false;
    public Func<bool> isFishShopTabNeedRedPoint = static () => false;
    public Func<bool> isOceanTourTabNeedRedPoint = static () => false;
    public Func<bool> isCalendarTabNeedRedPoint = static () => false;

    /// <summary>Without it the calendar opens nothing; false: its tab tells when it will.</summary>
    public Func<bool>? IsDailyChallengeUnlocked;

    /// <summary>Today, Monday = 0, with how many of its deals are won. Nothing while the week is locked.</summary>
    public Func<(int Day, int Finished)?> GetCalendarDay = static () => null;

    /// <summary>From 0 to 1.</summary>
    public Func<float> getOceanTourProgress = static () => 0;

    /// <summary>The last prize of the ocean tour that was not looked at, or 0.</summary>
    public Func<int> getCurReachGoalReward = static () => 0;

    public Func<bool> HasFish = static () => false;
}
