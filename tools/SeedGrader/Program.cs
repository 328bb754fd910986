/*
 * Reads the options over their defaults, grades the seed range and writes only the files asked
 * for. The exit code is 0 for success or help, 1 when grading or writing fails, and 2 for bad
 * options.
 */
using Coralby.SeedGrader;

const string Help = """
    Plays deals to grade their difficulty, and chooses those that ship with the game.

      --seeds FIRST-LAST   the deals to grade, in both draw modes (2-20001)
      --runs N             random plays of each deal to find its pass rate (400)
      --grades FILE        save all grades as a table
      --tables FOLDER      save the game's tables of deals

    The shipped tables were written by:
      dotnet run -c Release --project tools/SeedGrader -- --seeds 2-20001 --runs 400 --tables content/tables
    """;

var options = new Dictionary<string, string> { ["--seeds"] = "2-20001", ["--runs"] = "400", ["--grades"] = "", ["--tables"] = "" };
// Names and values alternate, so i stays on a name. A repeated option keeps its last value.
for (var i = 0; i < args.Length; i += 2)
{
    if (!options.ContainsKey(args[i]) || i + 1 == args.Length)
        return Refuse(args[i] is "--help" or "-h" ? "" : $"{args[i]} is not an option, or its value is missing.");
    options[args[i]] = args[i + 1];
}
var range = options["--seeds"].Split('-');
// The upper limit keeps two grades per seed within an int: 2^30 - 1 seeds give 2^31 - 2 grades.
if (range.Length != 2 || !int.TryParse(range[0], out var first) || !int.TryParse(range[1], out var last) || first < 1 || last < first || last >= 1 << 30)
    return Refuse($"--seeds needs a range like 2-20001, not \"{options["--seeds"]}\".");
if (!int.TryParse(options["--runs"], out var runs) || runs < 1) return Refuse($"--runs needs a number above 0, not \"{options["--runs"]}\".");

try
{
    var grades = SeedGrade.GradeSeeds(first, last, runs, Console.Error.WriteLine);
    // Grades are saved first, so they remain if too few deals fit the tables.
    if (options["--grades"] != "") ConfigTableFile.WriteTo(options["--grades"], grades);
    if (options["--tables"] != "") new SeedTableWriter(grades).Write(options["--tables"]);
    return 0;
}
catch (Exception error) when (error is InvalidOperationException or AggregateException or IOException or UnauthorizedAccessException)
{
    // Parallel loops wrap errors in an AggregateException. If it holds just one, this prints that
    // error's own message.
    Console.Error.WriteLine(error.GetBaseException().Message);
    return 1;
}

static int Refuse(string problem)
{
    Console.Error.WriteLine(problem == "" ? Help : $"{problem}\n\n{Help}");
    return problem == "" ? 0 : 2;
}
