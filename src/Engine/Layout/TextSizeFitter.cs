namespace Coralby.Engine;

/// <summary>
/// Gives its node the size of the text on it, so that rows and columns leave enough room. If the node's width is fixed, the text wraps at that width.
/// </summary>
public sealed class TextSizeFitter : ChildLayout
{
    public TextSizeFitter() => FitsWidthToContent = FitsHeightToContent = true;

    Text Text => field ??= Node.Get<Text>() ?? throw new InvalidOperationException($"{Node.Path} has no text to fit.");

    protected override void Arrange() => PlaceContent(Text.MeasureSize(FitsWidthToContent ? float.PositiveInfinity : Node.Width));

    protected override int GetLayoutHash() => HashCode.Combine(Text.Value, Text.FontSize, Text.Weight, Text.LineSpacing, Node.Size, World.Language);
}
