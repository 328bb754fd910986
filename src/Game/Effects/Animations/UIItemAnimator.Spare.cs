/*
 * Starts further animations through Play, which keeps one pending callback for each animation
 * name. The callback runs when the clip ends or is replaced, at its end event, after endTime if
 * that is above 0, or when the component is disabled. Playing the same name again drops the
 * earlier callback.
 */
namespace Coralby.Game.Effects;

partial class UIItemAnimator
{
    public void PlayInvisibleAnim(Action? callback = null, float endTime = 0) => Play(Anim_Invisible, callback, endTime);

    public void PlayVisibleAnim(Action? callback = null, float endTime = 0) => Play(Anim_Visible, callback, endTime);

    public void PlayToSelectAnim(Action? callback = null, float endTime = 0) => Play(Anim_ToSelected, callback, endTime);

    public void PlaySelectAnim(Action? callback = null, float endTime = 0) => Play(Anim_Select, callback, endTime);

    public void PlayToNormalAnim(Action? callback = null, float endTime = 0) => Play(Anim_ToNormal, callback, endTime);

    public void PlayLoopAnim(Action? callback = null, float endTime = 0) => Play(Anim_Loop, callback, endTime);

    public void PlayMoveAnim(Action? callback = null, float endTime = 0) => Play(Anim_Move, callback, endTime);
}
