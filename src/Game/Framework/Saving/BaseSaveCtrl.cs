using Coralby.Game.Player;

namespace Coralby.Game.Framework;

/// <summary>A controller whose state is saved. What a subclass sets up after the base's Init may rely on the restored state.</summary>
public abstract partial class BaseSaveCtrl : ISaveDelegate
{
    protected GameCtrl gameCtrl = null!;

    public abstract string SaveContentKey { get; }

    /// <summary>Set it whenever the saved state changes.</summary>
    public virtual bool IsNeedSave { get; set; }

    public virtual string SaveContent
    {
        get
        {
            IsNeedSave = false;
            return SaveProfile();
        }
    }

    public virtual void Init(GameCtrl gameController)
    {
        gameCtrl = gameController;
        InitSaveInterface();
    }

    public virtual void InitSaveInterface()
    {
        IsNeedSave = false;
        SaveLoadMgr.Instance.RegisterAutoSave(this);
    }

    public virtual bool RecoverSaveData(string recordContent)
    {
        // A fresh record is saved too: what changes later can be told from it.
        IsNeedSave = recordContent == "";
        return LoadProfile(recordContent);
    }

    protected abstract string SaveProfile();

    /// <inheritdoc cref="ISaveDelegate.RecoverSaveData"/>
    protected abstract bool LoadProfile(string recordContent);
}
