using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>
/// Provides pictures and sounds by the names that settings use, "folder/name" or "name". Pictures are shared. Those that haven't been shown for
/// a while are freed when their memory is needed.
/// </summary>
public sealed class AssetsPool : HostSingleton<AssetsPool>
{
    /// <summary>Returns a picture at once, or null. It is painted when it is first shown.</summary>
    public Picture? GetSpriteFromImageTemplate(string path)
    {
        var sprite = GetBgSprite(path);
        if (sprite == null) Debugger.LogDError($"There is no picture \"{path}\".");
        return sprite;
    }

    /// <summary>Returns a picture, or null if there is none. Doesn't log missing pictures.</summary>
    public Picture? GetBgSprite(string spriteName)
    {
        var name = GetFileName(spriteName);
        return PictureLibrary.Has(name) ? PictureLibrary.Get(name) : null;
    }

    /// <summary>Paints pictures before they are needed, without blocking the game.</summary>
    public void PreloadSprites(IEnumerable<string> preloadRes) =>
        Run(PictureLibrary.Preload([.. preloadRes.Select(GetFileName).Where(PictureLibrary.Has)]));

    /// <summary>Returns a sound that is ready to play, or null.</summary>
    public PlayableSound? GetAudioClipFromSoundPool(string path)
    {
        var name = GetFileName(path);
        return World.Sounds.Library.Has(name) ? World.Sounds.CreateSound(name) : null;
    }

    /// <summary>Calls back with the picture once it is painted, or with null if there is none.</summary>
    public IEnumerator<Wait> LoadGameBgFromStreamingWebRequest(string fileName, Action<Picture?>? loadCmplCallback)
    {
        var picture = FileNameRules.IsPictureName(fileName) ? GetBgSprite(fileName) : null;
        if (picture != null) yield return Wait.For(PictureLibrary.Preload([picture.Name]));
        else if (!string.IsNullOrWhiteSpace(fileName))
            Debugger.LogDError($"There is no picture \"{fileName}\".");
        loadCmplCallback?.Invoke(picture);
    }

    /// <inheritdoc cref="LoadGameBgFromStreamingWebRequest"/>
    public IEnumerator<Wait> LoadTextureFromStreamingWebRequest(string fileName, Action<Picture?>? loadCmplCallback) =>
        LoadGameBgFromStreamingWebRequest(fileName, loadCmplCallback);

    public void UnloadUnusedAssets() => PictureLibrary.ReleaseUnused();

    static string GetFileName(string path) => path[(path.LastIndexOf('/') + 1)..];
}
