using Coralby.Engine;

namespace Coralby.Game.Art.Sea;

/// <summary>
/// Fades a tank to its calm look behind the cards, and back. When it is calm, the water is out of focus except for a sharp reef with
/// the decorations, the light at the glass is off, and the plants there have sunk below the window.
/// </summary>
public sealed class TankFader : Component, IUpdate
{
    const float FadeTime = .45f;

    readonly Image water;
    readonly Image[] calmImages;
    readonly AlphaGroup[] lights;
    readonly Node plants;
    float done;

    internal TankFader(Image water, Image[] calmImages, AlphaGroup[] lights, Node plants)
    {
        (this.water, this.calmImages, this.lights, this.plants) = (water, calmImages, lights, plants);
        Fade(0);
    }

    public bool IsCalm { get; set; }

    /// <summary>How far the tank has changed: 0 = lively, 1 = calm.</summary>
    public float Done => done;

    bool IsReady => Array.TrueForAll(calmImages, static image => image.Picture!.IsReady);

    void IUpdate.Update()
    {
        const float hardlySeen = .01f;
        var step = World.FrameTime / FadeTime;
        // The calm pictures are painted when they are first drawn. So they are drawn almost invisibly until they are ready.
        if (IsCalm && !IsReady) Fade(Math.Max(done, hardlySeen));
        else Show(IsCalm ? Math.Min(1, done + step) : Math.Max(0, done - step));
    }

    void Fade(float part)
    {
        foreach (var image in calmImages) image.Alpha = part;
    }

    void Show(float part)
    {
        Fade(part);
        if (done == part) return;
        done = part;
        water.IsOn = plants.Active = done < 1;
        plants.PositionOffset = new(0, -Ease.InOutSine.At(done) * (Tank.Height - Tank.ForegroundTop));
        foreach (var light in lights)
        {
            light.Alpha = 1 - done;
            light.Node.Active = done < 1;
        }
    }
}
