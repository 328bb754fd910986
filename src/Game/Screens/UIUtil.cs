using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Screens;

public static class UIUtil
{
    /// <summary>
    /// Shows a picture of the catalogue on an image, if the image still exists. If the picture can't be loaded, the old one stays. An empty name,
    /// which some items have, removes the old one.
    /// </summary>
    public static void SetSpriteByKey(Image? image, string keyName, Action? finished = null)
    {
        if (keyName.Length == 0)
        {
            if (image.Exists()) image.Picture = null;
            finished?.Invoke();
        }
        else AAStageObjectPool.GetObjectByKey<Picture>(keyName, (picture, _) => Set(image, picture, finished));
    }

    /// <inheritdoc cref="SetSpriteByKey"/>
    public static void SetSpriteByAddress(Image? image, string address, Action? finished = null) =>
        AAStageObjectPool.GetObjectByAddress<Picture>(address, (picture, _) => Set(image, picture, finished));

    static void Set(Image? image, Picture? picture, Action? finished)
    {
        if (image.Exists() && picture != null) image.Picture = picture;
        finished?.Invoke();
    }
}
