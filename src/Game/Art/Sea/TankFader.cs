using Coralby.Engine;

namespace Coralby.Game.Art.Sea;

/// <summary>
/// Fades a tank between its usual look and the one behind the cards. Behind the cards, only the reef with the decorations is sharp, the rest of the
/// water is blurred, and the light and the plants at the glass are gone.
/// </summary>
public sealed class TankFader : Component, IUpdate
{
    const float FadeTime = .45f;

    readonly Image water;
    readonly Image[] imagesBehindCards;
    readonly AlphaGroup[] lights;
    readonly Node plants;
    float done;

    internal TankFader(Image water, Image[] imagesBehindCards, AlphaGroup[] lights, Node plants)
    {
        (this.water, this.imagesBehindCards, this.lights, this.plants) = (water, imagesBehindCards, lights, plants);
        Fade(0);
    }

    public bool IsBehindCards { get; set; }

    /// <summary>Progress of the fade: 0 = the usual look, 1 = the look behind the cards.</summary>
    public float Done => done;

    bool IsReady => Array.TrueForAll(imagesBehindCards, static image => image.Picture!.IsReady);

    void IUpdate.Update()
    {
        const float hardlySeen = .01f;
        var step = World.FrameTime / FadeTime;
        // The pictures behind the cards are painted when they are first drawn. So they are drawn almost invisibly until they are ready.
        if (IsBehindCards && !IsReady) Fade(Math.Max(done, hardlySeen));
        else Show(IsBehindCards ? Math.Min(1, done + step) : Math.Max(0, done - step));
    }

    void Fade(float alpha)
    {
        foreach (var image in imagesBehindCards) image.Alpha = alpha;
    }

    void Show(float progress)
    {
        Fade(progress);
        if (done == progress) return;
        done = progress;
        water.IsOn = plants.Active = done < 1;
        plants.PositionOffset = new(0, -Ease.InOutSine.Evaluate(done) * (Tank.Height - Tank.ForegroundTopY));
        foreach (var light in lights)
        {
            light.Alpha = 1 - done;
            light.Node.Active = done < 1;
        }
    }
}
