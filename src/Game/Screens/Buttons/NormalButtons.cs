using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>A button with a text.</summary>
public class NormalButtonController : BaseButtonColtroller
{
    public Text? buttonInfoLabel { get; set; }

    /// <summary>Sets the callback for taps, and enables the button.</summary>
    public override void Init(Action? action, bool withSound = true)
    {
        base.Init(action, withSound);
        clickButton.Enabled = true;
    }

    public virtual void RefreshText(string text)
    {
        if (buttonInfoLabel.Exists()) buttonInfoLabel.Value = text;
    }
}

/// <summary>The usual button of windows and dialogs.</summary>
public class NormalButtonTextController : NormalButtonController;

/// <summary>A button with a red dot that calls for attention.</summary>
public sealed partial class NormalButtonTextRedPointController : NormalButtonTextController
{
    public RedPointItem redPoint { get; set; } = null!;

    public void ShowRedPoint() => redPoint.ShowRedPoint(true, null);

    public void HideRedPoint() => redPoint.ShowRedPoint(false, null);
}

/// <summary>An underlined text link, for rarely needed actions.</summary>
public sealed class NormalButtonTextLinkController : NormalButtonController, ILateUpdate
{
    public Node underLineImage { get; set; } = null!;

    public void UpdateUnderLine()
    {
        if (buttonInfoLabel.Exists()) underLineImage.Width = MathF.Ceiling(buttonInfoLabel.FittedWidth);
    }

    // The language may have changed the text.
    public void LateUpdate() => UpdateUnderLine();
}

/// <summary>A button that offers a video. It shows a text or a number of coins.</summary>
public sealed class NormalButtonAdIconController : NormalButtonController
{
    bool TextIsCoinsNumber;

    public Text rewardCoinLabel { get; set; } = null!;

    /// <summary>Shown while the button offers coins; otherwise <see cref="normalPoint"/> is shown.</summary>
    public Node coinsNumberPoint { get; set; } = null!;

    public Node normalPoint { get; set; } = null!;

    /// <summary>Sets whether the button shows a number of coins. Takes effect when the text is next set.</summary>
    public void SetTextIsCoinsNumber(bool showsCoinCount) => TextIsCoinsNumber = showsCoinCount;

    public override void RefreshText(string text)
    {
        SetTargetObjState(coinsNumberPoint, TextIsCoinsNumber);
        SetTargetObjState(normalPoint, !TextIsCoinsNumber);
        if (TextIsCoinsNumber) rewardCoinLabel.Value = text;
        else base.RefreshText(text);
    }
}
