using Coralby.Engine;

namespace Coralby.Game.Common;

// Members that only previews or planned features need.
partial class AASoundMgr
{
    /// <summary>Sets the path of the item template, and the folder of the sounds. Only a manager that loads sounds by their paths uses them.</summary>
    public void InitPath(string tempTemplatePath, string tempAssetsRootPath) => (templatePath, assetRootPath) = (tempTemplatePath, tempAssetsRootPath);

    public string GetAssetRootPath() => assetRootPath;

    /// <summary>Pauses everything that is playing, including music.</summary>
    public void PauseAllAudio() => World.Current.Sounds.PauseAll();

    public void UnPauseAllAudio() => World.Current.Sounds.ResumeAll();

    /// <summary>Stops all sound effects, but not the music.</summary>
    public void StopAllAudio()
    {
        foreach (var item in soundItems.Concat(soundItemForLongAudioDict.Values).ToArray()) item.MyDestroy();
        soundItemForLongAudioDict.Clear();
    }
}
