/*
 * Opens the previews listed by Preview.Names, one theory case and one fresh TestPlay per name. One
 * test looks for missing parts and a locked input, one measures the texts in eight languages, and
 * one compares a window whose language was switched with the same window opened in that language.
 * The first two gather their findings before they fail, so one run reports more than the first
 * mistake.
 */
using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Tests.Start;

public class PreviewTests
{
    public static TheoryData<string> Names => [.. Preview.Names];

    [Theory, MemberData(nameof(Names))]
    public void Every_preview_opens_completely_and_leaves_the_input_unlocked(string name)
    {
        using var play = Preview.Open(name);
        play.Step(1.5);
        play.StepUntil(() => !play.World.Input.IsLocked, timeout: 5);
        if (string.Join("\n", play.FindMistakes()) is { Length: > 0 } mistakes) Assert.Fail(mistakes);
    }

    /// <summary>A text that shrinks below this fraction of its font size looks too small.</summary>
    const float MinTextScale = .6f;

    /// <summary>Whether a text doesn't fit its node, even at its smallest allowed size.</summary>
    static bool IsCutOff(Text text)
    {
        const float rounding = 1.5f;
        var part = text.FittedFontSize / text.FontSize;
        var room = text.Node.Size;
        // The room is divided by the scale, the text is measured at full size, and the result is
        // scaled back. With a scale of 0.5 and a room 100 wide, the text is measured for a width
        // of 200, and a result of 204 becomes 102, which is cut; 202 becomes 101 and passes. A
        // text that wasn't shrunk isn't reported.
        return part < 1 && text.MeasureSize(room.X / part) * part is var need && (need.X > room.X + rounding || need.Y > room.Y + rounding);
    }

    [Theory, MemberData(nameof(Names))]
    public void Every_preview_has_its_texts_and_room_for_them_in_every_language(string name)
    {
        // The gallery deliberately shows small texts, and how others shrink.
        var (readable, leastPart) = name.StartsWith("Gallery") ? (0, 0) : (18, MinTextScale);
        using var play = Preview.Open(name);
        play.Step(3);
        var mistakes = new List<string>();
        foreach (var language in new[] { "en", "de", "fr", "es", "pt", "it", "jp", "kr" })
        {
            play.World.Language = language;
            // The texts are fitted anew in this short step; measured before it, they could still
            // have the sizes of the previous language.
            play.Step(.05);
            foreach (var text in play.World.Root.FindAll<Text>())
            {
                // A value such as "-Some_Key-" is taken for a key without a text.
                if (text.Value.StartsWith('-') && text.Value.EndsWith('-') && text.Value.Contains('_'))
                    mistakes.Add($"{text.Value.Trim('-')} has no row in content/texts");
                else if (text.Value.Length > 0 && MathF.Max(readable, text.FontSize * leastPart) is var least && text.FittedFontSize < least)
                    mistakes.Add($"{language}: \"{text.Value}\" is too small: its font size is {text.FittedFontSize}, but must be at least {least}");
                else if (leastPart > 0 && text.Value.Length > 0 && IsCutOff(text)) mistakes.Add($"{language}: \"{text.Value}\" is cut");
            }
            foreach (var button in play.World.Root.FindAll<ButtonFace>())
                if (button is { Label: { Value.Length: > 0, Node.ActiveInTree: true } text, Icon.Node: var icon }
                    && text.Node.X - text.FittedWidth / 2 < icon.X + icon.Width / 2)
                    mistakes.Add($"{language}: \"{text.Value}\" lies over its icon");
        }
        // The message about a missing row doesn't name the language, so without Distinct the same
        // key could be listed eight times.
        if (mistakes.Count > 0) Assert.Fail(string.Join('\n', mistakes.Distinct()));
    }

    // Like the galleries among the previews, these windows get their texts only when they open. They cover the language menu, so the language
    // can't change while they are open.
    static readonly string[] messageWindows =
        ["MessageUI", "MessageMiniMergeConfirmUI", "RateUsUI", "WaitDialogUI", "DailyRewardFishUI", "OptoutUI", "CompensationUI", "UpdateNoticeUI",
            "VersionUpgradeUI", "Terms"];

    /// <summary>
    /// The first word of a name decides whether it is a message window, so its variants with
    /// further words are left out too.
    /// </summary>
    public static TheoryData<string> Windows =>
        [.. Preview.Names.Where(static name =>
            !name.StartsWith("Gallery") && !name.Contains("tip", StringComparison.OrdinalIgnoreCase)
            && !messageWindows.Contains(name.Split(' ')[0]))];

    [Theory, MemberData(nameof(Windows))]
    public void An_open_window_follows_the_language(string name)
    {
        using var switched = Preview.Open(name);
        switched.Step(4);
        switched.World.Language = "jp";
        // No step lies between the switch and this line, so the texts have to change at once.
        var seen = DescribeTexts(switched);
        using var japanese = Preview.Open(name, "jp");
        japanese.Step(4);
        Assert.Equal(DescribeTexts(japanese), seen);

        static string DescribeTexts(TestPlay play) =>
            string.Join('\n', play.World.Root.FindAll<Text>(activeOnly: true).Select(static text => $"{text}: {text.Value}"));
    }
}
