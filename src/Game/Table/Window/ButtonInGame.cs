using Coralby.Engine;
using Coralby.Game.Screens;
using SkiaSharp;

namespace Coralby.Game.Table;

/// <summary>A button of the lower bar. Its icon fades while the button is disabled.</summary>
public sealed class ButtonInGame : NormalButtonTextController
{
    Image iconImage => field ??= Node.Get<ButtonFace>()!.Icon!;

    public override void SetButtonState(bool isEnabled)
    {
        base.SetButtonState(isEnabled);
        iconImage.Tint = isEnabled ? SKColors.White : CommonUIConst.COLOR_HALF_TRANSPARENT;
    }
}
