namespace Coralby.Game.Framework;

// What the game itself doesn't call.
partial class BaseSaveCtrl
{
    public string GetSaveProfile() => SaveContent;

    public bool GetLoadProfile(string recordContent) => RecoverSaveData(recordContent);
}
