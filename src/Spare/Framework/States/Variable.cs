/*
 * Lets code handle values of different types through one base class, with object access in the
 * base and typed access in the generic subclass.
 */
namespace Coralby.Game.Framework;

/// <summary>A named value that the states of a state machine share.</summary>
public abstract class Variable : IReference
{
    public abstract Type Type { get; }

    public abstract void Clear();

    public abstract object? GetValue();

    public abstract void SetValue(object? value);
}

public abstract class Variable<T> : Variable
{
    public T? Value { get; set; }

    public override Type Type => typeof(T);

    public override void Clear() => Value = default;

    public override object? GetValue() => Value;

    /// <summary>
    /// Unboxing needs the exact type: a boxed int can't be set on a long variable, and null throws
    /// if T is a non-nullable value type.
    /// </summary>
    public override void SetValue(object? value) => Value = (T?)value;

    public override string ToString() => Value?.ToString() ?? "<Null>";
}
