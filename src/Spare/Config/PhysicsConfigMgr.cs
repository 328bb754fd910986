using Coralby.Engine;

namespace Coralby.Game.Config;

/// <summary>Values that the developers' physics panel tunes.</summary>
public sealed class PhysicsConfig
{
    public float gravityScale, friction, bounciness, linearDrag, angularDrag, forceWhenShuffle, tumblerSafeAngle, tumblerAdjustSpeed;
    public float maxMotionLess, maxAngularLess, linerDragWithBottom, highMotionSpeed, highAngularSpeed, acceleX, acceleY, acceleYAngular, hardValue;
    public string description = "";

    public PhysicsConfig Clone() => (PhysicsConfig)MemberwiseClone();
}

/// <summary>Keeps the tuned values and their defaults.</summary>
public sealed class PhysicsConfigMgr
{
    PhysicsConfig? config;
    PhysicsConfig defaultConfig = new();
    PhysicsConfig tempDefaultConfig = new();
    bool showDefaultState;

    static PhysicsConfigMgr Here => World.Current.Service<PhysicsConfigMgr>();

    public static PhysicsConfig Config => Here.Loaded(here => here.defaultConfig);

    /// <summary>The values that the panel changes. While it shows the defaults, they are a copy, and changes are lost.</summary>
    public static PhysicsConfig ShowConfig => Here.Loaded(here => here.tempDefaultConfig);

    public static bool showDefault
    {
        get => Here.showDefaultState;
        set
        {
            Here.showDefaultState = value;
            if (value) Here.tempDefaultConfig = Here.defaultConfig.Clone();
        }
    }

    public static void LoadDictData() => LoadConfig();

    public static void LoadConfig()
    {
        Here.config = GetFileConfig();
        Here.defaultConfig = Here.config.Clone();
    }

    public static PhysicsConfig GetFileConfig() => new();

    PhysicsConfig Loaded(Func<PhysicsConfigMgr, PhysicsConfig> defaults)
    {
        if (config == null) LoadConfig();
        return showDefaultState ? defaults(this) : config!;
    }
}
