using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>Fades to half while it does nothing.</summary>
public sealed class NormalButtonCanDisableController : NormalButtonTextController
{
    Group DisableCanvas => field ??= Node.GetOrAttach<Group>();

    public void SetButtonDisable() => Set(false);

    public void SetButtonEnable() => Set(true);

    void Set(bool isOn)
    {
        DisableCanvas.Alpha = isOn ? 1 : 0.5f;
        SetButtonState(isOn);
    }
}

/// <summary>With two marks: something is new, and what it costs.</summary>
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
