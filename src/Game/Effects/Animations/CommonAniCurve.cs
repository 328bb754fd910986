using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Effects;

/// <summary>The library of animation curves, by name. It exists for the whole run of the program.</summary>
public sealed partial class CommonAniCurve : Component
{
    sealed class InstanceHolder { public CommonAniCurve? Instance; }

    static readonly Ease linearCurve = new Curve((0, 0), (1, 1));

    /// <summary>Curves that the UI animation table and some screens use by name.</summary>
    public List<AnimationCurveInfo> uiCurveLib { get; init; } = [];

    /// <summary>Curves of the card table, each named after its setting.</summary>
    public List<AnimationCurveInfo> inGameCurveLib { get; init; } = [];

    public List<AnimationCurveForFlyItem> flyItemCurveLib { get; init; } = [];

    public AnimationCurveForMultiItem flyMultiItemsCoin { get; init; } = new(90, 70, 0.05f);

    public AnimationCurveForRotation flyStarRotationData { get; init; } = new(0, true, linearCurve);

    /// <summary>The curve library, which is loaded when the game starts. Earlier access starts loading it, and may return null.</summary>
    public static CommonAniCurve? Instance
    {
        get
        {
            CreateInstance();
            var held = World.Current.GetService<InstanceHolder>();
            if (held.Instance.Exists()) return held.Instance;
            Debugger.LogDError("The animation curves were asked for before they were loaded.");
            return null;
        }
    }

    public static bool IsLoaded => World.Current.GetService<InstanceHolder>().Instance.Exists();

    public static void CreateInstance()
    {
        var held = World.Current.GetService<InstanceHolder>();
        if (held.Instance.Exists()) return;
        AAStageObjectPool.GetStageObjectByKey(nameof(CommonAniCurve), node =>
        {
            if (node == null) return;
            node.SurvivesSceneChange = true;
            node.SetParent(World.Current.Root);
            held.Instance = node.Get<CommonAniCurve>();
        });
    }

    /// <summary>Whether the UI animation table may use a curve of this name.</summary>
    public static bool HasCurve(string curve) => Ease.Find(curve) != null || Array.Exists(uiAnimationCurves, info => info.Key == curve);

    /// <summary>Returns the curve with exactly this name, or the linear one if there is none.</summary>
    public Ease GetUIAnimationCurve(string key) => Find(uiCurveLib, key);

    /// <inheritdoc cref="GetUIAnimationCurve"/>
    public Ease GetInGameAnimationCurve(string key) => Find(inGameCurveLib, key);

    /// <summary>Returns the flight settings of an icon. An icon that isn't in the list uses those of the first one.</summary>
    public AnimationCurveForFlyItem? GetFlyItemCurveDataByName(string name)
    {
        foreach (var set in flyItemCurveLib)
            if (set.flyItemName == name) return set;
        Debugger.LogDError($"There is no flight curve {name}; the first one is taken.");
        return flyItemCurveLib.Count > 0 ? flyItemCurveLib[0] : null;
    }

    static Ease Find(List<AnimationCurveInfo> curves, string key)
    {
        foreach (var info in curves)
            if (info.Key == key) return info.Curve;
        return linearCurve;
    }
}
