/*
 * Keeps used and unused code of the game apart, in both directions, and checks the notes in the
 * config tables against the code. The tests share one ReachableCode, which is built when first
 * asked and starts from the methods of the programs. FindMembersByUse filters the game's members
 * by it and takes their file and line from the debug symbols, which must lie beside the assembly
 * as a .pdb. AssertNoMisplacedMembers turns what remains into a sorted message.
 */
using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Runtime.CompilerServices;
using Coralby.Game.Config;

namespace Coralby.Game.Tests.Spare;

public class UnusedCodeTests
{
    static readonly Assembly gameAssembly = typeof(GameLauncher).Assembly;

    static readonly Assembly[] programAssemblies =
        [typeof(Desktop.CommandLineOptions).Assembly, typeof(Economy.GameSimulation).Assembly, typeof(SeedGrader.SeedTableWriter).Assembly,
            typeof(Soak.ScreenNavigator).Assembly];

    /// <summary>
    /// The game and the engine are among the followed assemblies, but only the programs' methods
    /// are entry points. What only PreviewCatalogue calls counts as unused, since its code isn't
    /// followed.
    /// </summary>
    static readonly Lazy<ReachableCode> reachableCode = new(static () =>
        new([.. programAssemblies, gameAssembly, typeof(Engine.World).Assembly], programAssemblies.SelectMany(GetMethods), typeof(PreviewCatalogue)));

    [Fact]
    public void Code_that_the_game_does_not_use_is_in_files_of_its_own() => AssertNoMisplacedMembers(
        FindMembersByUse(isUsed: false).Where(static member => !AllowsUnusedCode(member.File)),
        "Neither the program nor a tool uses these. Use them, delete them, or move them to a .Spare.cs file:");

    /// <summary>
    /// This direction checks only .Spare.cs files. Files with "Preview", "Sample" or "Sheets" in
    /// their names may hold both kinds.
    /// </summary>
    [Fact]
    public void Files_for_unused_code_contain_nothing_that_the_game_uses() => AssertNoMisplacedMembers(
        FindMembersByUse(isUsed: true).Where(static member => member.File.EndsWith(".Spare.cs")),
        "The program or a tool uses these. Move them to the main file of their type:");

    [Fact]
    public void Notes_in_the_config_tables_explain_each_column_and_mark_unused_ones()
    {
        var mistakes = new List<string>();
        foreach (var table in ConfigTables.Shipped.All)
        {
            // Skips texts, which explain themselves, and settings, which have a note each.
            var type = table.GetType().GetGenericArguments()[0];
            if (type == typeof(TextConfig) || type == typeof(FeatureConfig) || type == typeof(SolitaireArtConfig)) continue;
            var lines = File.ReadLines(Path.Combine(AppContext.BaseDirectory, "content", "tables", table.Name + ".csv")).Take(2).ToArray();
            // The line may begin with a quoted cell, as a note with a comma needs, so the quote is
            // cut before "#" is looked for.
            Assert.StartsWith("#", lines[1].TrimStart('"'));
            // The second line explains the columns. Its "#" is removed, since the reader would skip it as a comment.
            var notes = Csv.Read(table.Name, $"{lines[0]}\n{lines[1].Replace("# ", "")}");
            foreach (var (column, note) in notes.Header.Zip(notes.Rows[0].Cells))
            {
                // Asks for the getter alone, so a column whose property is only written counts as
                // unused.
                var isUsed = reachableCode.Value.Has(type.GetProperty(column)!.GetMethod!);
                // Reads as (note == "not used") == isUsed. A used column marked "not used" gives
                // true == true, and an unused one with another note false == false; both are
                // mistakes, like an empty note.
                if (note == "" || note == "not used" == isUsed)
                    mistakes.Add($"{table.Name}.csv, {column}: the game {(isUsed ? "reads" : "doesn't read")} it, but its note says \"{note}\".");
            }
        }
        if (mistakes.Count > 0) Assert.Fail(string.Join('\n', mistakes));
    }

    static void AssertNoMisplacedMembers(IEnumerable<(string Name, string File, int Line)> misplacedMembers, string advice)
    {
        var places = misplacedMembers.Select(static member => $"{member.File}:{member.Line} {member.Name}").Order().ToList();
        if (places.Count > 0) Assert.Fail($"{advice}\n{string.Join('\n', places)}");
    }

    static bool AllowsUnusedCode(string filePath) =>
        filePath.EndsWith(".Spare.cs") || new[] { "Preview", "Sample", "Sheets" }.Any(Path.GetFileName(filePath).Contains);

    /// <summary>Returns the game's methods and properties that are used, or those that aren't, with their files and lines.</summary>
    static IEnumerable<(string Name, string File, int Line)> FindMembersByUse(bool isUsed)
    {
        using var symbols = MetadataReaderProvider.FromPortablePdbStream(File.OpenRead(Path.ChangeExtension(gameAssembly.Location, ".pdb")));
        var lines = symbols.GetMetadataReader();
        foreach (var method in GetMethods(gameAssembly))
        {
            // Any accessor suffices, so with isUsed false a property is listed only if neither its
            // getter nor its setter is reached.
            if (method is ConstructorInfo || IsCompilerGenerated(method) || GetAllAccessors(method).Any(reachableCode.Value.Has) != isUsed)
                continue;
            // The compiler moves the code of an iterator into a type of its own.
            var body = method.GetCustomAttribute<StateMachineAttribute>()?.StateMachineType.GetMethod("MoveNext", ReachableCode.DeclaredMembers)
                ?? method;
            // The debug information of a method has the same row number as its definition, so the
            // metadata token leads to it.
            var place = lines.GetMethodDebugInformation(((MethodDefinitionHandle)MetadataTokens.Handle(body.MetadataToken)).ToDebugInformationHandle())
                .GetSequencePoints().FirstOrDefault(static point => !point.IsHidden);
            // Abstract and extern methods have no sequence points and give the default, with a nil
            // document.
            if (place.Document.IsNil) continue;
            var file = lines.GetString(lines.GetDocument(place.Document).Name).Replace('\\', '/');
            yield return ($"{method.DeclaringType!.FullName}.{method.Name}", file[(file.LastIndexOf("src/Game/") + "src/Game/".Length)..], place.StartLine);
        }
    }

    static IEnumerable<MethodBase> GetMethods(Assembly assembly) =>
        assembly.GetTypes().SelectMany(static type => type.GetMembers(ReachableCode.DeclaredMembers)).OfType<MethodBase>();

    /// <summary>Returns all accessors of a method's property, since a property counts as used if it is either read or written.</summary>
    static MethodBase[] GetAllAccessors(MethodBase method) =>
        method.IsSpecialName && method.DeclaringType!.GetProperties(ReachableCode.DeclaredMembers).FirstOrDefault(property =>
            property.GetAccessors(true).Contains(method)) is { } owner
            ? owner.GetAccessors(true) : [method];

    static bool IsCompilerGenerated(MemberInfo member) =>
        member.Name.Contains('<') || member.IsDefined(typeof(CompilerGeneratedAttribute)) || member.DeclaringType is { } type && IsCompilerGenerated(type);
}
