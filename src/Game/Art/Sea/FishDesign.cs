namespace Coralby.Game.Art.Sea;

/// <summary>
/// The look of one fish. Length and height are factors for the outline of its body. The texts list, separated by spaces:
/// Fins: back fin, belly fin, their size, and the size of the paired fins if it differs. Colours: back, side, belly, marking, second marking,
/// fin and iris. Face: expression of the eyes, mouth, and size of the eyes. A number after ":" is a size or a count; for the marking "mask" it is
/// the place on the body where the marking ends, for "rear" where it begins, from 0 (nose) to 1 (tail). "!" takes the colour of the second marking.
/// </summary>
public sealed record FishDesign(int Id, string Name, string Body, float LengthFactor, float HeightFactor, string Tail, string Fins, string Markings,
    string Colours, string Face, string Accessories = "")
{
    /// <summary>Duration of a tail beat, in seconds.</summary>
    public float TailBeatTime => Body switch
    {
        "whale" or "ray" => 1.7f,
        "horse" => 1.4f,
        "eel" => 1.1f,
        _ => LengthFactor < .9f ? .6f : .9f,
    };

    /// <summary>Duration of a turn, in seconds. Eels and seahorses have no front view, so they turn faster.</summary>
    public float TurnTime => Body is "eel" or "horse" ? .35f : .7f;
}
