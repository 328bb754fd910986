using Coralby.Engine;

namespace Coralby.Game.Tests.Start;

public class PreviewTests
{
    public static TheoryData<string> Names => [.. Previews.Names];

    [Theory, MemberData(nameof(Names))]
    public void Every_preview_opens_complete_and_leaves_no_lock(string name)
    {
        using var play = Preview.Open(name);
        play.Step(1.5);
        play.StepUntil(() => !play.World.Input.IsLocked, atMost: 5);
        if (string.Join("\n", play.World.Mistakes()) is { Length: > 0 } mistakes) Assert.Fail(mistakes);
    }

    [Theory, MemberData(nameof(Names))]
    public void Every_preview_has_words_and_room_in_every_language(string name)
    {
        const float readable = 18;
        using var play = Preview.Open(name);
        play.Step(3);
        var mistakes = new List<string>();
        foreach (var language in new[] { "en", "de", "fr", "es", "pt", "it", "jp", "kr" })
        {
            play.World.Language = language;
            play.Step(.05);
            foreach (var text in play.World.Root.AllBelow<Text>())
            {
                if (text.Value.StartsWith('-') && text.Value.EndsWith('-') && text.Value.Contains('_')) mistakes.Add($"{text.Value} is missing");
                else if (text.Value.Length > 0 && text.FittedSize < Math.Min(text.Size, readable)) mistakes.Add($"{language}: \"{text.Value}\" shrinks to {text.FittedSize}");
            }
        }
        if (mistakes.Count > 0) Assert.Fail(string.Join('\n', mistakes));
    }
}
