using Coralby.Game.Art.Sea;

namespace Coralby.Game.Effects;

public static class EffectBookExtensions
{
    extension(EffectBook)
    {
        /// <summary>The names of all effects, including those of the aquarium.</summary>
        public static IEnumerable<string> Names => EffectBook.all.Keys.Concat(SeaEffects.All.Keys);
    }
}
