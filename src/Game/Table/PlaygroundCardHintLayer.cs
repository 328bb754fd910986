using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Config;
using Coralby.Game.Solitaire;
using static Coralby.Game.Config.SolitaireArtConfigEnum;

namespace Coralby.Game.Table;

/// <summary>Shows moves: ghosts of the cards glide to their target, or the stock lights up.</summary>
public sealed class PlaygroundCardHintLayer : Component
{
    const float FlashTime = 0.25f;

    readonly List<CommonPokerCardItemForMoveHint> hintCards = [];
    PlaygroundLayer playgroundLayer = null!;
    Image stockLight = null!;
    Routine? hintRoutine;

    /// <summary>Whether a move is being shown.</summary>
    public bool IsHinting => hintRoutine is { HasEnded: false };

    public static PlaygroundCardHintLayer Build(Node parent)
    {
        var root = parent.Add("Hints").Fill();
        var layer = root.Attach<PlaygroundCardHintLayer>();
        layer.stockLight = root.Add("StockLight").Place(0, 0, Cards.Width, Cards.Height).Attach<Image>();
        layer.stockLight.Picture = Pictures.Of("card halo", Cards.Halo(Palette.Gold));
        layer.stockLight.Touch = layer.stockLight.Node.Active = false;
        return layer;
    }

    public void Init(PlaygroundLayer playground)
    {
        playgroundLayer = playground;
        StopHint();
    }

    /// <summary>Shows moves one after another.</summary>
    public void ShowHintSteps(List<SolitaireStep> steps)
    {
        StopHint();
        hintRoutine = Run(Show(steps));
    }

    public void StopHint()
    {
        hintRoutine?.Stop();
        World.Motion.Stop(stockLight.Node);
        stockLight.Node.Active = false;
        foreach (var ghost in hintCards) World.Pool.GiveBack(ghost.Node);
        hintCards.Clear();
    }

    /// <summary>The stock flashes until the hint is stopped.</summary>
    public void StartDealCloseHint()
    {
        stockLight.Node.Position = playgroundLayer.CardPosLayer.GetCardPos(SolitairePos.Close, 0, 0);
        stockLight.Node.Active = true;
        stockLight.Alpha = 0;
        stockLight.FadeTo(1, FlashTime).Repeat(backAndForth: true);
    }

    IEnumerator<Wait> Show(List<SolitaireStep> steps)
    {
        var pause = Seconds(Common_HintTimeInterval);
        foreach (var step in steps)
        {
            if (step.IsOpenToCloseStep()) StartDealCloseHint();
            else
            {
                ShowGhosts(step);
                yield return Wait.Seconds(Seconds(Common_HintFadeInDuration) + Seconds(Common_HintMoveDuration) + Seconds(Common_HintFadeOutDuration));
            }
            yield return Wait.Seconds(pause);
        }
    }

    void ShowGhosts(SolitaireStep step)
    {
        var desk = playgroundLayer.PlayCtrl.GetDeskData();
        var places = playgroundLayer.CardPosLayer;
        var (start, end) = (desk[step.start], desk[step.end].Count);
        for (var i = start.Count - step.count; i < start.Count; i++, end++)
        {
            var from = places.GetCardPos(step.start, i, places.GetSpread(step.start));
            var to = places.GetCardPos(step.end, end, step.end == SolitairePos.Open ? end : places.GetSpread(step.end));
            var card = start[i];
            World.Pool.Take<CommonPokerCardItemForMoveHint>("GameCardItemForMovingHint", ghost =>
            {
                if (ghost == null) return;
                hintCards.Add(ghost);
                ghost.Node.MoveTo(places.GetCardTopParentLayer(), Keep.Nothing);
                ghost.Node.Position = from;
                var data = playgroundLayer.GameUI.BaseUIData;
                ghost.Init(card, data.cardFrontConfig, data.cardBackConfig, data.isCardFontBoldFaced);
                ghost.HintFadeEffect(true);
                ghost.Node.MoveTo(to, Seconds(Common_HintMoveDuration)).Delay(Seconds(Common_HintFadeInDuration)).Ease(TableCurves.Hint)
                    .Then(() => ghost.HintFadeEffect(false, () => Remove(ghost)));
            });
        }
    }

    void Remove(CommonPokerCardItemForMoveHint ghost)
    {
        if (hintCards.Remove(ghost)) World.Pool.GiveBack(ghost.Node);
    }

    static float Seconds(SolitaireArtConfigEnum key) => SolitaireArtConfigMgr.GetValueByKey<float>(key);
}
