using Coralby.Game.Player;

namespace Coralby.Game.Framework;

/// <summary>A controller whose state is saved. What a subclass sets up after the base's Init may rely on the restored state.</summary>
public abstract partial class BaseSaveCtrl : ISaveDelegate
{
    protected GameCtrl gameCtrl = null!;

    public abstract string SaveContentKey { get; }

    string saved = "";

    /// <summary>True when the state differs from what was last saved. Nothing has to mark a change.</summary>
    public bool IsNeedSave => SaveProfile() != saved;

    public virtual string SaveContent => saved = SaveProfile();

    public virtual void Init(GameCtrl gameController)
    {
        gameCtrl = gameController;
        InitSaveInterface();
    }

    public virtual void InitSaveInterface()
    {
        SaveLoadMgr.Instance.RegisterAutoSave(this);
    }

    public virtual bool RecoverSaveData(string recordContent)
    {
        // A fresh record is saved too: what changes later can be told from it.
        saved = recordContent;
        return LoadProfile(recordContent);
    }

    protected abstract string SaveProfile();

    /// <inheritdoc cref="ISaveDelegate.RecoverSaveData"/>
    protected abstract bool LoadProfile(string recordContent);
}
