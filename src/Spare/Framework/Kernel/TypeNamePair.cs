namespace Coralby.Game.Framework;

/// <summary>A name that consists of a type and an optional text.</summary>
public readonly record struct TypeNamePair(Type Type, string Name = "")
{
    public override string ToString() => Name == "" ? Type.FullName! : $"{Type.FullName}.{Name}";
}
