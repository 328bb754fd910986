using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>Large backgrounds by the names that settings keep, "folder/name" or "name". They are painted while the game goes on.</summary>
public sealed class AssetsPool : HostSingleton<AssetsPool>
{
    /// <summary>Calls back once, with nothing when there is no such picture. Who shows it keeps it; the memory of the others is freed when it is needed.</summary>
    public IEnumerator<Wait> LoadGameBgFromStreamingWebRequest(string fileName, Action<Picture?>? loadCmplCallback)
    {
        var name = fileName[(fileName.IndexOf('/') + 1)..];
        if (!SafeName.IsPicture(fileName) || !Pictures.Has(name))
        {
            if (!string.IsNullOrWhiteSpace(fileName)) Debugger.LogDError($"error in LoadGameBgFromStreamingWebRequest: there is no such picture.  file: {fileName}");
            loadCmplCallback?.Invoke(null);
            yield break;
        }
        yield return Wait.For(Pictures.Preload([name]));
        loadCmplCallback?.Invoke(Pictures.Get(name));
    }
}
