using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine;

// Streams of particles that leave one point together and reach another one by one.
public sealed partial class Effect
{
    // Seconds after which a stream ends in any case.
    const float LongestFlight = 3;

    // Seconds in which all particles spread around the start, and in which each one then flies to the target.
    const float SpreadTime = 0.28f, FlightTime = 0.55f;

    // Seconds between the departures of two particles. With many particles they are shorter: the last one leaves LongestQueue after the first at most.
    const float Interval = 0.06f, LongestQueue = 1.5f;

    static readonly Vector2 CrowdSize = new(150, 110);

    readonly List<Flight> flights = [];

    /// <summary>
    /// Sends particles from one point of the world to another. Each arrival is reported once, with its number from 1
    /// to the count; those that are still on their way when the node is hidden or destroyed are reported then.
    /// </summary>
    public IEnding Fly(Vector2 from, Vector2 to, int count, Action<int>? arrived = null)
    {
        var flight = new Flight(from, to, new Traveller[Math.Max(0, count)], arrived);
        var chance = World.Motion.Chance;
        var interval = Math.Min(Interval, LongestQueue / Math.Max(1, count));
        var spread = particles is { Area: var area } && area != Vector2.Zero ? area : CrowdSize;
        for (var i = 0; i < count; i++)
        {
            var angle = (i + chance.NextFloat()) / count * MathF.Tau;
            var reach = 0.35f + 0.65f * MathF.Sqrt(chance.NextFloat());
            flight.Travellers[i] = new()
            {
                Start = i * interval,
                Scatter = new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * spread / 2 * reach,
                Bend = chance.Next(-0.18f, 0.18f),
                Turn = chance.NextFloat() * 360,
                Frame = chance.Next(particles?.Frames ?? 1),
                Size = particles == null ? 0 : Pick(particles.Size),
            };
        }
        if (!IsEnabled || count <= 0)
        {
            Land(flight, everyone: true);
            return flight;
        }
        flights.Add(flight);
        World.Motion.Effects.Start(this);
        return flight;
    }

    void MoveFlights(float seconds)
    {
        var count = flights.Count;
        for (var i = 0; i < count && i < flights.Count; i++)
        {
            flights[i].Age += seconds;
            Land(flights[i], everyone: flights[i].Age >= LongestFlight);
        }
        flights.RemoveAll(static flight => flight.HasEnded);
    }

    void LandAll()
    {
        var left = flights.ToArray();
        flights.Clear();
        foreach (var flight in left) Land(flight, everyone: true);
    }

    void Land(Flight flight, bool everyone)
    {
        // The particles leave one after the other and need the same time, so they arrive in their order.
        while (!flight.HasEnded && (everyone || flight.Age >= flight.Travellers[flight.Landed].Start + SpreadTime + FlightTime))
        {
            flight.Landed++;
            try { flight.Arrived?.Invoke(flight.Landed); }
            catch (Exception error) { World.Log.Error($"Arrival {flight.Landed} of {this}", error); }
        }
    }

    int CountFlying()
    {
        var count = 0;
        for (var i = 0; i < flights.Count; i++) count += flights[i].Travellers.Length - flights[i].Landed;
        return count;
    }

    void PutFlying(ref int index, Vector2 frame, Matrix3x2 back)
    {
        for (var i = 0; i < flights.Count; i++)
        {
            var flight = flights[i];
            // The first to arrive lies on top.
            for (var n = flight.Travellers.Length - 1; n >= flight.Landed; n--)
            {
                ref var one = ref flight.Travellers[n];
                var age = flight.Age - one.Start;
                var opened = Ease.OutBack.At(Math.Clamp(flight.Age / SpreadTime, 0, 1));
                var way = Math.Clamp((age - SpreadTime) / FlightTime, 0, 1);
                var begin = flight.From + one.Scatter * opened;
                var line = flight.To - begin;
                var side = new Vector2(-line.Y, line.X) * one.Bend * MathF.Sin(way * MathF.PI);
                var place = begin + line * Ease.InCubic.At(way) + side;
                var turn = (one.Turn * 0.15f + way * particles!.Spin.High) * MathF.PI / 180;
                var size = one.Size * opened * (1 - 0.25f * way);
                Put(index, Vector2.Transform(place, back), turn, size, FrameAt(one.Frame, flight.Age), frame, SKColors.White, 1);
                index++;
            }
        }
    }

    struct Traveller
    {
        public float Start, Bend, Turn, Size;
        public Vector2 Scatter;
        public int Frame;
    }

    sealed class Flight(Vector2 from, Vector2 to, Traveller[] travellers, Action<int>? arrived) : IEnding
    {
        public Vector2 From => from;
        public Vector2 To => to;
        public Traveller[] Travellers => travellers;
        public Action<int>? Arrived => arrived;
        public float Age;
        public int Landed;
        public bool HasEnded => Landed >= travellers.Length;
    }
}
