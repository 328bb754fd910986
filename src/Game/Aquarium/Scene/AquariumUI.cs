using Coralby.Engine;
using Coralby.Game.Art.Sea;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Framework;

namespace Coralby.Game.Aquarium;

/// <summary>
/// Shows one of the player's tanks behind the home screen. Its fish swim in one by one, and cross it in four layers. It changes no saved data:
/// events notify it of what was bought, won or sold.
/// </summary>
public sealed partial class AquariumUI : Component, IUpdate, IEventObserver
{
    const float MaxFrameTime = .05f, BubbleScale = 1.3f;

    readonly TweenGroup swimTweens = new();
    TankScene scene = null!;
    LayerCurveEditor[] layers = null!;
    Dictionary<int, DecoretionBehaviour> decoretions = null!;
    AquariumUIData? data;
    AquariumsConfig? tank;
    float[] fishScaleInLayers = [], actionSpeedScaleInLayers = [];
    int maxDeltaNumBetweenLR, swimHorizontal;
    List<int> fishComeinInterval = [100, 300], layersWeights = [];
    bool isPaused, isGameLoading;

    public int ID => tank?.ID ?? 0;

    /// <summary>The group that fades the whole tank as one picture.</summary>
    public AlphaGroup FadeGroup { get; private set; } = null!;

    /// <summary>Whether the tank is out of focus and dimmed, as it is behind the cards.</summary>
    public bool IsBehindCards { get => scene.Fader.IsBehindCards; set => scene.Fader.IsBehindCards = value; }

    public static AquariumUI Build(Node parent, int id)
    {
        var root = parent.Add($"Aquarium {id}").Fill();
        var scene = TankScene.Build(root, id);
        root.Attach<WaveManager>().Layer = root.Attach<OffscreenLayer>();
        return root.Attach(new AquariumUI
        {
            scene = scene, FadeGroup = root.Attach<AlphaGroup>(),
            layers = [.. scene.Layers.Select(static (layer, layerIndex) => new LayerCurveEditor(layer, layerIndex))],
            decoretions = scene.Decorations.ToDictionary(static pair => pair.Key, static pair => pair.Value.Attach<DecoretionBehaviour>()),
        });
    }

    /// <summary>Binds the scene to a tank of the player.</summary>
    public void InitExternalData(AquariumUIData data, AquariumsConfig tank)
    {
        this.data = data;
        this.tank = tank;
        (isPaused, isGameLoading) = (false, true);
        fishScaleInLayers = [.. tank.FishScale.Select(static percent => percent / 100f)];
        actionSpeedScaleInLayers = [.. tank.FishSpeedScale.Select(static percent => percent / 100f)];
        maxDeltaNumBetweenLR = FeatureConfigMgr.GetValueByKey<int>(FeatureConfigEnum.Fish_Init_Differ);
        fishComeinInterval = FeatureConfigMgr.GetValueListByKey<int>(FeatureConfigEnum.Fish_Init_Interval);
        layersWeights = FeatureConfigMgr.GetValueListByKey<int>(FeatureConfigEnum.Fish_LayersWeight);
        swimHorizontal = FeatureConfigMgr.GetValueByKey<int>(FeatureConfigEnum.Fish_SwimHorizonal);
        foreach (var (id, decoration) in decoretions) decoration.SetDeleggate(data.getIsDecoUnlocked(ID, id));
        GameMain.Event.RegisterObserver(this);
        // Pictures that aren't drawn for two seconds may be dropped from memory. The tank would then come back without its reef or its water.
        RunEvery(1, () =>
        {
            if (IsHidden || IsBehindCards) Renderer.KeepPicturesInMemory(scene.Root);
        });
    }

    /// <summary>Starts adding fish, in random order.</summary>
    public void StartGenerate() => GenerateFish(World.Random.Pick(data!.getAllOwnedFishes(ID), int.MaxValue));

    /// <summary>Waits until everything in the tank is painted. A tank that faded in before that would stutter.</summary>
    public IEnumerator<Wait> WaitUntilPainted()
    {
        const float maxWait = 3;
        // The pictures of a hidden tank aren't painted.
        IsHidden = false;
        yield return Wait.Frames(2);
        yield return Wait.Until(() => World.Renderer.PreparePictures(Node), maxWait);
    }

