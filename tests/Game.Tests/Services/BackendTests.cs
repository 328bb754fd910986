/*
 * Covers the game's traffic with its server: encrypted requests, the handling of answers, the
 * cache of tracking events and the data taken over at login. One test sends through the network
 * layer to a fake HTTP handler, which shares the game's key and can therefore read requests and
 * write answers. The others hand answer texts or parsed JSON straight to the handlers, so they
 * need no connection.
 */
using System.Net;
using System.Text.Json.Nodes;
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Player;
using Coralby.Game.Services;

namespace Coralby.Game.Tests.Services;

public class BackendTests
{
    /// <summary>A service that records the decrypted request and returns an encrypted answer.</summary>
    sealed class FakeService(Encrypter cipher) : HttpMessageHandler
    {
        public JsonNode? ReceivedRequest { get; private set; }

        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
        {
            var envelope = JsonNode.Parse(await request.Content!.ReadAsStringAsync(cancellationToken))!;
            // The request is JSON inside JSON: the outer object's content field holds the
            // encrypted inner one. The answer below is wrapped in the same way.
            ReceivedRequest = JsonNode.Parse(cipher.Decrypt(envelope["content"]!.ToString()));
            return new(HttpStatusCode.OK) { Content = new StringContent($$"""{"content":"{{cipher.Encrypt("""{"userId":"Océane"}""")}}"}""") };
        }
    }

    /// <summary>
    /// Built from the game's own key and vector, so the fake service and the game understand each
    /// other.
    /// </summary>
    readonly Encrypter cipher = new(GameBuildSettings.ServiceEncryptionKey, GameBuildSettings.ServiceInitVector);

    [Fact]
    public void Without_an_address_nothing_is_sent_and_with_one_everything_is_encrypted()
    {
        var service = new FakeService(cipher);
        using var play = new TestPlay(static world => GameLauncher.Start(world, new()), device: new() { HttpHandler = service });
        play.GoToDeal();
        var heard = new List<string?>();
        KvNetwork.Send("login", [], (_, problem) => heard.Add(problem));
        // The callback has already reported the problem when Send returns, so no waiting is needed
        // here.
        Assert.Equal(["There is no service."], heard);
        Assert.Null(service.ReceivedRequest);

        KvNetwork.Address = "http://localhost";
        KvNetwork.Send("user/save", new() { ["level"] = 7 }, (answer, _) => heard.Add(answer!["userId"]!.ToString()));
        // The answer arrives asynchronously. One entry is already in the list from the refused
        // login, so the second is the answer.
        play.WaitUntil(() => heard.Count == 2);
        Assert.Equal("Océane", heard[1]);
        Assert.Equal(7, (int)service.ReceivedRequest!["data"]!["level"]!);
        Assert.Equal("googleplay", service.ReceivedRequest["deployPlatform"]!.ToString());
        Assert.NotNull(service.ReceivedRequest["session"]);
        // Login is exempt from carrying a session and user/save is not, which is why the session
        // is checked on the latter.
        Assert.Equal([true, false], new[] { "login", "user/save" }.Select(static name => SessionHelper.IsIgnoreSessionUrl($"http://localhost/api/{name}")));
    }

    [Theory]
    [InlineData("{}", 1)]
    [InlineData("""{"error":"full"}""", 0)]
    [InlineData("""{"content":"broken"}""", 1)]
    [InlineData("no answer at all", 1)]
    public void Each_answer_is_reported_at_most_once(string text, int reportCount)
    {
        using var play = new TestPlay(static _ => { });
        var heard = 0;
        KvNetwork.HandleResponse(text, (_, _) => heard++);
        Assert.Equal(reportCount, heard);
    }

    [Fact]
    public void The_latest_hundred_events_are_kept_until_they_are_sent()
    {
        using var play = new TestPlay(static _ => { });
        var cache = new TrackingLogCacheManager();
        // Adds events 0 to 100, one more than fits. Event 0 is dropped, so the first one left is
        // 1.
        for (var i = 0; i < 101; i++) cache.CacheRecord("there", new() { EventType = $"{i}" });
        Assert.Equal(("1", 100), (cache.FetchCachedRecords("there")[0].EventType, cache.FetchCachedRecords("there").Count));
        var sent = cache.FetchCachedRecords("there").Take(40).ToList();
        cache.SetRecordIsSkiped(sent, true);
        // Skipped events are no longer fetched, which leaves 100 - 40 = 60.
        Assert.Equal(60, cache.FetchCachedRecords("there").Count);
    }

    [Fact]
    public void Sent_events_are_forgotten_when_they_have_arrived_and_those_that_came_meanwhile_are_kept()
    {
        using var play = new TestPlay(static _ => { });
        // Uses the shared instance, because HandleLogEventResponse is given no cache and works on
        // that one.
        var cache = TrackingLogCacheManager.Instance;
        cache.CacheRecord("there", new() { EventType = "first" });
        var sent = cache.FetchCachedRecords("there");
        // Marking events as skipped while they are under way keeps them from being fetched twice.
        // A response with a problem makes them available again, and null, which means success,
        // removes them.
        cache.SetRecordIsSkiped(sent, true);
        GameLogicServerController.HandleLogEventResponse("there", sent, "no answer");
        Assert.Equal(sent, cache.FetchCachedRecords("there"));
        cache.SetRecordIsSkiped(sent, true);
        cache.CacheRecord("there", new() { EventType = "second" });
        GameLogicServerController.HandleLogEventResponse("there", sent, null);
        // Only the events that were sent may be removed. The second was cached after sending and
        // has to stay.
        Assert.Equal("second", Assert.Single(cache.FetchCachedRecords("there")).EventType);
    }

    [Fact]
    public void The_stream_cipher_gives_the_published_test_result()
    {
        var hidden = Encrypter.ApplyRc4("Key"u8.ToArray(), "Plaintext"u8.ToArray());
        Assert.Equal("BBF316E8D940AF0AD3", Convert.ToHexString(hidden));
    }

    [Fact]
    public void The_server_identifies_the_player_without_changing_their_progress()
    {
        using var play = new TestPlay(static world => GameLauncher.Start(world, new()));
        play.GoToDeal();
        var logic = GameCtrl.Instance!;
        GameLogicServerController.HandleLoginResponse(
            JsonNode.Parse("""{"userId": "u1", "country": "DE", "user": {"goldCoinCount": 9, "isDebugUser": true}}""")!.AsObject());
        var told = logic.GetUserDataForSyncInServer();
        // The ID and the debug flag are taken from the server, but its 9 coins are not: the player
        // keeps their 500.
        Assert.Equal(("u1", 500, true), (told._id, told.goldCoinCount, told.isDebugUser));

        var tests = GameLogicServerController.ResponseHandleNBTest(
            JsonNode.Parse("""{"nbList": [{"i": 1000, "g": "c", "v": 3}, {"i": 1001, "g": "?", "v": 1}]}""")!.AsObject());
        // The group letter becomes a number: "c" gives 2, and the unknown "?" gives 0 without
        // dropping the entry.
        Assert.Equal([new(1000, 2, 3), new(1001, 0, 1)], tests);
    }
}
