using Coralby.Engine;

namespace Coralby.Game.Common;

// What the game itself doesn't call.
partial class AASoundMgr
{
    /// <summary>Where players by path find the template of their items, and their sounds.</summary>
    public void InitPath(string tempTemplatePath, string tempAssetsRootPath) => (templatePath, assetRootPath) = (tempTemplatePath, tempAssetsRootPath);

    public string GetAssetRootPath() => assetRootPath;

    /// <summary>Holds all that sounds now, music too.</summary>
    public void PauseAllAudio() => World.Current.Sounds.PauseAll();

    public void UnPauseAllAudio() => World.Current.Sounds.GoOnAll();

    /// <summary>Music plays on.</summary>
    public void StopAllAudio()
    {
        foreach (var item in soundItems.Concat(soundItemForLongAudioDict.Values).ToArray()) item.MyDestroy();
        soundItemForLongAudioDict.Clear();
    }
}
