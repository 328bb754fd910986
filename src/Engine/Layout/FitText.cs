namespace Coralby.Engine;

/// <summary>Gives its node the size that the text on it wishes for, so that rows and columns can count with it.</summary>
public sealed class FitText : Arrangement
{
    public FitText() => FitWidth = FitHeight = true;

    /// <summary>Where lines break. Without it they break only where the text says so; at a fixed width they break there.</summary>
    public float Widest { get; set => Set(ref field, value); } = float.PositiveInfinity;

    Text Text => field ??= Node.Get<Text>() ?? throw new InvalidOperationException($"{Node.Path} has no text to fit.");

    protected override void Arrange() => Frame(Text.SizeFor(FitWidth ? Widest : Node.Width));

    protected override int Print() => HashCode.Combine(Text.Value, Text.Size, Text.Weight, Text.LineSpacing, Node.Size, World.Language);
}
