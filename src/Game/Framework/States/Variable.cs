namespace Coralby.Game.Framework;

/// <summary>A value that the states of a machine share by name.</summary>
public abstract class Variable : IReference
{
    public abstract void Clear();
}

public abstract class Variable<T> : Variable
{
    public T? Value { get; set; }

    public override void Clear() => Value = default;

    public override string ToString() => Value?.ToString() ?? "<Null>";
}
