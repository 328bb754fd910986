/*
 * Offers saving and restoring as methods; GetSaveProfile also updates the saved text.
 */
namespace Coralby.Game.Framework;

partial class BaseSaveCtrl
{
    public string GetSaveProfile() => SaveContent;

    public bool GetLoadProfile(string recordContent) => RecoverSaveData(recordContent);
}
