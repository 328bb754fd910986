/*
 * Tests how text is measured, broken into lines, fitted, searched for links and drawn. Add puts a
 * centred text of font size 20 on the root of a TestWorld, and most tests compare its width with
 * that of another text instead of a fixed number, so they don't depend on the font's letter
 * widths. The fixture's Dispose runs after each test, as xUnit makes a new instance for each, and
 * throws if an error was logged.
 */
using SkiaSharp;

namespace Coralby.Engine.Tests.Texts;

public sealed class TextTests : IDisposable
{
    readonly TestWorld fixture = new();

    Text Add(string value, float width = 300, float height = 60)
    {
        var text = fixture.World.Root.Add("Text").Place(0, 0, width, height).Attach<Text>();
        text.FontSize = 20;
        text.Value = value;
        return text;
    }

    public void Dispose() => fixture.Dispose();

    [Fact]
    public void Tags_take_no_room_and_text_that_only_looks_like_a_tag_is_shown()
    {
        var plain = Add("100 gold").PreferredSize.X;
        Assert.Equal(plain, Add("100 <color=#FFC530>gold</color>").PreferredSize.X, 0.1f);
        Assert.Equal(plain, Add("<link=\"shop\">100 gold</link>").PreferredSize.X, 0.1f);
        // A tag that is never closed still works: the letters become bold and so wider.
        Assert.True(Add("<b>100 gold").PreferredSize.X > plain);
        Assert.True(Add("100 gold </color> a < b").PreferredSize.X > plain);

        // PlainText shows tags as they are typed. Read as a tag, this one would leave only "gold",
        // which is narrower than "100 gold".
        var typed = Add("");
        typed.PlainText = "<color=#FFC530>gold";
        Assert.True(typed.PreferredSize.X > plain);
    }

    [Fact]
    public void Inline_pictures_are_as_high_as_the_letters()
    {
        PictureLibrary.GetOrAdd("test digit", new(30, 60, canvas => canvas.Clear(SKColors.Lime)));
        // A picture of 30 by 60 is scaled to the font size of 20 and becomes 10 wide. Two of them
        // span x from -10 to 10, so x = 8 is lime and x = 12 is background.
        var text = Add("<sprite name=\"test digit\"><sprite name=\"test digit\">");
        Assert.Equal(20, text.PreferredSize.X, 0.01f);
        Assert.Equal([SKColors.Lime, SKColors.Black], fixture.ColoursAt((8, 8), (12, 0)));
    }

    /// <summary>The width of a Japanese character. It is measured, since a system without a Japanese font shows boxes of another width.</summary>
    float JapaneseCharacterWidth => Add("あ").PreferredSize.X;

    // The text, the available width and the width of the longest line, both in characters.
    [Theory]
    [InlineData("ああああ", 3.2f, 3)]
    [InlineData("あああ。", 3.2f, 2)]
    [InlineData("ああ「あ」", 3.2f, 3)]
    [InlineData("あ\r\nああ", 9, 2)]
    [InlineData("ゲームに勝って、", 6.2f, 4)]
    public void Japanese_lines_break_between_phrases_and_keep_punctuation_with_its_word(string value, float width, float longestLineWidth)
    {
        var text = Add(value);
        // Left alignment fills each line as far as it can. Centred lines are evened out, which
        // would change the longest width. In the second case a full first line of three would
        // leave the full stop alone on the next, so the lines get two characters each.
        text.Alignment = Alignment.Left;
        Assert.Equal(longestLineWidth * JapaneseCharacterWidth, text.MeasureWidth(width * JapaneseCharacterWidth), 1f);
        Assert.Equal(2 * 24, text.MeasureHeight(width * JapaneseCharacterWidth), 0.01f);
    }

    [Fact]
    public void Centred_lines_are_about_equally_long()
    {
        var text = Add("one two one two one");
        // One unit too little room forces a second line. Centred text breaks into "one two one"
        // and "two one", while left-aligned text keeps four words on the first line.
        Assert.Equal(Add("one two one").PreferredSize.X, text.MeasureWidth(text.PreferredSize.X - 1), 1f);
        text.Alignment = Alignment.Left;
        Assert.Equal(Add("one two one two").PreferredSize.X, text.MeasureWidth(text.PreferredSize.X - 1), 1f);
    }

    [Theory]
    [InlineData("Un oui !", "oui !")]
    [InlineData("Un « oui »", "« oui »")]
    public void French_punctuation_stays_with_its_word(string value, string longestLine) =>
        Assert.Equal(Add(longestLine).PreferredSize.X, Add(value).MeasureWidth(Add(value).PreferredSize.X - 1), 0.5f);

    [Fact]
    public void A_fitted_text_shrinks_for_its_longest_word_and_grows_back()
    {
        var text = Add("Glückwunschkartenausstellung", 200).FitFontSize(40, 5);
        Assert.InRange(text.FittedFontSize, 10, 16);
        text.Node.Width = 2000;
        Assert.Equal(40, text.FittedFontSize);
        text.Value = "a\nb\nc";
        // A line is 1.2 times as high as its font size, so three lines in a height of 60 allow 60
        // / 3 / 1.2 = 16.7.
        Assert.InRange(text.FittedFontSize, 16, 17);

        // A long Japanese phrase is broken across lines instead.
        text.Node.Width = 5 * JapaneseCharacterWidth;
        // At size 25 a line holds four characters and two lines are 60 high, which just fits. On a
        // single line the size could only be 12.5.
        text.Value = "ああああああああ";
        Assert.InRange(text.FittedFontSize, 20, 25);
    }

    [Fact]
    public void A_link_is_found_under_a_point()
    {
        var text = Add("read <link=terms>the terms</link>");
        var half = text.PreferredSize.X / 2;
        Assert.Equal("terms", text.GetLinkAt(new(half - 3, 0)));
        Assert.Null(text.GetLinkAt(new(3 - half, 0)));
        // The line is 24 high around y = 0, so a point at 25 lies above it.
        Assert.Null(text.GetLinkAt(new(half - 3, 25)));
    }

    [Fact]
    public void A_text_can_be_drawn_in_a_rectangle_of_negative_width()
    {
        // Passes if neither measuring nor drawing throws or logs an error, with an empty line and
        // a trailing line break as well.
        Add("one\n\ntwo\n", width: -10);
        fixture.Draw().Dispose();
    }
}
