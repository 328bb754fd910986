/*
 * Passes the weight and the text of a success effect's title straight on to one label, which is
 * supplied at construction.
 */
using Coralby.Engine;

namespace Coralby.Game.Effects;

/// <summary>Sets the title of a success effect.</summary>
public sealed class UIEffectSuccess : Component
{
    public required Text TitleLabel { get; init; }

    public void SetFont(FontWeight weight) => TitleLabel.Weight = weight;

    public void SetTitleInfo(string text) => TitleLabel.Value = text;

    public Text GetTitleLabel() => TitleLabel;
}
