namespace Coralby.Game.Framework;

// The game doesn't use these members.
partial class BaseSaveCtrl
{
    public string GetSaveProfile() => SaveContent;

    public bool GetLoadProfile(string recordContent) => RecoverSaveData(recordContent);
}
