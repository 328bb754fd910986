using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Solitaire;
using Coralby.Game.Sounds;
using Coralby.Game.Table;

namespace Coralby.Soak;

/// <summary>
/// Plays deals on the real table with taps and drags, following the game's hints. After most moves, checks that every
/// card is where the rules engine expects it.
/// </summary>
public sealed class AutomaticDealPlayer : IDisposable
{
    readonly Random random;
    readonly IPlayableLevel level;
    readonly MainGameUIData data = new();
    SolitaireStep? lastTapStep;
    double lastTapTime;

    public AutomaticDealPlayer(int seed, bool isDraw3, MainGameUIData? data = null, Action<SolitaireDeskData>? arrange = null)
    {
        random = new(seed);
        level = new StandaloneDeal(isDraw3) { Arrange = arrange };
        if (data != null) this.data = data;
        this.data.levelID = seed;
        Play = new(world =>
        {
            using var here = world.Enter();
            PictureLibrary.AddPaintingSource(ArtCatalogue.Find);
            world.Sounds.Library = SoundCatalogue.Library;
            TablePreview.Open(world, level, this.data);
        }, seed: seed);
    }

    /// <summary>Plays on the table of a game that is already running.</summary>
    public AutomaticDealPlayer(TestPlay play, IPlayableLevel level)
    {
        random = new(1);
        this.level = level;
        Play = play;
    }

    public TestPlay Play { get; }

    public IPlayableLevel Level => level;

    public BaseGameUI Window => Play.World.First<BaseGameUI>()!;

    public PlaygroundLayer Table => Play.World.First<PlaygroundLayer>()!;

    bool IsInGame => Window.GameLifeState == GameLevelLifeState.InGame;

    /// <summary>Finds the first deal, starting with this seed, that is won by following the hints. Returns its seed and the moves.</summary>
    public static (int Seed, List<SolitaireStep> Steps) FindWinnableDeal(int seed, bool isDraw3)
    {
        for (; ; seed++)
        {
            var rules = new SolitaireController(new(1));
            rules.Init(new() { isDraw3 = isDraw3, isAnalyzeSeedForEditor = true });
            var result = rules.AnalyzeSeedForEditor(seed, SolitaireHintType.AnalyzeForRunTime);
            if (result.isSolvable) return (seed, result.historySteps);
        }
    }

    /// <summary>Waits until the player can move.</summary>
    public void Begin() => Play.StepUntil(() => IsInGame && !Play.World.Input.IsLocked);

    /// <summary>
    /// Makes a move as a player would: with a tap if that has the same effect, otherwise with a drag. Sometimes returns at once, so that
    /// the next move follows before the cards have arrived.
    /// </summary>
    public void PlayStep(SolitaireStep step)
    {
        // Players don't touch a card before it has turned over.
        if (SolitaireHelper.IsInDesk(step.start)) Play.StepUntil(() => !Table.GetTopCardsByPosAndCount(step.start, step.count)[0].IsTurningOver);
        var isTap = step.start == SolitairePos.Close || step.IsOpenToCloseStep() || random.Next(4) > 0
            && level.GenerateTapStep(step.start, step.count).IsEquals(step);
        if (isTap) Tap(step.IsOpenToCloseStep() ? SolitairePos.Close : step.start, step.count);
        else Drag(step);
        if (!level.gameDataSnapshot.moveHistory.TryPeek(out var made) || !made.IsEquals(step))
            throw new TestFailure($"{(isTap ? "A tap" : "A drag")} for {step} did {made?.ToString() ?? "nothing"}.\n{Play.DescribeScreen()}");
        if (random.Next(3) == 0) return;
        Play.Step(0.6);
        Check();
    }

