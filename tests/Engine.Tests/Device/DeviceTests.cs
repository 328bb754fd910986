/*
 * Checks what a world's Device makes of its surroundings: the language it picks, the addresses it
 * passes on and the downloads it accepts. The tests replace parts of the device through the
 * options of World or TestPlay, such as the locales, the OpenUrl function or the HTTP handler.
 * They then compare what Device returns with what the replaced function received.
 */
using System.Net;

namespace Coralby.Engine.Tests.Device;

public sealed class DeviceTests
{
    /// <summary>
    /// The locales are split at spaces and tried against the supported languages. "den" must not
    /// pass for "de", and "fi de en" gives "en" although "de" comes second. If text can't be shown,
    /// "ko fr" skips Korean and gives "fr", which doesn't depend on that check.
    /// </summary>
    [Theory]
    [InlineData("de_AT.UTF-8", "de"), InlineData("ja", "jp"), InlineData("ko-KR", "kr"), InlineData("PT-br", "pt")]
    [InlineData("den", "en"), InlineData("", "en"), InlineData("C", "en"), InlineData("fi de en", "en"), InlineData("en ja", "en")]
    [InlineData("ja", "en", false), InlineData("ko fr", "fr", false)]
    public void The_language_of_the_system_is_chosen_if_there_are_translations_and_fonts(string locales, string language, bool canShowText = true)
    {
        using var world = new World(new() { DataFolder = "", Device = new() { Locales = locales.Split(' '), CanShowText = _ => canShowText } });
        Assert.Equal(language, world.Device.Language);
    }

    [Theory]
    [InlineData("https://example.org/a b?x=1&y=\"2\"", "https://example.org/a%20b?x=1&y=%222%22")]
    [InlineData("mailto:help@example.org?subject=Hi", "mailto:help@example.org?subject=Hi")]
    [InlineData("mailto:help@example.org?attach=/etc/passwd", null)]
    [InlineData("file:///etc/passwd", null), InlineData("calc.exe", null), InlineData("/bin/sh", null), InlineData("javascript:alert(1)", null),
        InlineData("", null)]
    public void Only_web_pages_and_emails_are_opened(string address, string? openedAddress)
    {
        string? heard = null;
        // The function records the address and reports success. If Device refuses an address, it
        // isn't called and heard stays null.
        using var world = new World(new() { DataFolder = "", Device = new() { OpenUrl = text => (heard = text) != null } });
        Assert.Equal(openedAddress != null, world.Device.OpenUrl(address));
        Assert.Equal(openedAddress, heard);
    }

    [Fact]
    public void The_text_of_an_email_cannot_add_header_fields()
    {
        string? heard = null;
        using var world = new World(new() { DataFolder = "", Device = new() { OpenUrl = text => (heard = text) != null } });
        // The ampersand in the body must become %26. Left as it is, it would end the body and
        // start a field called attach.
        world.Device.WriteEmail("help@example.org", "A & B", "line 1\nline 2&attach=/etc/passwd");
        Assert.Equal("mailto:help@example.org?subject=A%20%26%20B&body=line%201%0Aline%202%26attach%3D%2Fetc%2Fpasswd", heard);
    }

    /// <summary>
    /// The limits are 1000 bytes and the given seconds: 2000 bytes are too many, and a delay of
    /// 60,000 milliseconds exceeds 0.2 seconds.
    /// </summary>
    [Theory]
    [InlineData(100, 0, 60, true), InlineData(2000, 0, 60, false), InlineData(100, 60_000, 0.2, false)]
    public void A_download_that_is_too_large_or_too_slow_fails_with_an_error(int size, int delay, double seconds, bool succeeds)
    {
        using var play = new TestPlay(static _ => { }, device: new() { HttpHandler = new FakeServer(size, delay) });
        HttpResponse? fetched = null;
        play.World.Device.Fetch("https://example.org/file", answer => fetched = answer, seconds, maxBytes: 1000);
        play.WaitUntil(() => fetched != null);
        Assert.Equal(succeeds, fetched!.IsSuccess);
        Assert.Equal(succeeds ? size : 0, fetched.Body.Length);
        Assert.Equal(succeeds, fetched.Error == "");
    }

    sealed class FakeServer(int size, int delay) : HttpMessageHandler
    {
        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
        {
            // Passing the token on ends the wait as soon as the request is cancelled, not after
            // the full delay.
            await Task.Delay(delay, cancellationToken);
            return new(HttpStatusCode.OK) { Content = new ByteArrayContent(new byte[size]) };
        }
    }
}