    /// <summary>True if something opaque covers the tank. The tank then isn't drawn.</summary>
    public bool IsHidden { get => !scene.Root.Active; set => scene.Root.Active = !value; }

    /// <summary>
    /// Whether the tank stands still: it is hidden, or paused by a page, or dimmed while no new fish is falling in. Only behind the loading screen,
    /// fish swim in unseen, so that the player doesn't find an empty tank.
    /// </summary>
    bool IsStandingStill => IsHidden && !isGameLoading || isPaused || Node.IsMotionStopped && !IsFishFalling;

    bool IsFishFalling => fallingSwimmers.Exists(static swimmer => swimmer.Fish != null);

    public IReadOnlyList<string> ListEventInterests() =>
    [
        MessageEventName.CLICK_FISH_SCENE, MessageEventName.FISH_GOT_NEW, MessageEventName.FISH_PLACE_FISH, MessageEventName.FISH_RESET_OWNED,
        MessageEventName.FISH_DECO_APPEAR, MessageEventName.AQUARIUM_SCENE_STATE_CHANGED, MessageEventName.AQUARIUM_RESTART,
    ];

    public void HandleEvent(EventData e)
    {
        switch (e.Name)
        {
            case MessageEventName.CLICK_FISH_SCENE: StartleTouchedFish(); break;
            case MessageEventName.FISH_GOT_NEW when e.TryGet(out int fish): DropFish(fish, isNew: true); break;
            case MessageEventName.FISH_PLACE_FISH when e.TryGet(out int fish): DropFish(fish, isNew: false); break;
            case MessageEventName.FISH_DECO_APPEAR: ShowNewDecorations(); break;
            case MessageEventName.AQUARIUM_SCENE_STATE_CHANGED when e.TryGet(out bool pause): (isPaused, isGameLoading) = (pause, false); break;
            case MessageEventName.FISH_RESET_OWNED:
            case MessageEventName.AQUARIUM_RESTART when e.TryGet(out int id) && id == ID:
                RemoveFish();
                GenerateFish(data!.getAllOwnedFishes(ID));
                break;
        }
    }

    void IUpdate.Update()
    {
        // Without a graphics card, moving fish would slow down the windows above them.
        Node.IsMotionStopped = World.Renderer.GraphicsContext == null && FullScreenCover.IsBackgroundDimmed;
        if (IsStandingStill) return;
        var seconds = Math.Min(World.FrameTime, MaxFrameTime);
        for (var i = activeSwimmers.Count - 1; i >= 0; i--)
        {
            SetSizeAndSharpness(activeSwimmers[i]);
            activeSwimmers[i].Fish!.UpdateState(seconds);
        }
        World.Animations.Advance(swimTweens, seconds);
    }

    public override void Reset()
    {
        GameMain.Event.RemoveObserver(this);
        RemoveFish();
        (data, tank) = (null, null);
    }

    protected override void Created() => World.Screen.Resized += FitSwimPathsToWindow;

    protected override void Destroyed()
    {
        World.Screen.Resized -= FitSwimPathsToWindow;
        GameMain.Event.RemoveObserver(this);
    }

    void FitSwimPathsToWindow()
    {
        foreach (var swimmer in activeSwimmers) swimmer.Fish!.FitPathToEdge(scene.Root.Width / 2);
    }

    /// <summary>Makes the topmost fish under the pointer dart off, with bubbles.</summary>
    void StartleTouchedFish()
    {
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_TapFish);
        if (Input.FindTopmost(Input.PointerPosition, FishBehaviour.Tag)?.Get<FishBehaviour>() is not { } fish || !fish.Node.IsWithin(Node)) return;
        fish.Node.ShowEffect("Effect_R5_dianji_qipao", 2, static bubbles =>
        {
            bubbles?.MoveToFront();
            bubbles?.Scale = new(BubbleScale);
        });
        fish.AccSwim();
    }

    /// <summary>Lets new decorations grow while the player is looking.</summary>
    void ShowNewDecorations()
    {
        foreach (var (id, decoration) in decoretions)
        {
            if (data?.getIsCahedDeco(ID, id) != true) continue;
            Run(decoration.Grow(), "a new decoration");
            data.onDecoretionsAppeared(id);
        }
    }
}
