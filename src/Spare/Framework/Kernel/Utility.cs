using System.Collections.Concurrent;
using System.Globalization;

namespace Coralby.Game.Framework;

/// <summary>Helpers for the whole framework: finds types by their names, and formats messages.</summary>
public static class Utility
{
    public static class Assembly
    {
        static readonly System.Reflection.Assembly[] s_Assemblies = AppDomain.CurrentDomain.GetAssemblies();
        static readonly ConcurrentDictionary<string, Type> s_CachedTypes = [];

        public static System.Reflection.Assembly[] GetAssemblies() => s_Assemblies;

        /// <summary>Returns the types of all loaded assemblies.</summary>
        public static Type[] GetTypes() => [.. s_Assemblies.SelectMany(static assembly => assembly.GetTypes())];

        public static void GetTypes(List<Type> results)
        {
            results.Clear();
            results.AddRange(GetTypes());
        }

        /// <summary>Returns the type with this full name, or null.</summary>
        public static Type? GetType(string typeName)
        {
            if (typeName == "") throw new TesselException("Type name is invalid.");
            if (s_CachedTypes.TryGetValue(typeName, out var known)) return known;
            var found = Type.GetType(typeName);
            for (var i = 0; found == null && i < s_Assemblies.Length; i++) found = s_Assemblies[i].GetType(typeName);
            return found == null ? null : s_CachedTypes[typeName] = found;
        }

        /// <summary>Creates an instance of a type; null if it isn't a T that can be created without arguments.</summary>
        internal static T? Create<T>(Type type) where T : class =>
            type.IsAssignableTo(typeof(T)) && !type.IsAbstract ? type.GetConstructor(Type.EmptyTypes)?.Invoke(null) as T : null;
    }

    public static class Text
    {
        public static string Format(string format, params object?[] args) =>
            args.Length == 0 ? format : string.Format(CultureInfo.InvariantCulture, format, args);
    }
}
