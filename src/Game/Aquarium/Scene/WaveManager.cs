using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Aquarium;

/// <summary>Draws ripples that spread from where the water is touched.</summary>
public sealed class WaveManager : Component, IEventObserver
{
    const float RippleSeconds = 3;

    public static WaveManager? Instance => World.Current.FindService<WaveManager>();

    public OffscreenLayer Layer { get; set; } = null!;

    /// <summary>Whether ripples are shown. Developers can switch them off; tanks that open later keep the setting.</summary>
    public bool featureEnable { get; set; } = true;

    public IReadOnlyList<string> ListEventInterests() => [MessageEventName.CLICK_FISH_SCENE];

    public void HandleEvent(EventData e) => AddRipple(Input.PointerPosition);

    /// <summary>Starts a ripple at a point of the program window, in pixels.</summary>
    public void AddRipple(Vector2 from)
    {
        if (!featureEnable) return;
        var pixels = World.Screen.SizeInPixels;
        var ripple = new Ripple { Start = new(from.X / pixels.X, 1 - from.Y / pixels.Y) };
        Layer.Add(ripple);
        Node.TweenValue(0, RippleSeconds, RippleSeconds, time =>
        {
            ripple.Time = time;
            Layer.MarkChanged();
        }).Ease(Ease.Linear).Then(() => Layer.Remove(ripple));
    }

    protected override void Enabled()
    {
        featureEnable = Instance?.featureEnable ?? true;
        World.SetService(this);
        GameMain.Event.RegisterObserver(this);
    }

    protected override void Disabled() => GameMain.Event.RemoveObserver(this);
}
