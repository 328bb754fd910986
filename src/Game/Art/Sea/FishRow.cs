namespace Coralby.Game.Art.Sea;

/// <summary>
/// One fish. All that makes it a character stands in this line:
/// fins are back, belly, their size, and that of the paired ones if it differs;
/// colours are back, side, belly, mark, second mark, fin, iris; a number after ":" is a size or count, "!" takes the second mark's colour.
/// </summary>
public sealed record FishRow(int Id, string Name, string Body, float Length, float Height, string Tail, string Fins, string Marks, string Colours,
    string Face, string Extras = "")
{
    /// <summary>Seconds of one beat of the tail.</summary>
    public float Beat => Body switch
    {
        "whale" or "ray" => 1.7f,
        "horse" => 1.4f,
        "eel" => 1.1f,
        _ => Length < .9f ? .6f : .9f,
    };

    /// <summary>Seconds of a turn. Eels and seahorses have no front view and are quickly round.</summary>
    public float TurnTime => Body is "eel" or "horse" ? .35f : .7f;
}
