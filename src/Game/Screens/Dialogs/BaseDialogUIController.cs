using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>The header of a dialog, with its title and its close button.</summary>
public sealed partial class BaseDialogUIController : Component
{
    public required Text titleLabel { get; init; }

    /// <summary>The close button. It closes the window unless another callback is set.</summary>
    public required EventButtonController closeButtonCtrl { get; init; }

    public void InitInfo(string titleInfo, Action closeEvent)
    {
        InitInfo(titleInfo);
        InitInfo(closeEvent);
    }

    public void InitInfo(string titleInfo) => titleLabel.Value = titleInfo;

    public void InitInfo(Action closeEvent) => closeButtonCtrl.Init(closeEvent);

    public void SetCloseButtonShowState(bool isShown) => closeButtonCtrl.Node.Active = isShown;
}
