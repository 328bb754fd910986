/*
 * Marks methods and types like a garbage collector, starting at the entry points. The constructor
 * first links overrides with their base methods, then adds the entry points and works off
 * methodsToFollow until it is empty; from then on Has only looks up the result. FollowCalls reads
 * a method's IL and passes what it mentions to AddReference, which calls AddMethod and AddType.
 * These call each other, and the sets methods, types and serializedTypes end the recursion, as
 * they let a member through only when it is first added.
 */
using System.Reflection;
using System.Reflection.Emit;
using System.Text.Json.Serialization;
using Coralby.Game.Framework;

namespace Coralby.Game.Tests.Spare;

/// <summary>
/// Finds all code that a program can reach from its start, in the built assemblies. Methods that are called from outside, such as a
/// component's callbacks, count as reachable if their type is referenced. So do all members that serialization needs.
/// </summary>
sealed class ReachableCode
{
    public const BindingFlags DeclaredMembers =
        BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance | BindingFlags.DeclaredOnly;

    /// <summary>
    /// Value is a signed short, so two-byte codes are negative: ceq, 0xFE01, would be -511. The
    /// cast to ushort gives 65025, the key that FollowCalls builds.
    /// </summary>
    static readonly Dictionary<int, OpCode> opCodes =
        typeof(OpCodes).GetFields().Select(static field => (OpCode)field.GetValue(null)!).ToDictionary(static opCode => (int)(ushort)opCode.Value);

    readonly Assembly[] ownAssemblies;
    readonly Type[] ignoredTypes;
    /// <summary>
    /// Holds generic definitions only, so that a method called with different type arguments counts
    /// once. Has expects the same form.
    /// </summary>
    readonly HashSet<MethodBase> methods = [];
    readonly HashSet<Type> types = [], serializedTypes = [];
    readonly Queue<MethodBase> methodsToFollow = new();
    /// <summary>Map each method to its overrides and implementations, and these back to the method.</summary>
    readonly Dictionary<MethodBase, List<MethodBase>> overridingMethods = [], baseMethods = [];
    /// <summary>Methods that override or implement a library's method. They count as called as soon as their type is mentioned.</summary>
    readonly HashSet<MethodBase> calledByLibraries = [];

    /// <param name="ignoredTypes">Types whose code isn't followed.</param>
    public ReachableCode(Assembly[] ownAssemblies, IEnumerable<MethodBase> entryPoints, params Type[] ignoredTypes)
    {
        (this.ownAssemblies, this.ignoredTypes) = (ownAssemblies, ignoredTypes);
        // All links must exist before the first AddMethod, because AddType looks into
        // calledByLibraries and baseMethods only once per type.
        foreach (var type in ownAssemblies.SelectMany(static assembly => assembly.GetTypes())) LinkOverrides(type);
        foreach (var entryPoint in entryPoints) AddMethod(entryPoint);
        while (methodsToFollow.TryDequeue(out var method)) FollowCalls(method);
    }

    public bool Has(MethodBase method) => methods.Contains(method);

    /// <summary>
    /// Maps a call on a constructed generic type or method to its definition, by resolving its
    /// metadata token again. Methods of arrays are made by the runtime and have no definition to
    /// resolve, so they stay as they are, like methods without a declaring type.
    /// </summary>
    static MethodBase WithoutTypeArguments(MethodBase method)
    {
        if (method is MethodInfo { IsGenericMethod: true } generic) method = generic.GetGenericMethodDefinition();
        return method.DeclaringType?.IsArray != false ? method : method.Module.ResolveMethod(method.MetadataToken)!;
    }

