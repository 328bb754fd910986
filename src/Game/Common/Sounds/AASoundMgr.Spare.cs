using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Common;

partial class AASoundMgr
{
    /// <summary>Sets the path of the item template, and the folder of the sounds. Only a manager that loads sounds by their paths uses them.</summary>
    public void InitPath(string tempTemplatePath, string tempAssetsRootPath) => (templatePath, assetRootPath) = (tempTemplatePath, tempAssetsRootPath);

    public string GetAssetRootPath() => assetRootPath;

    /// <param name="intermission">Seconds that must have passed since this sound last started. Otherwise it isn't played.</param>
    public void PlayAudio(string soundName, float intermission)
    {
        // The device's clock may have been set back.
        var since = TimeUtil.GetTimeStamp() - GetAudioPlayLastTime(soundName);
        if (since < 0 || since >= intermission * 1000) PlayAudio(soundName);
    }

    /// <summary>Returns when a sound last started, in milliseconds since 1970; 0 if it never did.</summary>
    public long GetAudioPlayLastTime(string soundName) => audioPlayHistory.GetValueOrDefault(soundName);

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
