using Coralby.Game.Framework;

namespace Coralby.Game.Player;

/// <summary>Which prompts the player has seen that come only once.</summary>
public sealed partial class InitDataCtrl : BaseRecordCtrl<InitSaveData>
{
    public override string SaveContentKey => SaveModleName.INIT_DATA;

    public bool HasShowRate => saveData.HasShowRate;

    public void MarkShowRate() => saveData.HasShowRate = true;

    /// <summary>For developers: all of them come again.</summary>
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
    public InitDataCtrl constCtrl { get; } = new();
}