    /// <summary>Taps on a pile. Waits long enough after the last tap there, so that both don't count as a double click.</summary>
    public void Tap(SolitairePos pos, int count)
    {
        if (pos != SolitairePos.Close && lastTapStep is { } last && (pos == last.start || pos == last.end))
            while (Play.World.RealTime - lastTapTime <= Input.MinClickInterval) Play.Step();
        var point = ChooseTapPoint(pos, count);
        Play.Tap(point.X, point.Y);
        (lastTapStep, lastTapTime) = (level.gameDataSnapshot.moveHistory.TryPeek(out var made) ? made : null, Play.World.RealTime);
    }

    public void Drag(SolitaireStep step)
    {
        var grip = ChooseTapPoint(step.start, step.count);
        var places = Table.CardPosLayer;
        var way = places.Node.PointToWorld(places.GetCardPos(step.end, level.GetDeskData()[step.end].Count, places.GetReferenceCardIndex(step.end)))
            - places.Node.PointToWorld(GetCardPosition(step.start, step.count));
        // Players don't hit a card exactly.
        var miss = new Vector2(random.Next(-14, 15), random.Next(-14, 15));
        Play.PointerDown(grip);
        Play.MovePointerTo(grip + way + miss, 0.1 + random.NextDouble() * 0.2);
        Play.PointerUp();
    }

    /// <summary>Fails if the place, the side or the order of any card differs from that in the rules.</summary>
    public void Check()
    {
        if (Table.Node.Find<AlphaGroup>()!.Alpha < 1) throw new TestFailure("The cards are faded.");
        var desk = level.GetDeskData();
        foreach (var pos in SolitaireHelper.GetAllPosList())
            for (var i = 0; i < desk[pos].Count; i++)
            {
                var card = Table.GetCardItemByID(desk[pos][i].GetId()) ?? throw new TestFailure($"{desk[pos][i]} has no view.");
                var place = Table.CardPosLayer.GetCardPos(new(pos, i));
                if (Vector2.Distance(card.Node.Position, place) > 0.1f) throw CreateFailure($"lies at {card.Node.Position} instead of {place}");
                if (card.Node.Parent != Table.CardPosLayer.GetCardParentLayer(pos)) throw CreateFailure($"lies under {card.Node.Parent!.Name}");
                if (card.Node.Index != i) throw CreateFailure($"is drawn as number {card.Node.Index}");
                if (card.showStateInView != desk[pos][i].visible || card.IsTurningOver) throw CreateFailure("shows the wrong side");
                if (card.Node.Scale != Vector2.One) throw CreateFailure($"has the size {card.Node.Scale.X}");

                TestFailure CreateFailure(string how) => new($"{desk[pos][i]}, number {i} of {pos}, {how}.");
            }
    }

    /// <summary>Plays a whole deal until it is won.</summary>
    public static void PlayWholeDeal(int seed, bool isDraw3, Action<AutomaticDealPlayer>? onDealEnd = null)
    {
        var (found, steps) = FindWinnableDeal(seed, isDraw3);
        using var player = new AutomaticDealPlayer(found, isDraw3);
        player.Begin();
        player.Check();
        foreach (var step in steps) player.PlayStep(step);
        player.Play.Step(0.6);
        player.Check();
        player.Window.OnClickAutoCollect();
        player.Play.StepUntil(() => player.data.levelID == found + 1, 20);
        player.Begin();
        player.Check();
        onDealEnd?.Invoke(player);
    }

    public void Dispose() => Play.Dispose();

    /// <summary>
    /// Returns a random point on the uncovered edge of a card, in world coordinates. The card is the lowest of the pile's top
    /// <paramref name="count"/> cards.
    /// </summary>
    Vector2 ChooseTapPoint(SolitairePos pos, int count) =>
        Table.CardPosLayer.Node.PointToWorld(GetCardPosition(pos, count) + new Vector2(random.Next(-30, 31),
            CardPaintings.Height / 2 - random.Next(6, 30)));

    Vector2 GetCardPosition(SolitairePos pos, int count) =>
        Table.CardPosLayer.GetCardPos(new(pos, Math.Max(0, level.GetDeskData()[pos].Count - count)));
}
