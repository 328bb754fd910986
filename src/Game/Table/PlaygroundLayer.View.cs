/*
 * Builds the node tree of the table and keeps the references that the rest of the class works
 * with. Build only connects the parts; Init must follow before they can be used in a level.
 */
using System.Numerics;
using Coralby.Engine;

namespace Coralby.Game.Table;

partial class PlaygroundLayer
{
    AlphaGroup allContentCG = null!;
    Node cardEffectLayer = null!;
    Node[] cardParents = null!;
    /// <summary>
    /// Scratch list of HideCoveredCards, which clears it for each parent; reusing it avoids an
    /// allocation per frame.
    /// </summary>
    readonly List<(Vector2 Place, bool IsTurning)> visibleCardPlaces = [];

    public AutoRemindTapCard AutoRemindTapCard { get; private set; } = null!;

    public PlaygroundCardHintLayer CardHintLayer { get; private set; } = null!;

    public PlaygroundWinAniLayer WinAniLayer { get; private set; } = null!;

    public static PlaygroundLayer Build(Node parent)
    {
        var root = parent.Add("Playground").Fill();
        var table = root.Attach<PlaygroundLayer>();
        var content = root.Add("Content").Fill();
        table.allContentCG = content.Attach<AlphaGroup>();
        table.CardPosLayer = PlaygroundCardPosLayer.Build(content);
        table.CardHintLayer = PlaygroundCardHintLayer.Build(content);
        table.AutoRemindTapCard = content.Attach(new AutoRemindTapCard { IsOn = false });
        table.WinAniLayer = content.Attach<PlaygroundWinAniLayer>();
        table.cardEffectLayer = content.Add("Effects").Fill();
        // Needs the finished CardPosLayer, because its children are filtered just once: nodes with
        // components are left out, and nodes added later wouldn't be searched for covered cards.
        table.cardParents = [.. table.CardPosLayer.Node.Children.Where(static node => node.Components.Count == 0)];
        return table;
    }
}
