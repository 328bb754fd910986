using Coralby.Engine;

namespace Coralby.Game.Effects;

/// <summary>A piece of an effect: its path below the effect's node, and the seconds until it is shown.</summary>
public sealed record WaitCellData(string ItemName, float WaitTime);

/// <summary>Plays the pieces of an effect one after the other, each time the effect is shown.</summary>
public sealed class EffectWaitActive : Component
{
    sealed record PlayCellData(AnimationPlayer? tempAnim, Effect? tempPartic, float WaitTime)
    {
        public bool PlayFinish { get; set; }
    }

    readonly List<PlayCellData> AllPlayCellInfo = [];
    Routine? playbackRoutine;

    /// <summary>
    /// Whether the cells start after their own delays. If not, animation clips of the effect start them through <see cref="PlayArray1"/>.
    /// </summary>
    public bool UseTime { get; set; } = true;

    public List<WaitCellData> AllCellInfo { get; init; } = [];

    public void SetData()
    {
        AllPlayCellInfo.Clear();
        foreach (var cell in AllCellInfo)
            if (Node.Find(cell.ItemName) is { } node) AllPlayCellInfo.Add(new(node.Get<AnimationPlayer>(), node.Get<Effect>(), cell.WaitTime));
    }

    public void PlayArray1(int index)
    {
        var cell = AllPlayCellInfo[index];
        if (cell.PlayFinish) return;
        cell.PlayFinish = true;
        if (cell.tempAnim?.All.FirstOrDefault() is { } first)
        {
            cell.tempAnim.Node.Active = true;
            cell.tempAnim.Play(first.Name);
        }
        if (cell.tempPartic == null) return;
        cell.tempPartic.Node.Active = true;
        cell.tempPartic.Restart();
    }

    public void CleanPlayState()
    {
        foreach (var cell in AllPlayCellInfo) cell.PlayFinish = false;
    }

    protected override void Enabled()
    {
        SetData();
        playbackRoutine?.Stop();
        if (UseTime) playbackRoutine = Run(Play());
    }

    protected override void Disabled() => CleanPlayState();

    IEnumerator<Wait> Play()
    {
        var time = 0f;
        while (AllPlayCellInfo.Exists(static cell => !cell.PlayFinish))
        {
            time += World.FrameTime;
            for (var i = AllPlayCellInfo.Count - 1; i >= 0; i--)
                if (time > AllPlayCellInfo[i].WaitTime) PlayArray1(i);
            yield return Wait.EndOfFrame;
        }
    }
}
