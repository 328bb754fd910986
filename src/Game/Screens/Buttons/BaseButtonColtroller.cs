using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;

namespace Coralby.Game.Screens;

/// <summary>A button of a window, which plays a click sound and runs one action.</summary>
public partial class BaseButtonColtroller : Component
{
    Action? clickButtonCallback;
    bool clickAudio = true;

    /// <summary>The engine's button on the same node.</summary>
    public Button clickButton => field ??= Node.GetOrAttach<Button>();

    /// <summary>The node that shrinks while the button is pressed.</summary>
    public Node animTarget => clickButton.Face ?? Node;

    /// <summary>Whether the button also looks disabled when it is switched off.</summary>
    public bool raycastControlBtn { get; set; }

    /// <summary>Sets the callback for taps, replacing the previous one.</summary>
    public virtual void Init(Action? action, bool withSound = true)
    {
        clickButtonCallback = action;
        clickAudio = withSound;
        clickButton.OnClick(Click);
        ResetToBaseState();
    }

    /// <summary>Switches the button on or off. While it is off, touches reach what lies beneath it.</summary>
    public virtual void SetButtonState(bool isEnabled)
    {
        clickButton.Area.TakesTouch = isEnabled;
        if (raycastControlBtn) clickButton.Enabled = isEnabled;
    }

    public virtual void ResetToBaseState()
    {
        SetButtonState(true);
        animTarget.Scale = Vector2.One;
    }

    protected static void SetTargetObjState(Node? node, bool isShown)
    {
        if (node.Exists()) node.Active = isShown;
    }

    void Click()
    {
        if (clickButtonCallback == null) return;
        if (clickAudio) SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_click);
        clickButtonCallback();
    }
}
