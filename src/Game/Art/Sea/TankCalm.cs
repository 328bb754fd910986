using Coralby.Engine;

namespace Coralby.Game.Art.Sea;

/// <summary>
/// Behind the cards the water is out of focus and veiled, fish and decorations are a little dimmed, and what moves at the glass is gone.
/// The veil is part of the water's picture, so a calm tank costs less than a lively one.
/// </summary>
public sealed class TankCalm : Component, IFrame
{
    // How much of them is left.
    const float Fish = .56f, Things = .82f;

    const float Seconds = .3f;

    readonly Image water, calm;
    readonly Node[] lively;
    readonly Group[] groups;
    float done;

    internal TankCalm(Image water, Image calm, Node[] lively, Node[] fish, Node things)
    {
        (this.water, this.calm, this.lively) = (water, calm, lively);
        groups = [.. fish.Append(things).Select(static node => node.Attach<Group>())];
        calm.Alpha = 0;
    }

    public bool IsCalm { get; set; }

    void IFrame.Frame()
    {
        const float hardlySeen = .01f;
        var step = World.FrameTime / Seconds;
        // Its picture is painted when it is first drawn; until then all stays as it is.
        if (IsCalm && !calm.Picture!.IsReady) calm.Alpha = Math.Max(done, hardlySeen);
        else Show(IsCalm ? Math.Min(1, done + step) : Math.Max(0, done - step));
    }

    void Show(float part)
    {
        calm.Alpha = part;
        if (done == part) return;
        done = part;
        water.On = done < 1;
        foreach (var node in lively) node.Active = done < 1;
        for (var i = 0; i < groups.Length; i++) groups[i].Alpha = 1 - done * (1 - (i < TankScene.Depths ? Fish : Things));
    }
}
