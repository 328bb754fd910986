/*
 * Fails if the game's assembly holds methods or properties that Reach doesn't reach from the
 * programs, unless they stand in a place that IsApart allows. Unused goes through the game's
 * methods, asks Reach about them and looks up the source position in the debug symbols, so the
 * .pdb must lie beside the assembly. The test sorts what is left and lists it in its message.
 */
using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Runtime.CompilerServices;

namespace Coralby.Game.Tests.Spare;

public class SpareTests
{
    /// <summary>Folders in which what is used and what isn't still stand together.</summary>
    static readonly string[] mixed =
        ["Aquarium", "Art", "Effects", "Events", "Framework/Saving", "Home", "MiniGames", "Screens", "Services", "Sounds", "Start", "Table"];

    [Fact]
    public void What_the_game_does_not_use_stands_apart()
    {
        var stray = Unused().Where(static one => !IsApart(one.File)).Select(static one => $"{one.File}:{one.Line} {one.Name}").Order().ToList();
        if (stray.Count > 0)
            Assert.Fail($"Neither the program nor a tool comes to these. Use them, delete them, or put them among the spare parts:\n{string.Join('\n', stray)}");
    }

    /// <summary>
    /// Folders are compared with a slash at the end, so "Art" covers Art/Fish.cs but not
    /// Artist/Fish.cs. The three words count only in the file's name.
    /// </summary>
    static bool IsApart(string file) =>
        file.EndsWith(".Spare.cs") || new[] { "Preview", "Sample", "Sheets" }.Any(Path.GetFileName(file).Contains) || mixed.Any(folder => file.StartsWith(folder + '/'));

    /// <summary>Operations and properties of the game, with the places where they are written.</summary>
    static IEnumerable<(string Name, string File, int Line)> Unused()
    {
        var game = typeof(Entry).Assembly;
        Assembly[] programs = [typeof(Desktop.Options).Assembly, typeof(Economy.Habits).Assembly, typeof(SeedGrader.SeedTables).Assembly, typeof(Soak.Wanderer).Assembly];
        var reach = new Reach([.. programs, game, typeof(Engine.World).Assembly], programs.SelectMany(Methods), typeof(Previews));
        using var symbols = MetadataReaderProvider.FromPortablePdbStream(File.OpenRead(Path.ChangeExtension(game.Location, ".pdb")));
        var lines = symbols.GetMetadataReader();
        foreach (var method in Methods(game))
        {
            if (method.IsConstructor || IsMade(method) || Whole(method).Any(reach.Has)) continue;
            var place = lines.GetMethodDebugInformation(((MethodDefinitionHandle)MetadataTokens.Handle(method.MetadataToken)).ToDebugInformationHandle())
                .GetSequencePoints().FirstOrDefault(static point => !point.IsHidden);
            // Methods without a body, such as abstract ones, have no sequence points.
            // FirstOrDefault then gives an empty point with a nil document.
            if (place.Document.IsNil) continue;
            var file = lines.GetString(lines.GetDocument(place.Document).Name).Replace('\\', '/');
            yield return ($"{method.DeclaringType!.FullName}.{method.Name}", file[(file.LastIndexOf("src/Game/") + "src/Game/".Length)..], place.StartLine);
        }
    }

    static IEnumerable<MethodBase> Methods(Assembly assembly) =>
        assembly.GetTypes().SelectMany(static type => type.GetMembers(Reach.Declared)).OfType<MethodBase>();

    /// <summary>A property is used as soon as it is read or written.</summary>
    static MethodBase[] Whole(MethodBase method) =>
        method.IsSpecialName && method.DeclaringType!.GetProperties(Reach.Declared).FirstOrDefault(property => property.GetAccessors(true).Contains(method)) is { } owner
            ? owner.GetAccessors(true) : [method];

    /// <summary>
    /// Checks the enclosing types too, as methods in a generated class may have ordinary names,
    /// such as MoveNext.
    /// </summary>
    static bool IsMade(MemberInfo member) =>
        member.Name.Contains('<') || member.IsDefined(typeof(CompilerGeneratedAttribute)) || member.DeclaringType is { } type && IsMade(type);
}
