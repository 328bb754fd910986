/*
 * Finds text keys that the game's code mentions but the text table lacks. There is no list of used
 * keys, so the test reads the string literals out of the compiled game assembly and keeps those
 * that look like a key and share their prefix with an existing text.
 */
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using System.Text.RegularExpressions;
using Coralby.Game.Config;
using Coralby.Game.Framework;

namespace Coralby.Game.Tests.Config;

public partial class TextTests
{
    [Fact]
    public void Every_text_that_the_code_asks_for_exists()
    {
        var texts = ConfigTables.Shipped.GetRows<TextConfig>().Select(row => row.TextKey).ToHashSet();
        // GetPrefix needs an underscore in each key and throws without one. The pattern in Key
        // guarantees that for literals, so it has to be tested before GetPrefix is called on them.
        var groups = texts.Select(GetPrefix).ToHashSet();
        // Setting names and asset names have the same form as text keys and may share a prefix, so
        // they are excluded.
        var others = Enum.GetNames<SolitaireArtConfigEnum>().Concat(Enum.GetNames<FeatureConfigEnum>()).Concat(AAConst.Names).ToHashSet();
        var missing = GetLiterals(typeof(GameLauncher)).Where(literal =>
            Key().IsMatch(literal) && groups.Contains(GetPrefix(literal)) && !others.Contains(literal) && !texts.Contains(literal));
        Assert.Empty(missing);
    }

    /// <summary>Returns a key without its last part, such as "Setting" for "Setting_title".</summary>
    static string GetPrefix(string key) => key[..key.LastIndexOf('_')];

    /// <summary>Returns all string literals in the type's assembly.</summary>
    static List<string> GetLiterals(Type type)
    {
        using var file = new PEReader(File.OpenRead(type.Assembly.Location));
        var metadata = file.GetMetadataReader();
        var found = new List<string>();
        // Offset 0 of the user string heap holds an empty entry, so the walk starts at 1. It ends
        // when GetNextHandle returns a nil handle.
        for (var at = MetadataTokens.UserStringHandle(1); !at.IsNil; at = metadata.GetNextHandle(at)) found.Add(metadata.GetUserString(at));
        return found;
    }

    /// <summary>
    /// Accepts "Setting_title" but not "Setting_", which is only the start of a key put together at
    /// run time.
    /// </summary>
    [GeneratedRegex("^[A-Za-z]+_[A-Za-z0-9_]*[A-Za-z0-9]$")]
    private static partial Regex Key();
}
