namespace Coralby.Game.Framework;

/// <summary>Names something by a type and a text.</summary>
public readonly record struct TypeNamePair(Type Type, string Name = "")
{
    public override string ToString() => Name == "" ? Type.FullName! : $"{Type.FullName}.{Name}";
}
