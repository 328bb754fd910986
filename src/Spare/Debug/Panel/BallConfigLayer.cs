/*
 * Builds a debug panel with one slider row for each setting from First to BallShockTime.
 * PhysicsConfigLayer.AddRow creates the rows and receives the layer's two methods as callbacks,
 * one to read a value and one to take a change. The layer keeps no slider values itself: the
 * vibration time lives in the phone object that Build receives.
 */
using System.Globalization;
using Coralby.Engine;
using Coralby.Game.Screens;
using Coralby.Game.Services;

namespace Coralby.Game.Debug;

/// <summary>Sliders for the settings at the end of <see cref="PhysicsConfigType"/>. Only the length of a phone's vibration has an effect.</summary>
public sealed class BallConfigLayer : Component
{
    const PhysicsConfigType First = PhysicsConfigType.AcceleationYOffset;
    const float MaxVibrationMilliseconds = 100;

    PlatformUtilAndroid phone = null!;

    public Image? Normal { get; private set; }

    public Image? Choose { get; private set; }

    public static BallConfigLayer Build(Node parent, PlatformUtilAndroid phone)
    {
        var panel = parent.Panel(730, 330);
        panel.Name = nameof(BallConfigLayer);
        var layer = panel.Attach(new BallConfigLayer { phone = phone });
        var column = panel.Column(6);
        // The loop follows the numeric order of the enum, so a member placed between First and
        // BallShockTime gets a row too. All rows share the same maximum.
        for (var type = First; type <= PhysicsConfigType.BallShockTime; type++)
            PhysicsConfigLayer.AddRow(column, type, MaxVibrationMilliseconds, layer.GetValueByType, layer.OnSlideValueChanged);
        return layer;
    }

    public float GetValueByType(PhysicsConfigType type) => type == PhysicsConfigType.BallShockTime ? phone.ShockTime : 0;

    public void OnSlideValueChanged(PhysicsConfigType type, float value, Text label)
    {
        label.PlainText = value.ToString(CultureInfo.InvariantCulture);
        // The cast cuts off the fraction: at 37.9 the label shows 37.9, but the phone gets 37.
        if (type == PhysicsConfigType.BallShockTime) phone.ShockTime = (long)value;
    }

    public void OnNormalClick(Image image) => Normal = image;
    public void OnChooseClick(Image image) => Choose = image;
    public Picture? GetNormalSprite() => Normal?.Picture;
    public Picture? GetChooseSprite() => Choose?.Picture;
}
