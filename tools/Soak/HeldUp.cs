using Coralby.Engine;
using Coralby.Game;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Table;

namespace Coralby.Soak;

/// <summary>How the game holds up a player who only wants the next cards: what opens by itself after each deal, and how long it all takes.</summary>
public sealed class HeldUp : IDisposable
{
    const int HalfASecond = 30;

    readonly TestPlay play;
    readonly bool hears;

    /// <summary>For how many frames touches have been free.</summary>
    int quiet;

    /// <param name="hears">Hears all the news out, closing each window at once; otherwise taps on Play from the first moment.</param>
    public HeldUp(bool hears)
    {
        this.hears = hears;
        play = new(static world => Entry.Start(world, new()));
    }

    /// <summary>From the last card of a deal to the first touch of the next.</summary>
    public readonly record struct Break(int Day, int Deal, double Seconds, string[] Opened)
    {
        public override string ToString() =>
            string.Create(System.Globalization.CultureInfo.InvariantCulture, $"{Day,3} {Deal,5} {Seconds,6:0.0} s  {string.Join(", ", Opened)}");
    }

    static GuideEventType Lesson => GuideCtrl.Instance.CurrentEventType;

    bool IsDealt => play.World.First<BaseGameUI>() is { GameLifeState: GameLevelLifeState.InGame, IsTop: true } && !play.World.Input.IsLocked;

    /// <summary>Wins so many deals on each day, from the first start on.</summary>
    public IEnumerable<Break> Play(int days, int dealsPerDay)
    {
        GoOn([]);
        for (var (day, deal) = (1, 0); day <= days; day++)
        {
            for (var i = 0; i < dealsPerDay; i++)
            {
                // A deal takes some minutes.
                play.Clock.Advance(300);
                Win();
                List<string> opened = [];
                var begin = play.World.RealTime;
                GoOn(opened);
                yield return new(day, ++deal, play.World.RealTime - begin, [.. opened]);
            }
            play.Clock.Advance(24 * 3600 - dealsPerDay * 300);
        }
    }

    public void Dispose() => play.Dispose();

    /// <summary>Until the last card lies on its pile.</summary>
    void Win()
    {
        var deal = GameCtrl.Instance!.GetMainLevelPlayCtrl();
        deal.solitaireParam.debugRapidPass = true;
        play.World.First<BaseGameUI>()!.OnClickAutoCollect();
        play.StepUntil(deal.IsLevelFinished, atMost: 60);
    }

    void GoOn(List<string> opened)
    {
        var last = "";
        quiet = 0;
        play.StepUntil(() =>
        {
            if (IsDealt) return true;
            Note();
            TapOn();
            return false;
        }, atMost: 120);

        void Note()
        {
            var now = GuideCtrl.Instance.IsGuidingNow ? $"lesson {Lesson}"
                : KvUIMgr.Instance?.GetTopShowView() is { } top and not (HomeUI or BaseGameUI or LevelSummaryUI or LoadingWindowUI) ? top.GetViewId().ToString() : "";
            if (now == last) return;
            if (now.Length > 0 && !opened.Contains(now)) opened.Add(now);
            (last, quiet) = (now, 0);
        }
    }

    void TapOn()
    {
        quiet = play.World.Input.IsLocked ? 0 : quiet + 1;
        if (!hears && KvUIMgr.Instance?.GetTopShowView() is HomeUI && !GuideCtrl.Instance.IsGuidingNow) Tap("NavigationUI/Play");
        // An impatient hand hurries shows, too.
        if (!hears && KvUIMgr.Instance?.GetTopShowView() is { } busy and not HomeUI && (play.World.Input.IsLocked || busy.CurrentButtonLockState))
            play.Tap(0, 0);
        if (play.World.Input.IsLocked || KvUIMgr.Instance?.GetTopShowView() is not { } top) return;
        if (GuideCtrl.Instance.IsGuidingNow)
        {
            // Words that lead somewhere are followed once and for all.
            if (play.TryFind("GuideUI/Words") != null) GameViewController.Instance.FinishLesson(Lesson);
            return;
        }
        switch (top)
        {
            // The hand taps on while the cards dance.
            case BaseGameUI { GameLifeState: GameLevelLifeState.WinAnimation }:
                play.Tap(0, 0);
                break;
            case LevelSummaryUI { CurrentButtonLockState: false }:
                Tap("LevelSummaryUI/Home");
                break;
            // The news also ends while a new fish has still to be looked at.
            case HomeUI { CurrentButtonLockState: false } home when home.IsOneByOneProcessed || quiet > HalfASecond:
                Tap("NavigationUI/Play");
                break;
            case not (BaseGameUI or HomeUI or LevelSummaryUI) when top is { ViewLifeState: ViewLifeState.Normal, CurrentButtonLockState: false }:
                play.Key(Key.Escape);
                // Some gifts have to be taken.
                if (quiet > HalfASecond && play.TryFind($"{top.Node.Name}/Bottom")?.Below<Button>(activeOnly: true) is { } take) Tap(take.Node);
                break;
        }
    }

    void Tap(string path)
    {
        if (play.TryFind(path) is { } node) Tap(node);
    }

    void Tap(Node node)
    {
        play.World.Input.PointerMoved(play.World.Screen.ToPixels(node.WorldPosition));
        play.World.Input.PointerDown();
        play.Step();
        play.World.Input.PointerUp();
    }
}
