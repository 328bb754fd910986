using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>A controller whose saved state is a single object.</summary>
public abstract class BaseRecordCtrl<TRecord> : BaseSaveCtrl where TRecord : class, new()
{
    protected TRecord saveData = new();

    static BaseRecordCtrl() => Json.WarmUp<TRecord>();

    /// <summary>Creates the saved data of a new player.</summary>
    protected virtual TRecord InitRecord() => new();

    protected override string SaveProfile() => Json.Write(saveData);

    protected override bool LoadProfile(string recordContent)
    {
        if (recordContent == "") saveData = InitRecord();
        else if (Json.Read<TRecord>(recordContent) is { } record) saveData = record;
        else return false;
        return true;
    }
}
