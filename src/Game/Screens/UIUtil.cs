using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Screens;

public static class UIUtil
{
    /// <summary>
    /// Shows a picture of the catalogue on an image, if the image still exists. If the picture can't be loaded, the old one stays. An empty name,
    /// which some items have, removes the old one.
    /// </summary>
    public static void SetSpriteByKey(Image? image, string keyName, Action? onFinished = null)
    {
        if (keyName.Length == 0)
        {
            if (image.Exists()) image.Picture = null;
            onFinished?.Invoke();
        }
        else AAStageObjectPool.GetObjectByKey<Picture>(keyName, (picture, _) => Set(image, picture, onFinished));
    }

    /// <inheritdoc cref="SetSpriteByKey"/>
    public static void SetSpriteByAddress(Image? image, string address, Action? onFinished = null) =>
        AAStageObjectPool.GetObjectByAddress<Picture>(address, (picture, _) => Set(image, picture, onFinished));

    static void Set(Image? image, Picture? picture, Action? onFinished)
    {
        if (image.Exists() && picture != null) image.Picture = picture;
        onFinished?.Invoke();
    }
}
