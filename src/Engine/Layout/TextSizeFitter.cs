namespace Coralby.Engine;

/// <summary>
/// Gives its node the size of the text on it, so that rows and columns leave enough room for it. If the width is fixed, the text wraps there.
/// </summary>
public sealed class TextSizeFitter : Arrangement
{
    public TextSizeFitter() => FitWidthToContent = FitHeightToContent = true;

    Text Text => field ??= Node.Get<Text>() ?? throw new InvalidOperationException($"{Node.Path} has no text to fit.");

    protected override void Arrange() => PlaceContent(Text.MeasureSize(FitWidthToContent ? float.PositiveInfinity : Node.Width));

    protected override int GetFingerprint() => HashCode.Combine(Text.Value, Text.Size, Text.Weight, Text.LineSpacing, Node.Size, World.Language);
}
