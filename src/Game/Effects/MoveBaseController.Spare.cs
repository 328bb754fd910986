using Coralby.Engine;
using Coralby.Game.Config;

namespace Coralby.Game.Effects;

partial class MoveBaseController
{
    System.Numerics.Vector2 position;

    /// <summary>Sets the hidden position, relative to the shown one, and moves the panel there at once.</summary>
    public void InitMove(System.Numerics.Vector2 position)
    {
        this.position = position;
        SetShowState(false, false);
    }

    public virtual void SetShowState(bool show, bool playAnimation)
    {
        if (show != IsShow || !playAnimation)
        {
            showTweener?.Stop();
            var target = show ? default : position;
            var animation = AnimMgr.Instance.GetConfigInfo(show ? UIAnimConfigEnum.ScrollPopup_In : UIAnimConfigEnum.ScrollPopup_Out);
            if (playAnimation && animation != null) showTweener = showPoint.MoveTo(target, animation.durction).Ease(animation.PosCurve);
            else showPoint.Position = target;
        }
        IsShow = show;
    }

    /// <summary>Remembers the state without moving the panel.</summary>
    public void NolySetShowState(bool show) => IsShow = show;
}
