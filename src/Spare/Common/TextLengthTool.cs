using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Common;

/// <summary>Measures texts that are not on screen.</summary>
public sealed class TextLengthTool : HostSingleton<TextLengthTool>
{
    const int MinFontSize = 20;

    Text TargetLabel => field ??= Node.Add("Label").Place(0, 0, 0, 0).Attach(new Text { Alpha = 0 });

    public float GetTextLength(string info, int fontSize)
    {
        (TargetLabel.Value, TargetLabel.FontSize) = (info, fontSize);
        return TargetLabel.PreferredSize.X;
    }

    /// <summary>Returns the largest size, from fontSize down to 20, at which the text is short enough; 19 if there is none.</summary>
    public int GetTextScale(string info, int fontSize, float targetLength)
    {
        while (fontSize >= MinFontSize && GetTextLength(info, fontSize) > targetLength) fontSize--;
        return fontSize;
    }
}
