namespace Coralby.Game.Screens;

/// <summary>An entry in the history of screens, for going back.</summary>
public sealed record BackListener(bool CanBack, bool IsRoot)
{
    public string UIName { get; set; } = "";
    public Action? OnBack { get; set; }
    public Action? OnQuit { get; set; }

    /// <summary>Does nothing: opening and closing a screen needs no work here.</summary>
    public void Open() { }

    /// <inheritdoc cref="Open"/>
    public void Close() { }
}

/// <summary>The parts of a dialog's layout.</summary>
public sealed record PopLayerInfo
{
    public bool OwnTopArea { get; set; } = true;
    public bool TopAreaIsNormal { get; set; } = true;
    public bool OwnBottomArea { get; set; } = true;
    public bool BottomAreaIsNormal { get; set; } = true;
    public bool OwnContentArea { get; set; }
    public float ContentAreaHeight { get; set; }
}

public static class BaseDialogUIControllerExtensions
{
    /// <summary>Does nothing. For old callers: the dialog finds its layout by itself.</summary>
    public static void SetTipParentLayout(this BaseDialogUIController _, PopLayerInfo layoutInfo) => ArgumentNullException.ThrowIfNull(layoutInfo);
}
