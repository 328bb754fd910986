using Coralby.Game.Framework;

namespace Coralby.Game.Player;

/// <summary>Remembers which one-time prompts the player has seen.</summary>
public sealed partial class InitDataCtrl : BaseRecordCtrl<InitSaveData>
{
    public override string SaveContentKey => SaveModleName.INIT_DATA;

    public bool HasShowRate => saveData.HasShowRate;

    public void MarkShowRate() => saveData.HasShowRate = true;

    /// <summary>For developers: makes all one-time prompts appear again.</summary>
    public void BD_ClearAllMark()
    {
        saveData = new();
    }
}

public sealed class InitSaveData
{
    public int Version = 1;
    public bool HasShowRate, HasShowRVTipInPlay, HasShowNotication;
}

partial class GameCtrl
{
    /// <summary>The one-time prompts that the player has seen.</summary>
    public InitDataCtrl constCtrl { get; } = new();
}
