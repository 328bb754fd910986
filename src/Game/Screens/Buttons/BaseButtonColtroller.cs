using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;

namespace Coralby.Game.Screens;

/// <summary>A button of a window: it clicks, and does one thing.</summary>
public partial class BaseButtonColtroller : Component
{
    Action? clickButtonCallback;
    bool clickAudio = true;

    /// <summary>The engine's button, which yields under the finger.</summary>
    public Button clickButton => field ??= Node.GetOrAttach<Button>();

    /// <summary>What gives way under the finger.</summary>
    public Node animTarget => clickButton.Face ?? Node;

    /// <summary>Switched off, the button also looks so.</summary>
    public bool raycastControlBtn { get; set; }

    /// <summary>Sets what a tap does, in place of what it did before.</summary>
    public virtual void Init(Action? action, bool withSound = true)
    {
        clickButtonCallback = action;
        clickAudio = withSound;
        clickButton.OnClick(Click);
        ResetToBaseState();
    }

    /// <summary>Off, it lets touches fall to what lies beneath it.</summary>
    public virtual void SetButtonState(bool isOn)
    {
        clickButton.Area.Touch = isOn;
        if (raycastControlBtn) clickButton.Enabled = isOn;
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
