using Coralby.Game.Config;
using Coralby.Game.Framework;

namespace Coralby.Game.Screens;

/// <summary>The layers of windows, the lowest first.</summary>
public enum ViewType { Window, FirstPopupView, NavigationView, SecondStandStillView, SecondPopupView, Confirm, Guide }

/// <summary>What a window does with the navigation bar while it is on top. NotDeal: leaves the bar as it is.</summary>
public enum IsNavigationVisible { NotDeal, Show, Hide }

/// <summary>Whether an open window is hidden (CleanTheme) or visible. NotDeal: not set yet, which counts as visible.</summary>
public enum CleanThemeState { NotDeal, CleanTheme, NotCleanTheme }

/// <summary>How a window reacts to an advertisement at the bottom of the screen. NotDeal: ignores it.</summary>
public enum BannerDealState { NotDeal, Show, Hide }

/// <summary>Settings of a window. All windows with the same id share them.</summary>
public sealed record KvUIBaseData
{
    public required GameViewConfigEnum ViewID { get; init; }
    public ViewType ViewType { get; init; }
    public bool WithBlackMask { get; init; }
    public bool HasFlyCoinBar { get; init; }
    public bool HasFlyDiamondBar { get; init; }

    /// <summary>Whether the window has an experience bar or a star bar.</summary>
    public bool HasFlyExpBar { get; init; }

    public BannerDealState BannerDealState { get; init; }
    public IsNavigationVisible NavigationVisible { get; init; }

    /// <summary>Whether a closed window goes back to the pool.</summary>
    public bool IsRecycleOnClose { get; init; }

    public bool canResponseToAndroidBack { get; init; }

    /// <summary>The name of the window's template.</summary>
    public string Name => field ??= ViewID.ToString();

    /// <summary>The template's key in the catalogue; empty if there is none.</summary>
    public string Address
    {
        get
        {
            var address = AAConst.GetUIAddress(Name);
            if (address.Length == 0) Debugger.LogDError($"Address is empty of ViewID: {Name}");
            return address;
        }
    }

    /// <summary>Returns the settings of an ordinary popup. The back key closes it; on the upper layers, it darkens what lies behind it.</summary>
    public static KvUIBaseData Popup(GameViewConfigEnum id, ViewType layer) =>
        new() { ViewID = id, ViewType = layer, WithBlackMask = layer >= ViewType.SecondPopupView, canResponseToAndroidBack = true };

    /// <summary>Reads a row of the window table, in which only 1 means yes.</summary>
    public static KvUIBaseData Convent(GameViewConfig row) => new()
    {
        ViewID = row.UIId,
        ViewType = (ViewType)row.UIType,
        WithBlackMask = row.WithBlackMask == 1,
        HasFlyCoinBar = row.HasFlyCoinBar == 1,
        HasFlyDiamondBar = row.HasFlyDiamondBar == 1,
        HasFlyExpBar = row.HasFlyExpBar == 1,
        BannerDealState = (BannerDealState)row.IsBannerVisible,
        NavigationVisible = (IsNavigationVisible)row.IsNavigationVisible,
        IsRecycleOnClose = row.IsRecycleAfterClose == 1,
        canResponseToAndroidBack = row.AndroidBack == 1,
    };
}
