using Coralby.Game.Player;

namespace Coralby.Game.Framework;

/// <summary>A controller whose state is saved. Once base.Init has returned, a subclass can rely on the restored state.</summary>
public abstract partial class BaseSaveCtrl : ISaveDelegate
{
    protected GameCtrl gameCtrl = null!;

    public abstract string SaveContentKey { get; }

    string savedContent = "";

    /// <summary>Whether the state differs from what was last saved. The two are compared, so changes needn't be marked.</summary>
    public bool IsNeedSave => SaveProfile() != savedContent;

    public virtual string SaveContent => savedContent = SaveProfile();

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
        // Keeps the stored text, not that of the restored state. A new player has no stored text, so the state counts as changed and is saved.
        savedContent = recordContent;
        return LoadProfile(recordContent);
    }

    protected abstract string SaveProfile();

    /// <inheritdoc cref="ISaveDelegate.RecoverSaveData"/>
    protected abstract bool LoadProfile(string recordContent);
}
