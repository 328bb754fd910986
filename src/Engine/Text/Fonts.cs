using SkiaSharp;

namespace Coralby.Engine;

public enum Weight { Regular, Bold, Black }

/// <summary>The typefaces of the program, shared by all worlds.</summary>
public static class Fonts
{
    static readonly SKTypeface[] Own = [.. Enum.GetNames<Weight>().Select(Load)];

    public static SKTypeface Of(Weight weight) => Own[(int)weight];

    static SKTypeface Load(string weight) =>
        SKTypeface.FromFile(Path.Combine(AppContext.BaseDirectory, "fonts", $"Roboto-{weight}.ttf")) ?? SKTypeface.Default;
}
