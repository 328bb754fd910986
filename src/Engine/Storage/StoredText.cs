namespace Coralby.Engine;

/// <summary>The text that is stored for a key. It is empty if there is none, and also if all versions are damaged.</summary>
public readonly record struct StoredText(string Text, bool IsDamaged = false)
{
    public bool IsMissing => Text == "" && !IsDamaged;
}
