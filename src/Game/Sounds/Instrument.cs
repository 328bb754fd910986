using System.Numerics;

namespace Coralby.Game.Sounds;

/// <summary>
/// An instrument, modelled as up to four vibration modes: their frequencies relative to the note, amplitudes, and seconds to -60 dB at D4. Higher
/// notes decay faster. No mode may ring for less than a tenth of the first one's time: its values would become denormal numbers, which are slow.
/// </summary>
/// <param name="AttackSeconds">Seconds that the note takes to fade in.</param>
/// <param name="DetuneCents">Difference in pitch between two copies of the note, one to the left and one to the right; 0 = only one copy.</param>
sealed record Instrument(Vector4 FrequencyRatios, Vector4 Amplitudes, Vector4 DecaySeconds, double AttackSeconds, double DetuneCents = 0)
{
    public static readonly Instrument
        Marimba = new(new(1, 3.98f, 9.6f, .53f), new(1, .22f, .08f, .25f), new(.8f, .2f, .08f, .08f), .0012),
        Kalimba = new(new(1, 2.005f, 5.42f, .71f), new(1, .14f, .2f, .2f), new(1.3f, .5f, .13f, .13f), .0008),
        Glass = new(new(1, 2.01f, 3.02f, 5.1f), new(1, .2f, .11f, .05f), new(1.7f, .9f, .5f, .17f), .003, 3),
        Chime = new(new(1, 2, 2.99f, 4.18f), new(1, .34f, .16f, .09f), new(2.3f, 1.4f, .7f, .3f), .002, 4),
        Wood = new(new(1, 2.57f, 4.63f, 0), new(1, .4f, .16f, 0), new(.13f, .06f, .03f, 1), .0008),
        Bass = new(new(1, 2, 3, 4), new(1, .45f, .16f, .05f), new(.7f, .45f, .25f, .15f), .004),
        Swell = new(new(1, 2, 3, 0), new(1, .22f, .05f, 0), new(1.5f, 1, .6f, 1), .22, 6);
}
