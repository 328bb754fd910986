using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>A button that is half transparent while it is disabled.</summary>
public sealed class NormalButtonCanDisableController : NormalButtonTextController
{
    AlphaGroup DisableCanvas => field ??= Node.GetOrAttach<AlphaGroup>();

    public void SetButtonDisable() => Set(false);

    public void SetButtonEnable() => Set(true);

    void Set(bool isOn)
    {
        DisableCanvas.Alpha = isOn ? 1 : 0.5f;
        SetButtonState(isOn);
    }
}

/// <summary>A button with two marks: one for something new, and one with a price.</summary>
public sealed class NormalButtonTipPointController : NormalButtonController
{
    public Node newIcon { get; set; } = null!;
    public Node priceIcon { get; set; } = null!;
    public Text priceLabel { get; set; } = null!;

    public void RefreshDailyIcon(bool isShown) => SetTargetObjState(newIcon, isShown);

    public void RefreshPriceIcon(bool isShown, string price = "")
    {
        SetTargetObjState(priceIcon, isShown);
        if (isShown) priceLabel.Value = price;
    }
}
