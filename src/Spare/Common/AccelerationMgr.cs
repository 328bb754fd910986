using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Common;

public enum DeviceLeanType { None, Left, Right, Forward, Back }

/// <summary>Converts the tilt of a device into the direction of gravity.</summary>
public sealed class AccelerationMgr : HostSingleton<AccelerationMgr>, IUpdate, IFixedUpdate
{
    const float DEFAULT_GRAVITY_SCALE = 9.81f, TiltThreshold = 3.35f;

    /// <summary>Gravity is turned towards straight down by the fraction acceleY if it is at most acceleYAngular degrees away from it.</summary>
    const float acceleYAngular = 145, acceleY = 0.5f;

    /// <summary>Sideways values below this count as 0. No real device reaches it, so there is no sideways gravity.</summary>
    const float acceleX = 10;

    const float ShuffleScaleBaseValue = 0.7f;

    float timeForDisableDeviceAccerate;
    bool isDeviceAccerateDisabledForAWhile, isGravityUpsideDown;

    public bool DeviceAccelerationEnable { get; set; } = true;

    /// <summary>Returns the device's acceleration in multiples of the earth's gravity. A desktop always stands upright.</summary>
    public Func<Vector3> ReadAcceleration { get; set; } = static () => -Vector3.UnitY;

    public Vector2 Gravity { get; private set; } = new(0, -DEFAULT_GRAVITY_SCALE);

    public void Init() => Debugger.LogDFormat("gravity<{0},{1}>", Gravity.X, Gravity.Y);

    /// <summary>Whether the current step of the tutorial needs gravity to point straight down. None does.</summary>
    public static bool CurrentGuideNeedUseDefaultAcceleration() => false;

    /// <summary>
    /// Ignores the device's tilt for some seconds, or until it is enabled again if the duration is 0. isUpsideDown reverses gravity until the next call.
    /// </summary>
    public void DisableDeviceAccerateInLevel(float duration, bool isUpsideDown) =>
        (timeForDisableDeviceAccerate, isDeviceAccerateDisabledForAWhile, isGravityUpsideDown) = (duration, true, isUpsideDown);

    public void EnableDeviceAccerateEnableInLevel() => (isDeviceAccerateDisabledForAWhile, timeForDisableDeviceAccerate) = (false, 0);

    public void Update()
    {
        if (!isDeviceAccerateDisabledForAWhile || timeForDisableDeviceAccerate <= 0) return;
        timeForDisableDeviceAccerate -= World.FrameTime;
        isDeviceAccerateDisabledForAWhile = timeForDisableDeviceAccerate > 0;
    }

    public void FixedUpdate() => UpdatePhysic2DGravity();

    public void UpdatePhysic2DGravity()
    {
        var pull = GetCurrentAcceleration();
        Gravity = new(pull.X, pull.Y);
    }

    public Vector3 GetCurrentAcceleration()
    {
        var pull = -Vector3.UnitY;
        if (DeviceAccelerationEnable && !isDeviceAccerateDisabledForAWhile)
        {
            pull = ReadAcceleration();
            if (Math.Abs(pull.X) < acceleX) pull.X = 0;
            pull = GetAccelerationAfterAdapater(pull);
        }
        return pull * (isGravityUpsideDown ? -DEFAULT_GRAVITY_SCALE : DEFAULT_GRAVITY_SCALE);
    }

    /// <summary>Turns the gravity vector half-way towards straight down, unless the device is held nearly upside down.</summary>
    public static Vector3 GetAccelerationAfterAdapater(Vector3 curValue)
    {
        var length = curValue.Length();
        var angle = length == 0 ? 0 : MathF.Acos(Math.Clamp(-curValue.Y / length, -1, 1));
        if (angle > float.DegreesToRadians(acceleYAngular)) return curValue;
        if (angle < 0.001f) return Vector3.Lerp(curValue, -Vector3.UnitY, acceleY);
        var direction = (curValue / length * MathF.Sin((1 - acceleY) * angle) - Vector3.UnitY * MathF.Sin(acceleY * angle)) / MathF.Sin(angle);
        return direction * float.Lerp(length, 1, acceleY);
    }

    public DeviceLeanType GetDeviceLeanType() =>
        Math.Abs(Gravity.X) < TiltThreshold ? DeviceLeanType.None : Gravity.X > 0 ? DeviceLeanType.Right : DeviceLeanType.Left;

    public float GetCurrentGravityScale() => float.Lerp(ShuffleScaleBaseValue, 1, Math.Abs(ReadAcceleration().Y));
}
