/*
 * Computes the wheel's angle from the time spent in the current phase. Begin sets the target and
 * enters the first phase; Update then adds time, lets Enter step through the phases that have
 * elapsed, and applies the current formula. Enter builds each start angle on the one before, so
 * the phases must follow the order of the enum.
 */
using Coralby.Engine;

namespace Coralby.Game.MiniGames;

// Moves the wheel: it speeds up, turns at full speed, slows down until a fixed distance is left, and eases out. In degrees and seconds.
partial class TurnTableCtrl
{
    const float SPEED_UP_TARGET = 1080, SPEED_UP_TIME = 1, HighSpeedTime = 2, SLOW_DOWN_TIME = 3, SLOW_DOWN_FIX_SPEED = 150, SLOW_DOWN_LEN = 260;
    const int WHEEL_ITEM = 6, WHEEL_ITEM_ANGLE = 360 / WHEEL_ITEM, MaxStopJitterDegrees = 20;

    /// <summary>The angle to which the wheel turns when the window opens.</summary>
    const float StartAngle = 30;

    TURN_TABLE_STATE currentState;
    float currentRotation, timer, phaseStartRotation, endRotation, targetRotation, slowDownToFixSpeedAcc;

    public TURN_TABLE_STATE GetState() => currentState;

    public float GetRotation() => currentRotation;

    /// <summary>Turns the wheel to its start angle when the window opens. After that, the wheel can be spun.</summary>
    public void Tween(Node wheel)
    {
        Reset();
        currentState = TURN_TABLE_STATE.TWEEN;
        wheel.RotateTo(StartAngle, .5f).Then(() => (currentState, currentRotation) = (TURN_TABLE_STATE.NONE, StartAngle));
    }

    public void Update(float seconds)
    {
        if (currentState is TURN_TABLE_STATE.NONE or TURN_TABLE_STATE.TWEEN or TURN_TABLE_STATE.ROTATION_STOP) return;
        timer += seconds;
        // Leftover time carries into the next phase, so one long frame can cross several.
        // ROTATION_STOP lasts 0 seconds; without the second check, leftover time would push the
        // state past the last enum value.
        while (timer > PhaseDuration && currentState != TURN_TABLE_STATE.ROTATION_STOP)
        {
            timer -= PhaseDuration;
            Enter(currentState + 1);
        }
        var t = timer;
        currentRotation = currentState switch
        {
            TURN_TABLE_STATE.ROTATION_BEGIN => phaseStartRotation + SPEED_UP_TARGET * t * t / 2,
            TURN_TABLE_STATE.ROTATION_HIGH => phaseStartRotation + SPEED_UP_TARGET * t,
            TURN_TABLE_STATE.ROTATION_SLOWDOWN_TO_FIXSPEED => phaseStartRotation + SPEED_UP_TARGET * t - slowDownToFixSpeedAcc * t * t / 2,
            TURN_TABLE_STATE.ROTATION_SLOWDOWN => phaseStartRotation + (1 + MathF.Pow(t / SLOW_DOWN_TIME - 1, 3)) * SLOW_DOWN_LEN,
            _ => endRotation,
        };
    }

    float PhaseDuration => currentState switch
    {
        TURN_TABLE_STATE.ROTATION_BEGIN => SPEED_UP_TIME,
        TURN_TABLE_STATE.ROTATION_HIGH => HighSpeedTime,
        TURN_TABLE_STATE.ROTATION_SLOWDOWN_TO_FIXSPEED => (SPEED_UP_TARGET - SLOW_DOWN_FIX_SPEED) / slowDownToFixSpeedAcc,
        TURN_TABLE_STATE.ROTATION_SLOWDOWN => SLOW_DOWN_TIME,
        _ => 0,
    };

    void Begin(int segmentIndex)
    {
        // The centre of a 1-based segment: 1 gives 60 + 30 = 90, and 6 gives 390, which is brought
        // below 360 later.
        targetRotation = segmentIndex * WHEEL_ITEM_ANGLE + WHEEL_ITEM_ANGLE / 2;
        timer = 0;
        Enter(TURN_TABLE_STATE.ROTATION_BEGIN);
    }

    void Enter(TURN_TABLE_STATE state)
    {
        currentState = state;
        switch (state)
        {
            case TURN_TABLE_STATE.ROTATION_BEGIN: phaseStartRotation = StartAngle; break;
            case TURN_TABLE_STATE.ROTATION_HIGH: phaseStartRotation += SPEED_UP_TARGET * SPEED_UP_TIME / 2; break;
            case TURN_TABLE_STATE.ROTATION_SLOWDOWN_TO_FIXSPEED:
                phaseStartRotation += SPEED_UP_TARGET * HighSpeedTime;
                // Next excludes its upper bound, so the jitter is -20 to 19 and stays within the
                // 30 degrees on either side of the centre.
                var rest = (targetRotation + World.Current.Random.Next(-MaxStopJitterDegrees, MaxStopJitterDegrees)) % 360;
                // Whole turns so far, plus the rest and two more turns. From 30 + 540 + 2160 =
                // 2730, segment 1 without jitter ends at 2520 + 90 + 720 = 3330.
                endRotation = phaseStartRotation - phaseStartRotation % 360 + rest + 720;
                // Braking from 1080 to 150 over the distance before the last 260 degrees: 3330 -
                // 2730 - 260 = 340 gives about 1682, or 0.55 seconds. PhaseDuration divides by
                // this, so it must be set on entry.
                slowDownToFixSpeedAcc =
                    (SPEED_UP_TARGET * SPEED_UP_TARGET - SLOW_DOWN_FIX_SPEED * SLOW_DOWN_FIX_SPEED) / (2 * (endRotation - phaseStartRotation - SLOW_DOWN_LEN));
                break;
            case TURN_TABLE_STATE.ROTATION_SLOWDOWN: phaseStartRotation = endRotation - SLOW_DOWN_LEN; break;
            case TURN_TABLE_STATE.ROTATION_SLOWTOSTOP: Enter(TURN_TABLE_STATE.ROTATION_STOP); break;
            case TURN_TABLE_STATE.ROTATION_STOP: SaveSpinCounts(); break;
        }
    }
}
