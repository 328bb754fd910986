/*
 * Sets the image that a press lights up; a second call is logged as an error, but still replaces
 * the image.
 */
using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Effects;

partial class BaseButtonAnimPlayer
{
    public void SetBrightnessImage(Image image)
    {
        if (brightnessImage != null) Debugger.LogDError("ok, but out of mind in BaseButtonAnimPlayer");
        brightnessImage = image;
    }
}
