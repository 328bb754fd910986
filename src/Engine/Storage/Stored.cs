namespace Coralby.Engine;

/// <summary>What a key holds. Nothing stored and only damaged versions both give an empty text, but are told apart.</summary>
public readonly record struct Stored(string Text, bool IsDamaged = false)
{
    public bool IsMissing => Text == "" && !IsDamaged;
}
