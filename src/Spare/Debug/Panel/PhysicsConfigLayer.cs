/*
 * Builds a debug panel with one slider row for each physics value. Build passes AddRow a getter
 * and a change handler, so the row itself doesn't know where values live. Starting values are read
 * from PhysicsConfigMgr.Config, while slider changes are written to PhysicsConfigMgr.ShowConfig.
 * Both paths check IsTunable and then use GetFieldReference to find the field.
 */
using System.Globalization;
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Screens;

namespace Coralby.Game.Debug;

/// <summary>The adjustable physics values, in the order of the panel's rows.</summary>
public enum PhysicsConfigType
{
    GravityScale, Bounciness, Friction, ForceWhenShuffle, LinearDrag, AngularDrag, TumblerSafeAngle, TumblerAdjustSpeed, MaxMotionLess, MaxAngularLess,
    AcceleationXOffset, LinerDragWithBottom, AcceleationYOffset, AcceleationYMax, BallShockTime,
}

/// <summary>One slider for each physics value. Only debug builds let it change anything.</summary>
public sealed class PhysicsConfigLayer : Component
{
    public static PhysicsConfigLayer Build(Node parent)
    {
        var layer = new PhysicsConfigLayer();
        var panel = parent.Panel(730, 1010);
        panel.Name = nameof(PhysicsConfigLayer);
        var column = panel.Column(6);
        // BallShockTime is the exclusive end of the loop, so it gets no row. The maximum of 1
        // makes each slider's fraction equal to the physics value.
        for (var type = PhysicsConfigType.GravityScale; type < PhysicsConfigType.BallShockTime; type++)
            AddRow(column, type, 1, layer.GetValueByType, GameBuildSettings.IsDebug ? layer.OnSlideValueChanged : static (_, _, _) => { });
        return panel.Attach(layer);
    }

    /// <summary>Adds a row with the name of a physics value, a slider from 0 to <paramref name="max"/> and the value itself.</summary>
    public static void AddRow(Node column, PhysicsConfigType type, float max, Func<PhysicsConfigType, float> getValue,
        Action<PhysicsConfigType, float, Text> onValueChanged)
    {
        var row = column.Box(680, 62, name: type.ToString());
        row.Text(type.ToString(), 250, x: -210, size: 22, align: Alignment.Left);
        var value = row.Text("", 100, x: 285, size: 22);
        var slider = row.Slider(300, 70);
        slider.Value = getValue(type) / max;
        // Called by hand because Changed has no handler yet. In a debug build this fills the label
        // and copies the starting value to ShowConfig; otherwise the handler is empty and the
        // label stays blank.
        onValueChanged(type, slider.Value * max, value);
        slider.Changed += fraction => onValueChanged(type, fraction * max, value);
    }

    public float GetValueByType(PhysicsConfigType type) => IsTunable(type) ? GetFieldReference(PhysicsConfigMgr.Config, type) : 0;

    public void OnSlideValueChanged(PhysicsConfigType type, float value, Text label)
    {
        label.PlainText = value.ToString(CultureInfo.InvariantCulture);
        if (IsTunable(type)) GetFieldReference(PhysicsConfigMgr.ShowConfig, type) = value;
    }

    /// <summary>
    /// GetFieldReference relies on this bound: its default case would map BallShockTime to
    /// acceleYAngular as well. A value inserted between AcceleationYMax and BallShockTime would get
    /// a row, but it would read 0 and change nothing until this bound moves.
    /// </summary>
    static bool IsTunable(PhysicsConfigType type) => GameBuildSettings.IsDebug && type <= PhysicsConfigType.AcceleationYMax;

    /// <summary>
    /// Returns a reference rather than a copy, so one switch serves both reading and assignment. A
    /// new value placed before AcceleationYMax needs its own case, or its slider changes
    /// acceleYAngular.
    /// </summary>
    static ref float GetFieldReference(PhysicsConfig config, PhysicsConfigType type)
    {
        switch (type)
        {
            case PhysicsConfigType.GravityScale: return ref config.gravityScale;
            case PhysicsConfigType.Bounciness: return ref config.bounciness;
            case PhysicsConfigType.Friction: return ref config.friction;
            case PhysicsConfigType.ForceWhenShuffle: return ref config.forceWhenShuffle;
            case PhysicsConfigType.LinearDrag: return ref config.linearDrag;
            case PhysicsConfigType.AngularDrag: return ref config.angularDrag;
            case PhysicsConfigType.TumblerSafeAngle: return ref config.tumblerSafeAngle;
            case PhysicsConfigType.TumblerAdjustSpeed: return ref config.tumblerAdjustSpeed;
            // This row changes hardValue, despite its name. No row changes the field maxMotionLess.
            case PhysicsConfigType.MaxMotionLess: return ref config.hardValue;
            case PhysicsConfigType.MaxAngularLess: return ref config.maxAngularLess;
            case PhysicsConfigType.AcceleationXOffset: return ref config.acceleX;
            case PhysicsConfigType.LinerDragWithBottom: return ref config.linerDragWithBottom;
            case PhysicsConfigType.AcceleationYOffset: return ref config.acceleY;
            default: return ref config.acceleYAngular;
        }
    }
}
