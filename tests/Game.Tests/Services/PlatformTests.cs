/*
 * Tests the code that talks to an Android phone, time servers, a banner service and the analytics
 * log, with small fakes in their place. FakePhone turns bridge calls into text, local TCP
 * listeners play the time servers, and FakeBanners lets a test decide when a banner has loaded.
 * Tests that need a running world open a TestPlay first and dispose of it at the end. Time answers
 * arrive through callbacks, so those tests wait for the expected number of them before they
 * compare.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using Coralby.Engine;
using Coralby.Game.Debug;
using Coralby.Game.Framework;
using Coralby.Game.Services;

namespace Coralby.Game.Tests.Services;

public class PlatformTests
{
    sealed class FakePhone(int version) : IAndroidBridge
    {
        public List<string> RecordedCalls { get; } = [];

        public object? CallStaticMethod(string type, string method, params object[] arguments)
        {
            // Arrays of long are spelled out, because their own ToString would give just the type
            // name. A pattern of two tens followed by -1 becomes "[10 10], -1".
            RecordedCalls.Add($"{method}("
                + string.Join(", ", arguments.Select(static argument => argument is long[] pattern ? $"[{string.Join(" ", pattern)}]" : argument))
                + ")");
            // Volume 7 of 15 is 46.67 percent, which the first test expects as 47, so a result
            // that is cut instead of rounded fails there.
            return method switch { "GetAndroidVersion" => version, "getStreamVolume" => 7, "getStreamMaxVolume" => 15, _ => null };
        }
    }

    [Theory]
    [InlineData(25, "StartShock([10 10], -1)")]
    [InlineData(26, "CreateOneShot(10, 100)")]
    public void A_phone_vibrates_in_the_way_that_its_version_supports(int version, string call)
    {
        var phone = new FakePhone(version);
        var android = new PlatformUtilAndroid(phone);
        android.StartShock();
        // The version query is recorded like any other call, so the test compares the last entry.
        // The volume is read afterwards, or its calls would come last.
        Assert.Equal(call, phone.RecordedCalls[^1]);
        Assert.Equal(47, android.GetSystemVolume());
    }

    [Fact]
    public void Phone_functions_return_a_value_on_a_desktop()
    {
        using var play = new TestPlay(static _ => { });
        play.World.Device.IsAlwaysOnline = true;
        var android = new PlatformUtilAndroid(new AndroidBridgeForDesktop(play.World.Root));
        android.StartShock();
        Assert.Equal((100, true, false), (android.GetSystemVolume(), android.GetNetworkPermissionState(), android.CheckNotificationState()));
    }

    [Fact]
    public void Developers_set_how_long_a_phone_vibrates()
    {
        using var play = new TestPlay(static _ => { });
        var phone = new FakePhone(26);
        var android = new SelfSDKUsed(phone);
        var panel = play.World.Build(() => BallConfigLayer.Build(play.World.Root, android));
        Assert.Equal(["AcceleationYOffset", "AcceleationYMax", "BallShockTime"], panel.Node.FindAll<Slider>().Select(static slider => slider.Node.Parent!.Name));
        // The loop moves all three sliders, BallShockTime among them. Version 26 is used because
        // its call has the duration as first argument, which must drop from the usual 10 to 2.
        foreach (var slider in panel.Node.FindAll<Slider>()) slider.Value = 0.029f;
        android.StartShock();
        Assert.Equal("CreateOneShot(2, 100)", phone.RecordedCalls[^1]);
    }

    [Fact]
    public void Answers_of_time_servers_are_read_and_silent_servers_are_given_up()
    {
        Assert.Equal(new(2026, 12, 24, 8, 15, 0), NetTimeMgr.ParseDateAndTime("\n61398 26-12-24 08:15:00 00 0 0 50.0 UTC(NIST) *"));
        // The number after the equals sign counts milliseconds since 1970, and 1798070400000 is
        // midnight UTC on 24 December 2026.
        Assert.Equal(new(2026, 12, 24, 0, 0, 0), NetTimeMgr.ParseUnixTime("0=1798070400000"));
        Assert.Null(NetTimeMgr.ParseDateAndTime("busy"));
        // These times are beyond any possible date.
        Assert.All(["0=999999999999999", "0=-99999999999999"], static text => Assert.Null(NetTimeMgr.ParseUnixTime(text)));

        using var play = new TestPlay(static _ => { });
        var answers = new List<DateTime>();
        NetTimeMgr.GetTime(answers.Add, []);
        NetTimeMgr.GetTime(answers.Add, ["http://localhost/time", "localhost"]);
        NetTimeMgr.GetTimeCorMerge(answers.Add, ["http://localhost/time", "localhost"]);
        play.WaitUntil(() => answers.Count == 3);
        // Without a usable answer, the world's clock supplies the time. Dates are compared without
        // the time of day, since the clock may move on during the wait.
        Assert.Equal(Enumerable.Repeat(play.World.Clock.Utc.Date, 3), answers.Select(static answer => answer.Date));
    }

    [Fact]
    public void Time_servers_are_asked_until_one_tells_the_time()
    {
        using var play = new TestPlay(static _ => { });
        using var busy = new TcpListener(IPAddress.Loopback, 0);
        using var good = new TcpListener(IPAddress.Loopback, 0);
        var answers = new List<DateTime>();
        // The first three entries yield no time, so the query must go on to the fourth. Its 08:15
        // UTC comes back as 16:15, eight hours ahead, and the empty list below gives 1 January
        // 2011.
        NetTimeMgr.DataStandardTime(answers.Add, ["", "no name", Answer(busy, "busy"), Answer(good, "\n61398 26-12-24 08:15:00 00 0 0 50.0 UTC(NIST) *")]);
        play.WaitUntil(() => answers.Count == 1);
        NetTimeMgr.DataStandardTime(answers.Add, []);
        play.WaitUntil(() => answers.Count == 2);
        Assert.Equal([new(2026, 12, 24, 16, 15, 0), new(2011, 1, 1)], answers);

        static string Answer(TcpListener server, string text)
        {
            // Port 0 lets the system pick a free port, which LocalEndpoint tells only after Start.
            // From then on, a client can connect even before the task accepts it.
            server.Start();
            _ = Task.Run(async () =>
            {
                using var client = await server.AcceptTcpClientAsync();
                await client.GetStream().WriteAsync(Encoding.ASCII.GetBytes(text));
            });
            return server.LocalEndpoint.ToString()!;
        }
    }

    sealed class FakeBanners : IBannerMediation
    {
        public Action<System.Numerics.Vector2?> OnLoaded { get; private set; } = static _ => { };

        public bool IsShown { get; private set; }

        public void Create(string unitId, Action<System.Numerics.Vector2?> onLoaded) => OnLoaded = onLoaded;

        public void Show(bool isShown) => IsShown = isShown;
    }

    [Fact]
    public void An_ad_banner_is_shown_only_when_it_has_loaded_and_the_screen_has_room()
    {
        using var play = new TestPlay(static _ => { });
        var (service, hasRoom) = (new FakeBanners(), true);
        // The lambda reads the variable whenever it is called, so the later change of hasRoom
        // reaches this banner.
        var banner = new BannerAds(service, "foot", () => hasRoom);
        banner.LoadBannerAds();
        banner.ShowBannerAds();
        Assert.False(IsBannerShown());
        service.OnLoaded(new(320, 50));
        Assert.True(IsBannerShown());
        BackDoorCtrl.Instance.SetIsBannerForceHide(true);
        Assert.False(IsBannerShown());
        BackDoorCtrl.Instance.SetIsBannerForceHide(false);
        Assert.True(IsBannerShown());
        hasRoom = false;
        Assert.False(IsBannerShown());

        bool IsBannerShown()
        {
            // IsShown holds the last value passed to Show, so Update must run first to let the
            // banner react to a change.
            banner.Update();
            return service.IsShown;
        }
    }

    [Fact]
    public void Analytics_events_are_numbered_consecutively_across_restarts()
    {
        using var play = new TestPlay(static _ => { });
        var log = new TrackingLogCounter();
        log.AssignNumber(new());
        log.AssignNumber(new());
        // Two numbers are used up by now, and the index is saved before the restart. The new
        // counter must therefore go on with 3.
        log.SaveLogIndex();
        play.Restart();
        TrackingLogCacheManager.Instance.CacheRecord("there", new TrackingLogCounter().AssignNumber(new()));
        Assert.Equal(3u, Assert.Single(TrackingLogCacheManager.Instance.FetchCachedRecords("there")).SeqNum);
    }
}