    void LinkOverrides(Type type)
    {
        // GetBaseDefinition returns the first declaration, so if C overrides B's override of
        // A.Run, both link directly to A.Run.
        foreach (var method in type.GetMethods(DeclaredMembers))
            if (method.IsVirtual && method.GetBaseDefinition() is var first && first != method) LinkOverrides(method, first);
        // GetInterfaceMap doesn't accept an interface.
        if (type.IsInterface) return;
        foreach (var face in type.GetInterfaces())
        {
            var map = type.GetInterfaceMap(face);
            // A class may fulfil an interface with a method inherited from a library, which isn't
            // followed.
            for (var i = 0; i < map.TargetMethods.Length; i++)
                if (map.TargetMethods[i] is { } method && ownAssemblies.Contains(method.DeclaringType!.Assembly))
                    LinkOverrides(WithoutTypeArguments(method), map.InterfaceMethods[i]);
        }
    }

    void LinkOverrides(MethodBase method, MethodBase baseMethod)
    {
        baseMethod = WithoutTypeArguments(baseMethod);
        if (!ownAssemblies.Contains(baseMethod.DeclaringType!.Assembly)) calledByLibraries.Add(method);
        Add(overridingMethods, baseMethod, method);
        Add(baseMethods, method, baseMethod);

        static void Add(Dictionary<MethodBase, List<MethodBase>> map, MethodBase key, MethodBase value)
        {
            if (!map.TryGetValue(key, out var list)) map[key] = list = [];
            list.Add(value);
        }
    }

    void AddMethod(MethodBase method)
    {
        method = WithoutTypeArguments(method);
        if (method.DeclaringType is not { } type || !ownAssemblies.Contains(type.Assembly) || ignoredTypes.Contains(type)) return;
        AddType(type);
        if (methods.Add(method)) methodsToFollow.Enqueue(method);
    }

    void AddType(Type type)
    {
        if (type.HasElementType) AddType(type.GetElementType()!);
        if (type.IsConstructedGenericType)
        {
            // Type arguments are followed even if the generic type is a library's, such as List<>,
            // which ends at the assembly check below.
            foreach (var argument in type.GetGenericArguments()) AddCreatedType(argument);
            if (type.GetGenericTypeDefinition() == typeof(BaseRecordCtrl<>)) AddSerializedType(type.GetGenericArguments()[0]);
            type = type.GetGenericTypeDefinition();
        }
        // Adding the type before its bases and members ends cycles, as when a class implements an
        // interface of itself.
        if (!ownAssemblies.Contains(type.Assembly) || type.IsGenericParameter || !types.Add(type)) return;
        if (type.BaseType != null) AddType(type.BaseType);
        foreach (var face in type.GetInterfaces()) AddType(face);
        // No call instruction names a static constructor; the runtime runs it.
        if (type.TypeInitializer != null) AddMethod(type.TypeInitializer);
        // Catches overrides whose base method was reached before this type. FollowCalls catches
        // the opposite order, so neither order loses one.
        foreach (var method in type.GetMembers(DeclaredMembers).OfType<MethodBase>())
            if (calledByLibraries.Contains(method) || baseMethods.GetValueOrDefault(method)?.Exists(methods.Contains) == true) AddMethod(method);
        // Members with the game's own attributes are found by reflection while the program runs.
        foreach (var member in type.GetMembers(DeclaredMembers))
        {
            var marks = member.CustomAttributes.Where(attribute => ownAssemblies.Contains(attribute.AttributeType.Assembly)).ToArray();
            if (marks.Length == 0) continue;
            // If an attribute's constructor takes a type, that type's static methods with a single
            // Node parameter count as reached too.
            foreach (var named in marks.SelectMany(static attribute => attribute.ConstructorArguments).Select(static argument =>
                argument.Value).OfType<Type>())
                foreach (var builder in named.GetMethods(DeclaredMembers))
                    if (builder.IsStatic && builder.GetParameters() is [{ ParameterType.Name: nameof(Engine.Node) }]) AddMethod(builder);
            if (member is MethodBase method) AddMethod(method);
            if (member is PropertyInfo property)
                foreach (var accessor in property.GetAccessors(true)) AddMethod(accessor);
        }
    }

