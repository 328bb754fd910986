/*
 * Tests how texts are looked up by key and language, and how Text components on screen keep up
 * with them. TextConfigManager.Language is the shared state: setting it changes the texts that
 * were set by key with SetText, while a value assigned directly stays. The tests also cover texts
 * from the pool and the pictures that texts refer to by name.
 */
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Tests.Framework;
using Coralby.Game.Tests.Start;

namespace Coralby.Game.Tests.Common;

public class TextTests
{
    [Fact]
    public void Each_language_number_selects_the_texts_of_its_language()
    {
        using var play = FrameworkTestWorld.Play();
        // Numbers 0 to 7 give eight different languages, and 8 gives English again, like 0.
        string[] names = ["English", "Français", "Deutsch", "Español", "Português", "Italiano", "日本語", "한국어", "English"];
        Assert.Equal(names, Enumerable.Range(0, 9).Select(static number => TextConfigManager.GetLocalizationName((LocalizationType)number)));
        Assert.Equal("언어", TextConfigManager.GetText("Localization_title", LocalizationType.kr));
        // A key that exists but has no text in the language gives an empty text, while an unknown
        // key comes back between hyphens, so that it shows up on screen.
        Assert.Equal("", TextConfigManager.GetText("Localization_title", LocalizationType.zh_cn));
        Assert.Equal("-none-", TextConfigManager.GetText("none"));
    }

    [Fact]
    public void A_text_on_screen_follows_the_language_even_after_it_was_hidden()
    {
        using var play = FrameworkTestWorld.Play();
        var node = play.World.Root.Add("Word");
        var text = node.Attach<Text>();
        text.SetText("Localization_title");
        TextConfigManager.Language = LocalizationType.fr;
        Assert.Equal("Langue", text.Value);
        // The language changes while the node is inactive, so the text has to catch up when the
        // node becomes active again.
        node.Active = false;
        TextConfigManager.Language = LocalizationType.de;
        node.Active = true;
        Assert.Equal("Sprache", text.Value);
        // Assigning Value directly cuts the tie to the key. Otherwise the next change of language
        // would overwrite the name.
        text.Value = "Anna";
        TextConfigManager.Language = LocalizationType.en;
        Assert.Equal("Anna", text.Value);
    }

    [Fact]
    public void A_translation_component_without_a_text_logs_an_error_and_removes_itself()
    {
        using var play = FrameworkTestWorld.Play();
        // The error must be announced before it is logged. It is expected in the step below, in
        // which the component also removes itself.
        play.ExpectError("has no text");
        var node = play.World.Root.Add("Word");
        node.Attach<StyledTextBind>();
        play.Step(1);
        Assert.Null(node.Get<StyledTextBind>());
    }

    [Fact]
    public void A_pooled_text_is_reset_to_its_initial_value()
    {
        using var play = FrameworkTestWorld.Play();
        play.World.Assets.Add("Sign", static parent =>
        {
            var text = parent.Add("Sign").Attach<Text>();
            text.SetText("Common_level", 7);
            return text;
        });
        var sign = play.World.Pool.Take("Sign")!;
        var first = sign.Get<Text>()!.Value;
        sign.Get<Text>()!.SetText("Localization_title");
        play.World.Pool.Return(sign);
        // The tuple is evaluated from left to right, so the sign is taken from the pool before its
        // text is read. Comparing the nodes shows that it is the same sign and not a new one,
        // which would have the initial text anyway.
        Assert.Equal((sign, first), (play.World.Pool.Take("Sign"), sign.Get<Text>()!.Value));
        Assert.Contains("7", first);
    }

    [Fact]
    public void The_pictures_of_items_and_digits_in_texts_exist()
    {
        using var play = Preview.Open("MessageUI");
        var text = TextConfigManager.GetScoreSpriteText("+-x0123456789")
            + string.Concat(new[] { 20001, 20003, 20004, 20021, 24001, 24002 }.Select(TextConfigManager.GetSpriteTextByItemId));
        // Splitting at the quotes puts the quoted names at the odd positions: a"b"c gives a, b and
        // c, and b has index 1.
        var names = text.Split('"').Where(static (_, index) => index % 2 == 1);
        Assert.DoesNotContain(names, static name => !PictureLibrary.Has(name));
    }
}
