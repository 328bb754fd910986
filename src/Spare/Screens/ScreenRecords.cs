namespace Coralby.Game.Screens;

/// <summary>A step on the way back through the screens.</summary>
public sealed record BackListener(bool CanBack, bool IsRoot)
{
    public string UIName { get; set; } = "";
    public Action? OnBack { get; set; }
    public Action? OnQuit { get; set; }

    /// <summary>Nothing has to happen when its screen comes.</summary>
    public void Open() { }

    /// <inheritdoc cref="Open"/>
    public void Close() { }
}

/// <summary>Which parts of a dialog are there.</summary>
public sealed record PopLayerInfo
{
    public bool OwnTopArea { get; set; } = true;
    public bool TopAreaIsNormal { get; set; } = true;
    public bool OwnBottomArea { get; set; } = true;
    public bool BottomAreaIsNormal { get; set; } = true;
    public bool OwnContentArea { get; set; }
    public float ContentAreaHeight { get; set; }
}

public static class SpareBaseDialogUIController
{
    /// <summary>For old callers: the frame finds its layout by itself.</summary>
    public static void SetTipParentLayout(this BaseDialogUIController _, PopLayerInfo layoutInfo) => ArgumentNullException.ThrowIfNull(layoutInfo);
}
