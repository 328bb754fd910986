/*
 * Offers the full width and a label pulse, which callers start themselves because
 * UpdateDisplayContent only sets the text.
 */
using Coralby.Engine;

namespace Coralby.Game.Screens;

partial class BaseProgressBarUIController
{
    public float GetMaxWidth() => maxWidth;

    public void PlayAnimOnDisplayContentChange()
    {
        // Swells to 1.6 and shrinks back to 1, 0.24 s in all.
        if (contentText.Exists()) contentText.Node.Sequence().Add(contentText.Node.ScaleTo(1.6f, 0.12f)).Add(contentText.Node.ScaleTo(1, 0.12f));
    }
}
