/*
 * Keeps the path of a background and has AssetsPool load it in a coroutine; SetPath only stores
 * the path, so the picture changes with the next LoadTextureFromSteamingAssets.
 */
using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>Shows a large background in its node's image.</summary>
public sealed class SpriteInStreamBind : Component
{
    string filePath = "ui_background_01/ui_background_01";

    public string GetPath() => filePath;

    public void SetPath(string path, string fileName) => filePath = $"{path}/{fileName}";

    /// <summary>Reports once whether the picture shows.</summary>
    public void LoadTextureFromSteamingAssets(Action<bool>? callback = null)
    {
        if (Node.Get<Image>() is { } image) Run(AssetsPool.Instance.LoadGameBgFromStreamingWebRequest(filePath, picture => Show(image, picture, callback)));
        else callback?.Invoke(false);
    }

    static void Show(Image image, Picture? picture, Action<bool>? callback)
    {
        // After a failed load the image keeps the picture it had, and the callback gets false.
        if (picture != null) image.Picture = picture;
        callback?.Invoke(picture != null);
    }
}
