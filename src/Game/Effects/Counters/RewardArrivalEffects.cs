using Coralby.Engine;

namespace Coralby.Game.Effects;

/// <summary>Effects that burst where icons arrive: one for each of the first arrivals, so that none cuts another short.</summary>
public sealed class RewardArrivalEffects : Component
{
    public const int Count = 10;

    public static RewardArrivalEffects Build(Node parent, string effect, int count = Count)
    {
        var node = parent.Add("HitEffects");
        for (var i = 0; i < count; i++) EffectCatalogue.AddTo(node, effect).Active = false;
        return node.Attach<RewardArrivalEffects>();
    }

    /// <summary>Plays the effect of the arrival with this 1-based number. Arrivals without an effect of their own show none.</summary>
    public void Play(int arrivalNumber)
    {
        if (arrivalNumber < 1 || arrivalNumber > Node.Children.Count) return;
        var effect = Node.Children[arrivalNumber - 1];
        effect.Active = false;
        effect.Active = true;
    }

    public void Hide()
    {
        foreach (var effect in Node.Children) effect.Active = false;
    }
}
