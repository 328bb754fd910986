using Coralby.Engine;

namespace Coralby.Game.Art.Sea;

/// <summary>
/// Behind the cards the water is out of focus, all that lives in it lies under a veil of its colour, and what moves at the glass is gone.
/// </summary>
public sealed class TankCalm : Component, IFrame
{
    const float Seconds = .3f;

    readonly Image water, calm, veil;
    readonly Node[] lively;
    float done;

    internal TankCalm(Image water, Image calm, Image veil, Node[] lively)
    {
        (this.water, this.calm, this.veil, this.lively) = (water, calm, veil, lively);
        calm.Alpha = veil.Alpha = 0;
    }

    public bool IsCalm { get; set; }

    bool IsReady => calm.Picture!.IsReady && veil.Picture!.IsReady;

    void IFrame.Frame()
    {
        const float hardlySeen = .01f;
        var step = World.FrameTime / Seconds;
        // Their pictures are painted when they are first drawn; until then all stays as it is.
        if (IsCalm && !IsReady) calm.Alpha = veil.Alpha = Math.Max(done, hardlySeen);
        else Show(IsCalm ? Math.Min(1, done + step) : Math.Max(0, done - step));
    }

    void Show(float part)
    {
        calm.Alpha = veil.Alpha = part;
        if (done == part) return;
        done = part;
        water.On = done < 1;
        foreach (var node in lively) node.Active = done < 1;
    }
}
