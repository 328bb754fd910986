using Coralby.Game.Art.Sea;

namespace Coralby.Game.Effects;

public static class EffectCatalogueExtensions
{
    extension(EffectCatalogue)
    {
        /// <summary>The names of all effects, including those of the aquarium.</summary>
        public static IEnumerable<string> Names => EffectCatalogue.effects.Keys.Concat(SeaEffects.All.Keys);
    }
}
