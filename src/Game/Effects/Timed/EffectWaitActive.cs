using Coralby.Engine;

namespace Coralby.Game.Effects;

/// <summary>A piece of an effect, by its path below the effect, and when its turn comes.</summary>
public sealed record WaitCellData(string ItemName, float WaitTime);

/// <summary>Shows the pieces of an effect one after the other, anew each time it is shown.</summary>
public sealed class EffectWaitActive : Component
{
    sealed record PlayCellData(Clips? Anim, Effect? Particles, float WaitTime)
    {
        public bool PlayFinish { get; set; }
    }

    readonly List<PlayCellData> allPlayCellInfo = [];
    Routine? timing;

    /// <summary>Off, clips of the effect play the pieces through <see cref="PlayArray1"/>.</summary>
    public bool UseTime { get; set; } = true;

    public List<WaitCellData> AllCellInfo { get; init; } = [];

    public void SetData()
    {
        allPlayCellInfo.Clear();
        foreach (var cell in AllCellInfo)
            if (Node.Find(cell.ItemName) is { } node) allPlayCellInfo.Add(new(node.Get<Clips>(), node.Get<Effect>(), cell.WaitTime));
    }

    public void PlayArray1(int i)
    {
        var cell = allPlayCellInfo[i];
        if (cell.PlayFinish) return;
        cell.PlayFinish = true;
        if (cell.Anim?.All.FirstOrDefault() is { } first)
        {
            cell.Anim.Node.Active = true;
            cell.Anim.Play(first.Name);
        }
        if (cell.Particles == null) return;
        cell.Particles.Node.Active = true;
        cell.Particles.Restart();
    }

    public void CleanPlayState()
    {
        foreach (var cell in allPlayCellInfo) cell.PlayFinish = false;
    }

    protected override void Enabled()
    {
        SetData();
        timing?.Stop();
        if (UseTime) timing = Run(Play());
    }

    protected override void Disabled() => CleanPlayState();

    IEnumerator<Wait> Play()
    {
        var time = 0f;
        while (allPlayCellInfo.Exists(static cell => !cell.PlayFinish))
        {
            time += World.FrameTime;
            for (var i = allPlayCellInfo.Count - 1; i >= 0; i--)
                if (time > allPlayCellInfo[i].WaitTime) PlayArray1(i);
            yield return Wait.EndOfFrame;
        }
    }
}
