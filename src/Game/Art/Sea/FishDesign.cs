namespace Coralby.Game.Art.Sea;

/// <summary>
/// The look of one fish. Length and height are factors for the outline of its body. Fins are those of back and belly, their size, and the size
/// of the paired ones if it differs. Colours are back, side, belly, marking, second marking, fin and iris. The face has the expression
/// of the eyes, the mouth, and the size of the eyes. A number after ":" is a size or a count; for the marking "mask" it is the place on the body
/// where the marking ends, for "rear" the place where it begins, from 0 (nose) to 1 (tail). "!" takes the colour of the second marking.
/// </summary>
public sealed record FishDesign(int Id, string Name, string Body, float LengthFactor, float HeightFactor, string Tail, string Fins, string Markings,
    string Colours, string Face, string Accessories = "")
{
    /// <summary>Seconds of one beat of the tail.</summary>
    public float TailBeatTime => Body switch
    {
        "whale" or "ray" => 1.7f,
        "horse" => 1.4f,
        "eel" => 1.1f,
        _ => LengthFactor < .9f ? .6f : .9f,
    };

    /// <summary>Seconds of a turn. Eels and seahorses have no front view, so they turn faster.</summary>
    public float TurnTime => Body is "eel" or "horse" ? .35f : .7f;
}
