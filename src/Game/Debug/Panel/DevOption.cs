/*
 * Wraps a property or method of DevOptions, so that the panel can handle it without knowing its
 * type. ListAll creates the options by reflection, and the kind of member and its range decide
 * which control a row shows. Values travel as culture-independent text: Value reads the property
 * anew, and Set converts the text back before it writes.
 */
using System.Globalization;
using System.Reflection;

namespace Coralby.Game.Debug;

/// <summary>One line of the developers' panel: a value to read or to change, or a button.</summary>
public sealed class DevOption
{
    readonly DevPanelOptionAttribute attribute;
    readonly DevOptions options;
    readonly PropertyInfo? property;
    readonly MethodInfo? method;

    /// <summary>
    /// The attribute is allowed on properties and methods alone, so exactly one of the two fields
    /// is set.
    /// </summary>
    DevOption(DevOptions options, MemberInfo member, DevPanelOptionAttribute attribute)
    {
        (this.options, this.attribute) = (options, attribute);
        (property, method) = (member as PropertyInfo, member as MethodInfo);
        Name = member.Name;
    }

    public string Name { get; }
    public string Category => attribute.Category;
    public string Label => attribute.Label;
    public string EnglishLabel => attribute.EnglishLabel;
    public bool IsButton => method != null;
    public bool IsReadOnly => property is { CanWrite: false };
    /// <summary>
    /// A number with the range 0 to 1 is a switch too, whatever its type, so fractions can't be
    /// entered for it.
    /// </summary>
    public bool IsSwitch => property is { CanWrite: true } && (property.PropertyType == typeof(bool) || attribute is { Min: 0, Max: 1 });

    /// <summary>The current value as text.</summary>
    public string Value => Convert.ToString(property?.GetValue(options), CultureInfo.InvariantCulture) ?? "";

    /// <summary>
    /// A bool reads as "True" and a number as "1", so one test serves both kinds of switch.
    /// </summary>
    public bool IsOn => Value is "True" or "1";

    /// <summary>Returns all options. Categories are ordered by the lowest SortOrder of their options, and options by their own.</summary>
    public static List<DevOption> ListAll(DevOptions options)
    {
        var all = new List<DevOption>();
        // Reflection promises no order, so the members are sorted by token first. The later sorts
        // are stable and keep this order for equal numbers.
        foreach (var member in typeof(DevOptions).GetMembers().OrderBy(static member => member.MetadataToken))
            if (member.GetCustomAttribute<DevPanelOptionAttribute>() is { } attribute) all.Add(new(options, member, attribute));
        return [.. all.GroupBy(static option => option.Category).OrderBy(static group => group.Min(option => option.attribute.SortOrder))
            .SelectMany(static group => group.OrderBy(static option => option.attribute.SortOrder))];
    }

    /// <summary>
    /// The words may occur in any order and inside longer words, but all must occur. Text without
    /// words matches every option.
    /// </summary>
    public bool MatchesSearch(string searchText) => searchText.Split(' ', StringSplitOptions.RemoveEmptyEntries)
        .All(searchWord => $"{Name} {Label} {EnglishLabel} {Category}".Contains(searchWord, StringComparison.OrdinalIgnoreCase));

    public void Press() => RunAndUnwrapErrors(() => method!.Invoke(options, null));

    /// <summary>Sets the value. Numbers are clamped to their range. If the option needs a number, any other text is ignored.</summary>
    public void Set(string text)
    {
        object value = text;
        if (property!.PropertyType == typeof(bool)) value = text is "True" or "1";
        else if (property.PropertyType != typeof(string))
        {
            if (!double.TryParse(text, CultureInfo.InvariantCulture, out var number)) return;
            // The int limits replace an infinite Min or Max, so that the conversion to int below
            // can't overflow.
            number = Math.Clamp(number, Math.Max(attribute.Min, int.MinValue), Math.Min(attribute.Max, int.MaxValue));
            // Conversion to int rounds, with halves going to the even number: 2.5 becomes 2.
            value = Convert.ChangeType(number, property.PropertyType, CultureInfo.InvariantCulture);
        }
        RunAndUnwrapErrors(() => property.SetValue(options, value));
    }

    static void RunAndUnwrapErrors(Action action)
    {
        // Reflection wraps what a member throws. Throwing the inner exception with its stack trace
        // lets DevPanel.Change show the real message.
        try { action(); }
        catch (TargetInvocationException error) { System.Runtime.ExceptionServices.ExceptionDispatchInfo.Throw(error.InnerException!); }
    }
}
