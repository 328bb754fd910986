using System.Reflection;
using Coralby.Engine;

namespace Coralby.Game.Common;

/// <summary>
/// Binds a field or a click handler to the child with this path, such as "Panel/Close". If the class
/// of a bound component has this attribute, the component's own fields are bound, too.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Method | AttributeTargets.Class, Inherited = false)]
public sealed class Bind(string address) : Attribute
{
    public string GetAddress() => address;
}

/// <summary>Binds the fields and click handlers of a view to its child nodes by name.</summary>
public static class AttributeExtend
{
    const BindingFlags InstanceMembers = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>Binds all fields and click handlers for which there is a child. A handler can take the clicked button as its only parameter.</summary>
    public static void BindAttributeVariable(Component view)
    {
        foreach (var field in view.GetType().GetFields(InstanceMembers))
            if (Find(view, field) is { } node && ParseField(field.FieldType, node) is { } value) field.SetValue(view, value);

        foreach (var method in view.GetType().GetMethods(InstanceMembers))
        {
            if (Find(view, method) is not { } node) continue;
            var button = node.GetOrAttach<Button>();
            button.OnClick(method.GetParameters() switch
            {
                [] => () => method.Invoke(view, []),
                [var one] when one.ParameterType == typeof(Button) => () => method.Invoke(view, [button]),
                _ => null,
            });
        }
    }

    /// <summary>Returns the node itself or its component of that type, whose own fields are filled too; null if there is none.</summary>
    public static object? ParseField(Type fieldType, Node transform)
    {
        if (fieldType == typeof(Node)) return transform;
        var component = transform.Components.FirstOrDefault(fieldType.IsInstanceOfType);
        if (component != null && fieldType.GetCustomAttribute<Bind>() != null) BindAttributeVariable(component);
        return component;
    }

    static Node? Find(Component view, MemberInfo member) => member.GetCustomAttribute<Bind>(inherit: false)?.GetAddress() switch
    {
        null => null,
        "" => view.Node,
        var address => view.Node.Find(address),
    };
}
