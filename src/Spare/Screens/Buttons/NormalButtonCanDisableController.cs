/*
 * Passes one flag to both the group's opacity and SetButtonState, so that the two change together.
 */
using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>Fades to half while it does nothing.</summary>
public sealed class NormalButtonCanDisableController : NormalButtonTextController
{
    /// <summary>
    /// Fetched or attached on first use, then kept.
    /// </summary>
    Group DisableCanvas => field ??= Node.GetOrAttach<Group>();

    public void SetButtonDisable() => Set(false);

    public void SetButtonEnable() => Set(true);

    void Set(bool isOn)
    {
        DisableCanvas.Alpha = isOn ? 1 : 0.5f;
        SetButtonState(isOn);
    }
}
