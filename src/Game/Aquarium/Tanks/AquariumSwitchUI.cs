using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Screens;

namespace Coralby.Game.Aquarium;

/// <summary>Shown while the player moves to another tank: bubbles rise until the tank is ready, then the player is welcomed there.</summary>
public sealed partial class AquariumSwitchUI : UIWindowBase<AquariumSwitchUIData>
{
    const float FadeTime = .5f;

    public override IReadOnlyList<string> ListEventInterests() => [MessageEventName.FISH_SCENE_SWITCH_OVER];

    public override void HandleEvent(EventData e)
    {
        if (e.Name != MessageEventName.FISH_SCENE_SWITCH_OVER) return;
        if (e.Body is true) ShowNewTank();
        else CloseView();
    }

    protected override void InitExternalData(AquariumSwitchUIData data)
    {
        // The tank may be ready before the window has fully opened.
        GameMain.Event.RegisterObserver(this);
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_ChangeTheme_bubble);
        newIcon.PictureName = data.target.FishTankImg;
        oldIcon.PictureName = data.oldAquarium.FishTankImg;
        text.SetText("Aquariums_ChangeTheme", new TankName(data.target.AquariumsName));
        bubbleLayer.Active = true;
        (buttonLayer.Node.Active, buttonLayer.Alpha) = (false, 0);
        closeBtn.Init(CloseView);
    }

    public override void AfterClose()
    {
        base.AfterClose();
        // Makes the decorations that were won for this tank grow now.
        GameMain.Event.Broadcast(MessageEventName.FISH_DECO_APPEAR);
    }

    void ShowNewTank()
    {
        HideMask();
        bubbleAnimator.Play("Disappear", _ => bubbleLayer.Active = false);
        buttonLayer.Node.Active = true;
        buttonLayer.FadeTo(1, FadeTime);
    }

    /// <summary>A tank's name as part of another text, always in the current language.</summary>
    sealed record TankName(string Key)
    {
        public override string ToString() => TextConfigManager.GetText(Key);
    }
}
