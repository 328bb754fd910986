using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>
/// Pictures and sounds by the names that settings keep, "folder/name" or "name". All are shared, and what nobody has shown for a while
/// is freed when its memory is needed.
/// </summary>
public sealed class AssetsPool : HostSingleton<AssetsPool>
{
    /// <summary>The picture at once, or nothing. Its pixels are painted when it is first shown.</summary>
    public Picture? GetSpriteFromImageTemplate(string path)
    {
        var sprite = GetBgSprite(path);
        if (sprite == null) Debugger.LogDError($"There is no picture \"{path}\".");
        return sprite;
    }

    /// <summary>The same without a complaint when there is none.</summary>
    public Picture? GetBgSprite(string spriteName)
    {
        var name = NameOf(spriteName);
        return Pictures.Has(name) ? Pictures.Get(name) : null;
    }

    /// <summary>Has pictures painted ahead of their use, while the game goes on.</summary>
    public void PreloadSprites(IEnumerable<string> preloadRes) => Run(Pictures.Preload([.. preloadRes.Select(NameOf).Where(Pictures.Has)]));

    /// <summary>A sound that is ready to play, or nothing.</summary>
    public Voice? GetAudioClipFromSoundPool(string path)
    {
        var name = NameOf(path);
        return World.Sounds.Library.Has(name) ? World.Sounds.Get(name) : null;
    }

    /// <summary>Calls back once the picture is painted, with nothing when there is none.</summary>
    public IEnumerator<Wait> LoadGameBgFromStreamingWebRequest(string fileName, Action<Picture?>? loadCmplCallback)
    {
        var picture = SafeName.IsPicture(fileName) ? GetBgSprite(fileName) : null;
        if (picture != null) yield return Wait.For(Pictures.Preload([picture.Name]));
        else if (!string.IsNullOrWhiteSpace(fileName))
            Debugger.LogDError($"There is no picture \"{fileName}\".");
        loadCmplCallback?.Invoke(picture);
    }

    /// <inheritdoc cref="LoadGameBgFromStreamingWebRequest"/>
    public IEnumerator<Wait> LoadTextureFromStreamingWebRequest(string fileName, Action<Picture?>? loadCmplCallback) =>
        LoadGameBgFromStreamingWebRequest(fileName, loadCmplCallback);

    public void UnloadUnusedAssets() => Pictures.ReleaseUnused();

    static string NameOf(string path) => path[(path.LastIndexOf('/') + 1)..];
}
