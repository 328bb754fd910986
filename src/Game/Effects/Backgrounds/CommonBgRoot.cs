using Coralby.Engine;
using Coralby.Game.Aquarium;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Screens;

namespace Coralby.Game.Effects;

/// <summary>
/// The background of all windows, for the whole run of the program: the player's tank, or a painted sea until the tank is there. It isn't drawn while
/// a window hides it.
/// </summary>
public sealed partial class CommonBgRoot : Component, ILateUpdate
{
    const float SettleTime = 0.2f, CrossFadeTime = 0.5f;

    AquariumUI? aquarium;
    AquariumsConfig? wantedTank;
    Routine? switchRoutine;
    Tween? scaleTween;
    bool hasTankLoadFailed, isHidden;

    /// <summary>The only instance; null before <see cref="Init"/>.</summary>
    public static CommonBgRoot? Instance => World.Current.FindService<CommonBgRoot>() is { } root && root.Exists() ? root : null;

    /// <summary>Scale of the tank behind the card table. The zoom takes <see cref="fishSceneScaleDuration"/> seconds.</summary>
    public float fishSceneScaleMax { get; set; } = 1.2f;
    public float fishSceneScaleDuration { get; set; } = 0.3f;

    /// <summary>Whether a tank is shown, or couldn't be made. The game's start waits for this.</summary>
    public bool IsAquariumReady => aquarium.Exists() || hasTankLoadFailed;

    public bool HasAquarium => aquarium.Exists();

    bool IsOtherTankWanted => wantedTank != null && wantedTank.ID != aquarium?.ID;

    /// <summary>Whether taps reach the fish.</summary>
    public bool TakesTaps
    {
        get => touchArea.TakesTouch;
        private set => touchArea.TakesTouch = value;
    }

    /// <summary>Whether the background is plain green, for recording videos.</summary>
    public bool IsGreenScreenOn { get => greenBgForVideoRecord.Active; set => greenBgForVideoRecord.Active = value; }

    /// <summary>Creates the background. Further calls do nothing.</summary>
    public static void Init()
    {
        if (Instance == null) World.Current.Build(() => Build(World.Current.Root));
    }

    public static void CLickFishScene() => GameMain.Event.Broadcast(MessageEventName.CLICK_FISH_SCENE);

    /// <summary>Changes to another tank, and calls the action when that begins. If several are requested, the last one wins.</summary>
    public void LoadFishScene(AquariumsConfig tank, Action? start = null)
    {
        if ((wantedTank?.ID ?? aquarium?.ID) == tank.ID)
        {
            GameMain.Event.Broadcast(MessageEventName.FISH_DECO_APPEAR);
            return;
        }
        start?.Invoke();
        wantedTank = tank;
        if (switchRoutine is not { HasEnded: false }) switchRoutine = Run(SwitchToWantedTank());
    }

    /// <summary>Enlarges and blurs the tank when cards are dealt, or restores it.</summary>
    public void ScaleCommonBg(bool isBig)
    {
        var scale = isBig ? fishSceneScaleMax : 1;
        GameMain.Event.Broadcast(MessageEventName.FISH_SCENE_SCALED, scale);
        scaleTween?.Stop();
        scaleTween = sceneContainer.ScaleTo(scale, fishSceneScaleDuration);
        // This includes a tank that is still fading in.
        foreach (var tank in sceneContainer.Children) tank.Get<AquariumUI>()?.IsBehindCards = isBig;
        TakesTaps = !isBig;
    }

    void ILateUpdate.LateUpdate()
    {
        if (isHidden == FullScreenCover.IsBackgroundHidden) return;
        isHidden = !isHidden;
        UpdateVisibility();
    }

    // A listener that is notified of the new tank may ask for yet another.
    IEnumerator<Wait> SwitchToWantedTank()
    {
        do
        {
            var isReplaced = aquarium.Exists();
            while (IsOtherTankWanted)
            {
                var tank = wantedTank!;
                yield return Wait.For(SwitchToTank(tank));
                if (aquarium?.ID != tank.ID) DiscardFailedTank(tank);
            }
            GameMain.Event.Broadcast(MessageEventName.FISH_SCENE_SWITCH_OVER, isReplaced);
        }
        while (IsOtherTankWanted);
    }

    /// <summary>Discards a tank that couldn't be opened. The old one stays, and the failed one can be requested again.</summary>
    void DiscardFailedTank(AquariumsConfig tank)
    {
        hasTankLoadFailed = true;
        if (wantedTank == tank) wantedTank = null;
        // Removes what is left of a tank that failed while it opened.
        foreach (var rest in sceneContainer.Children.Where(rest => rest != aquarium?.Node).ToList()) rest.Destroy();
    }

    IEnumerator<Wait> SwitchToTank(AquariumsConfig tank)
    {
        PoolTakeResult? answer = null;
        World.Pool.Take(tank.SceneTemplateName, taken => answer = taken);
        while (answer == null) yield return Wait.Frame;
        if (answer.Value.Node?.Get<AquariumUI>() is not { } next) yield break;
        next.Node.SetParent(sceneContainer, PlacementToKeep.None);
        next.InitExternalData(GameViewController.Instance.GetAquariumUIData(tank.ID), tank);
        next.IsHidden = isHidden;
        next.StartGenerate();
        next.IsBehindCards = !TakesTaps;
        next.FadeGroup.Alpha = 0;
        if (aquarium.Exists()) yield return Wait.For(next.WaitUntilPainted());
        yield return Wait.Seconds(SettleTime);
        if (aquarium is { } old)
        {
            // Fades in over the old tank, which stays opaque below it: two half-faded tanks would be translucent.
            yield return Wait.For(next.FadeGroup.FadeTo(1, CrossFadeTime));
            AAStageObjectPool.RecycleStageObject(old.Node);
        }
        else
        {
            // Graphics drivers take long to fade something for the first time: better now than when the tank changes.
            next.FadeGroup.Alpha = .99f;
            yield return Wait.Frames(2);
            next.FadeGroup.Alpha = 1;
        }
        aquarium = next;
        World.Renderer.Backdrop = PictureLibrary.Get(tank.AquariumsBg);
        UpdateVisibility();
    }

    void UpdateVisibility()
    {
        sea.IsOn = !isHidden && !aquarium.Exists();
        aquarium?.IsHidden = isHidden;
    }
}