    /// <summary>Adds a type with its parameterless constructor, since generic code may create instances of its type arguments.</summary>
    void AddCreatedType(Type type)
    {
        AddType(type);
        if (!type.IsGenericParameter && type.GetConstructor(DeclaredMembers & ~BindingFlags.Static, Type.EmptyTypes) is { } constructor)
            AddMethod(constructor);
    }

    /// <summary>Adds a type with all its properties, since serialization reads and writes them.</summary>
    void AddSerializedType(Type type)
    {
        // Goes through containers first: a List of an own type leaves at the next check, but its
        // parts have been added by then.
        foreach (var part in type.IsGenericType ? type.GetGenericArguments() : type.HasElementType ? [type.GetElementType()!] : Type.EmptyTypes)
            AddSerializedType(part);
        if (!ownAssemblies.Contains(type.Assembly) || type.IsGenericParameter || !serializedTypes.Add(type)) return;
        AddCreatedType(type);
        if (type.BaseType != null) AddSerializedType(type.BaseType);
        foreach (var property in type.GetProperties(DeclaredMembers & ~BindingFlags.Static))
        {
            AddSerializedType(property.PropertyType);
            // Without the argument true, GetAccessors returns public accessors only, so a private
            // setter isn't added here.
            foreach (var accessor in property.GetAccessors()) AddMethod(accessor);
        }
        foreach (var field in type.GetFields(DeclaredMembers & ~BindingFlags.Static)) AddSerializedType(field.FieldType);
        foreach (var member in type.GetMembers(DeclaredMembers))
            if (member.GetCustomAttribute<JsonConverterAttribute>()?.ConverterType is { } converter) AddCreatedType(converter);
    }

    void FollowCalls(MethodBase method)
    {
        foreach (var overriding in overridingMethods.GetValueOrDefault(method) ?? [])
            if (types.Contains(overriding.DeclaringType!)) AddMethod(overriding);
        foreach (var parameter in method.GetParameters()) AddType(parameter.ParameterType);
        // The generated text of a record mentions all its members, but no player ever sees it.
        if (method.Name == "PrintMembers" || method.GetMethodBody() is not { } body) return;
        foreach (var local in body.LocalVariables) AddType(local.LocalType);
        var il = body.GetILAsByteArray()!;
        // Tokens in generic code may refer to type parameters, which ResolveMember can't resolve
        // without these arguments.
        var ofType = method.DeclaringType!.IsGenericType ? method.DeclaringType.GetGenericArguments() : null;
        var ofMethod = method.IsGenericMethod ? method.GetGenericArguments() : null;
        for (var at = 0; at < il.Length;)
        {
            // Two-byte codes begin with 0xFE. A call is 0x28 and a four-byte token: with the call
            // at 0, the token is read at 1 and the next instruction at 5.
            var opCode = opCodes[il[at] == 0xFE ? 0xFE00 | il[++at] : il[at]];
            at++;
            if (opCode.OperandType is OperandType.InlineMethod or OperandType.InlineField or OperandType.InlineType or OperandType.InlineTok)
                AddReference(method.Module.ResolveMember(BitConverter.ToInt32(il, at), ofType, ofMethod)!);
            // A switch stores its number of targets and then four bytes for each, so three targets
            // take 4 + 12 = 16 bytes. With a wrong length, operands would be read as instructions
            // from here on.
            at += opCode.OperandType switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(il, at),
                _ => 4,
            };
        }
    }

    void AddReference(MemberInfo member)
    {
        if (member is Type type) AddType(type);
        if (member.DeclaringType != null) AddType(member.DeclaringType);
        if (member is FieldInfo field) AddType(field.FieldType);
        if (member is not MethodBase method) return;
        foreach (var argument in method.IsGenericMethod ? method.GetGenericArguments() : [])
        {
            AddCreatedType(argument);
            // Type arguments of a call to Json are what it reads or writes, so their properties
            // count as well.
            if (method.DeclaringType == typeof(Engine.Json)) AddSerializedType(argument);
        }
        AddMethod(method);
    }
}
