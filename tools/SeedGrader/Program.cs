using Coralby.SeedGrader;

const string Help = """
    Grades deals by playing them and chooses those that ship.

      --seeds FIRST-LAST   the seeds to grade, in both draw modes (2-20001)
      --runs N             plays with chance for each pass rate (400)
      --grades FILE        writes all grades as a table
      --tables FOLDER      writes the seed tables of the game

    The shipped tables were written by:
      dotnet run -c Release --project tools/SeedGrader -- --seeds 2-20001 --runs 400 --tables content/tables
    """;

var options = new Dictionary<string, string> { ["--seeds"] = "2-20001", ["--runs"] = "400", ["--grades"] = "", ["--tables"] = "" };
for (var i = 0; i < args.Length; i += 2)
{
    if (!options.ContainsKey(args[i]) || i + 1 == args.Length)
        return Refuse(args[i] is "--help" or "-h" ? "" : $"{args[i]} is no option, or its value is missing.");
    options[args[i]] = args[i + 1];
}
var range = options["--seeds"].Split('-');
if (range.Length != 2 || !int.TryParse(range[0], out var first) || !int.TryParse(range[1], out var last) || first < 1 || last < first || last >= 1 << 30)
    return Refuse($"--seeds {options["--seeds"]} is no range like 2-20001.");
if (!int.TryParse(options["--runs"], out var runs) || runs < 1) return Refuse($"--runs {options["--runs"]} is no number of plays.");

try
{
    var grades = SeedGrade.Range(first, last, runs, Console.Error.WriteLine);
    if (options["--grades"] != "") TableFile.WriteTo(options["--grades"], grades);
    if (options["--tables"] != "") new SeedTables(grades).Write(options["--tables"]);
    return 0;
}
catch (Exception error) when (error is InvalidOperationException or AggregateException or IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(error.GetBaseException().Message);
    return 1;
}

static int Refuse(string fault)
{
    Console.Error.WriteLine(fault == "" ? Help : $"{fault}\n\n{Help}");
    return fault == "" ? 0 : 2;
}
