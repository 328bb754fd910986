namespace Coralby.Game.Framework;

// Members that only previews or planned features need.
partial class BaseSaveCtrl
{
    public string GetSaveProfile() => SaveContent;

    public bool GetLoadProfile(string recordContent) => RecoverSaveData(recordContent);
}
