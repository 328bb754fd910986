using Coralby.Engine;

namespace Coralby.Game.Config;

/// <summary>Physics values that developers can adjust in a panel.</summary>
public sealed class PhysicsConfig
{
    public float gravityScale, friction, bounciness, linearDrag, angularDrag, forceWhenShuffle, tumblerSafeAngle, tumblerAdjustSpeed;
    public float maxMotionLess, maxAngularLess, linerDragWithBottom, highMotionSpeed, highAngularSpeed, acceleX, acceleY, acceleYAngular, hardValue;
    public string description = "";

    public PhysicsConfig Clone() => (PhysicsConfig)MemberwiseClone();
}

/// <summary>Holds the adjustable physics values and their defaults.</summary>
public sealed class PhysicsConfigMgr
{
    PhysicsConfig? config;
    PhysicsConfig defaultConfig = new();
    PhysicsConfig tempDefaultConfig = new();
    bool showDefaultState;

    static PhysicsConfigMgr Current => World.Current.GetService<PhysicsConfigMgr>();

    public static PhysicsConfig Config => Current.GetOrLoad(manager => manager.defaultConfig);

    /// <summary>The values that the physics panel shows and changes. The defaults are shown as a copy, so changes to them are lost.</summary>
    public static PhysicsConfig ShowConfig => Current.GetOrLoad(manager => manager.tempDefaultConfig);

    public static bool showDefault
    {
        get => Current.showDefaultState;
        set
        {
            Current.showDefaultState = value;
            if (value) Current.tempDefaultConfig = Current.defaultConfig.Clone();
        }
    }

    public static void LoadDictData() => LoadConfig();

    public static void LoadConfig()
    {
        Current.config = GetFileConfig();
        Current.defaultConfig = Current.config.Clone();
    }

    public static PhysicsConfig GetFileConfig() => new();

    PhysicsConfig GetOrLoad(Func<PhysicsConfigMgr, PhysicsConfig> getDefaults)
    {
        if (config == null) LoadConfig();
        return showDefaultState ? getDefaults(this) : config!;
    }
}
