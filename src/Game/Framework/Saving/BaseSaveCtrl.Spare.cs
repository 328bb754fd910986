namespace Coralby.Game.Framework;

// Unused by the game itself.
partial class BaseSaveCtrl
{
    public string GetSaveProfile() => SaveContent;

    public bool GetLoadProfile(string recordContent) => RecoverSaveData(recordContent);
}
