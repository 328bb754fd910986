using System.Globalization;
using System.Reflection;

namespace Coralby.Game.Debug;

/// <summary>One line of the developers' panel: a value to read or to change, or a button.</summary>
public sealed class DevOption
{
    readonly OptionAttribute attribute;
    readonly DevOptions options;
    readonly PropertyInfo? property;
    readonly MethodInfo? operation;

    DevOption(DevOptions options, MemberInfo member, OptionAttribute attribute)
    {
        (this.options, this.attribute) = (options, attribute);
        (property, operation) = (member as PropertyInfo, member as MethodInfo);
        Name = member.Name;
    }

    public string Name { get; }
    public string Category => attribute.Category;
    public string Label => attribute.Label;
    public string EnglishLabel => attribute.EnglishLabel;
    public bool IsButton => operation != null;
    public bool IsReadOnly => property is { CanWrite: false };
    public bool IsSwitch => property is { CanWrite: true } && (property.PropertyType == typeof(bool) || attribute is { Min: 0, Max: 1 });

    /// <summary>The current value as text.</summary>
    public string Value => Convert.ToString(property?.GetValue(options), CultureInfo.InvariantCulture) ?? "";

    public bool IsOn => Value is "True" or "1";

    /// <summary>Returns all options. Categories are ordered by the lowest Sort of their options, and options by their own.</summary>
    public static List<DevOption> Of(DevOptions options)
    {
        var all = new List<DevOption>();
        foreach (var member in typeof(DevOptions).GetMembers().OrderBy(static member => member.MetadataToken))
            if (member.GetCustomAttribute<OptionAttribute>() is { } attribute) all.Add(new(options, member, attribute));
        return [.. all.GroupBy(static option => option.Category).OrderBy(static group => group.Min(option => option.attribute.SortOrder))
            .SelectMany(static group => group.OrderBy(static option => option.attribute.SortOrder))];
    }

    public bool MatchesSearch(string words) => words.Split(' ', StringSplitOptions.RemoveEmptyEntries)
        .All(word => $"{Name} {Label} {EnglishLabel} {Category}".Contains(word, StringComparison.OrdinalIgnoreCase));

    public void Press() => Call(() => operation!.Invoke(options, null));

    /// <summary>Sets the value. A number is limited to its range; if the option needs one, any other text is ignored.</summary>
    public void Set(string text)
    {
        object value = text;
        if (property!.PropertyType == typeof(bool)) value = text is "True" or "1";
        else if (property.PropertyType != typeof(string))
        {
            if (!double.TryParse(text, CultureInfo.InvariantCulture, out var number)) return;
            number = Math.Clamp(number, Math.Max(attribute.Min, int.MinValue), Math.Min(attribute.Max, int.MaxValue));
            value = Convert.ChangeType(number, property.PropertyType, CultureInfo.InvariantCulture);
        }
        Call(() => property.SetValue(options, value));
    }

    static void Call(Action action)
    {
        try { action(); }
        catch (TargetInvocationException error) { System.Runtime.ExceptionServices.ExceptionDispatchInfo.Throw(error.InnerException!); }
    }
}
