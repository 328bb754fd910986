using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Screens;

/// <summary>Shows a large background in its node's image.</summary>
public sealed class SpriteInStreamBind : Component
{
    string filePath = "ui_background_01/ui_background_01";

    public Image? ImageItem => Node.Get<Image>();

    public string GetPath() => filePath;

    public void SetPath(string path, string fileName)
    {
        filePath = $"{path}/{fileName}";
        World.Log.Info(filePath);
    }

    /// <summary>Loads the picture. The callback receives whether it exists. If several are loading, the last one requested is shown.</summary>
    public void LoadTextureFromSteamingAssets(Action<bool>? callback = null)
    {
        if (ImageItem is { } image)
        {
            var path = filePath;
            Run(AssetsPool.Instance.LoadTextureFromStreamingWebRequest(path, picture => Show(image, path, picture, callback)));
            return;
        }
        World.Log.Error("error in LoadTextureFromSteamingAssets");
        callback?.Invoke(false);
    }

    protected override void Destroyed()
    {
        if (ImageItem is { } image) image.Picture = null;
    }

    void Show(Image image, string path, Picture? picture, Action<bool>? callback)
    {
        if (picture == null) Debugger.LogDError($"There is no picture \"{path}\".");
        else if (path == filePath) image.Picture = picture;
        callback?.Invoke(picture != null);
    }
}
